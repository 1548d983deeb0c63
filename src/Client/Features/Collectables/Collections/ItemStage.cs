/*
 * Sets an item before the colours of its rarity, with a rarity pill, a state badge and two arrows
 * on top. The constructor builds three layers that fill the stage, and the render methods
 * afterwards change just their colours, texts and visibility. Render, RenderState and ShowArrows
 * are independent of each other, so a popup can redraw the state without loading the picture
 * again. What the arrows do is left to the popup, which sets their click handlers.
 */
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Collectables;

/// <summary>Shows the item of a level before the colours of its rarity, with arrows that lead to the levels beside it.</summary>
sealed class ItemStage : KitObject
{
    /// <summary>
    /// Corner is the distance of pill, badge and arrows from the edges, and Inset the free border
    /// around the item.
    /// </summary>
    const float Corner = 20,
        PillHeight = 56,
        BadgeSize = 64,
        Inset = 24;

    readonly ItemRarityGradient itemRarityGradient = new()
    {
        gradientType = GradientImage.GradientType.Advanced,
        animated = true,
        autoPlayAnimation = true,
    };
    readonly Label itemRarity = Theme.Body2_Bold.Label(Theme.Ivory);
    readonly SceneObject rarityPill,
        stateBadge;
    readonly Icon stateIcon = new(null, Theme.Ivory, 36);

    public ItemStage(float height)
        : base("Stage")
    {
        var back = new SceneObject("Colours")
        {
            Components =
            {
                new RoundedImage
                {
                    // A neutral gradient to begin with; SetRarityGradient brings the real colours
                    // once an item is rendered.
                    Gradient = ItemRarityGradient.Blank,
                    Radius = Theme.Radius.Panel,
                    TakesRays = false,
                },
                itemRarityGradient,
            },
        };
        back.Transform.Fill();
        Item.Transform.Fill(Inset);
        // The pill fits its width to the text, so the text must stay on one line; the width of 0
        // given below is just a starting value.
        itemRarity.Wraps = false;
        rarityPill = new("Rarity")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(0, 1),
                Pivot = new(0, 1),
                Size = new(0, PillHeight),
                AnchoredPosition = new(Corner, -Corner),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night.WithAlpha(200),
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new HorizontalGroup { Padding = new(24, 0), Alignment = Alignment.MiddleCenter },
                new ContentFitter { Width = Fit.Preferred },
            },
            Children = { new Words("Text", itemRarity) },
        };
        // Anchored and pivoted at the top right, so the single offset of -20 moves it inwards on
        // both axes.
        stateBadge = new("State")
        {
            Transform =
            {
                AnchorMin = new(1, 1),
                AnchorMax = new(1, 1),
                Pivot = new(1, 1),
                Size = new(BadgeSize),
                AnchoredPosition = new(-Corner),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Buttons.Green.Top,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Mint,
                    OutlineWidth = 3,
                    TakesRays = false,
                },
            },
            Children = { stateIcon },
        };
        // The marks have a layer of their own, so that the RTL component covers pill, badge and
        // arrows but neither the colours nor the item.
        var marks = new SceneObject("Marks")
        {
            Components = { new RTL { reverseTexts = false } },
            Children = { rarityPill, stateBadge, Place(Previous, 0), Place(Next, 1) },
        };
        marks.Transform.Fill();
        Components.Add(new LayoutElement { Height = height });
        // Later children are drawn over earlier ones, so colours, item and marks must be added in
        // this order.
        Children.Add(back);
        Children.Add(Item);
        Children.Add(marks);
    }

    public ItemImageContainer Item { get; } = new();

    /// <summary>
    /// Both arrows are created by property initialisers, which run before the constructor's body,
    /// so Place can already use them there.
    /// </summary>
    public GenericButton Previous { get; } = Arrow("Previous", "arrow-left");

    public GenericButton Next { get; } = Arrow("Next", "arrow-right");

    public void Render(Item item)
    {
        itemRarityGradient.SetRarityGradient(CollectablesHelper.ToNewColor(item.rarity));
        // The rarity is part of the translation key, so a new rarity needs a text under
        // "collectables.rarity." as well as colours in the helper.
        itemRarity.Text = I18n.T("collectables.rarity." + item.rarity).ToUpperInvariant();
        itemRarity.Color = CollectablesHelper.ToTextColor(item.rarity);
        Item.Render(item);
    }

    /// <param name="state">"locked", "upgradable", or anything else for none.</param>
    public void RenderState(string state)
    {
        // Any state other than these two hides the badge. The lines below still give it the arrow
        // and the green, which nobody sees, and the next call sets both afresh.
        stateBadge.SetActive(state is "locked" or "upgradable");
        stateIcon.Image.Sprite = Icon.Load(state == "locked" ? "lock" : "arrow-up");
        stateBadge.Get<RoundedImage>()!.Color = state == "locked" ? Theme.Reef : Theme.Buttons.Green.Top;
    }

    public void ShowArrows(int shown, int count)
    {
        // With five levels, index 0 shows Next alone, index 4 Previous alone, and those between
        // show both. A single level shows neither.
        Previous.Object.SetActive(shown > 0);
        Next.Object.SetActive(shown < count - 1);
    }

    static GenericButton Arrow(string name, string icon) =>
        new(name)
        {
            Surface = new(Theme.Night.WithAlpha(170), Theme.Ivory),
            Icon = icon,
            Padding = default,
            Width = Theme.Space.TouchTarget,
            Height = Theme.Space.TouchTarget,
        };

    static SceneObject Place(GenericButton arrow, int side)
    {
        // Side 0 puts the arrow at the middle of the left edge and side 1 at the middle of the
        // right. As the pivot moves along, the arrow lies inside the stage in both cases.
        arrow.Transform.AnchorMin = arrow.Transform.AnchorMax = arrow.Transform.Pivot = new(side, 0.5f);
        // The sign turns with the side, so that 20 leads inwards from the left edge and -20 from
        // the right.
        arrow.Transform.AnchoredPosition = new(side == 0 ? Corner : -Corner, 0);
        return arrow;
    }
}
