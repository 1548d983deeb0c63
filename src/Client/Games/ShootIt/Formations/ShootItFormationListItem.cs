using System.Globalization;
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;

namespace Quorzel.Games.ShootIt;

/// <summary>A formation in small: one chooses it, or buys it first.</summary>
sealed class ShootItFormationListItem : Component
{
    public const float Width = 400,
        Height = 376;

    const float GroundHeight = 276,
        GroundWidth = 282,
        Puck = 32,
        Inset = 16;
    const int LineLength = 35;

    bool isSelected;

    public required ShootItFormationConfiguratorPopup popup { get; init; }
    public required Formation formationInfo { get; init; }
    public required QuorzelGenericButton selectFormationButton { get; init; }
    public required SceneObject selectionOutline { get; init; }
    public required SceneObject tickImage { get; init; }

    public static SceneObject Build(ShootItFormationConfiguratorPopup popup, Formation formation)
    {
        var outline = new Filling(
            "Outline",
            new RoundedImage
            {
                IsHollow = true,
                Radius = Theme.Radius.Panel,
                OutlineColor = Theme.Brass,
                OutlineWidth = 5,
                TakesRays = false,
            },
            new LayoutElement { IgnoresLayout = true }
        );
        var tick = new Icon("check", Theme.Brass, 56, "Tick");
        var choose = new GenericButton("Formation" + formation.id.ToString(CultureInfo.InvariantCulture))
        {
            Surface = new(Theme.Reef, Theme.Ivory),
            Height = Height,
        };
        var card = new ShootItFormationListItem
        {
            popup = popup,
            formationInfo = formation,
            selectFormationButton = choose.Component,
            selectionOutline = outline,
            tickImage = tick,
        };
        choose.Components.Add(card);
        choose.Children.Add(Free(Ground(formation), new(0, (Height - GroundHeight) / 2 - Inset)));
        var name = Theme.Title3.Label(
            formation.owned ? Theme.Ivory : Theme.Mist,
            RunTimeTextFixer.Fix(formation.name),
            I18n.IsCurrentLangRTL() ? TextAlignment.MiddleRight : TextAlignment.MiddleLeft
        );
        name.Wraps = false;
        var below = -Height / 2 + 42;
        choose.Children.Add(
            Free(new Words("Name", name) { Transform = { Size = new(Width - 2 * Theme.Space.Inside, 56) } }, new(0, below))
        );
        choose.Children.Add(
            Free(
                formation.owned ? tick : Price(card),
                new(TableLayout.AfterReading * (formation.owned ? Width / 2 - 52 : Width / 2 - 102), below)
            )
        );
        choose.Children.Add(outline);
        return choose;
    }

    public void ToggleSelectedState(bool value)
    {
        isSelected = value;
        selectionOutline.SetActive(value);
        tickImage.SetActive(value);
    }

    protected override void WhenStarted()
    {
        selectFormationButton.OnClick(Choose);
        ToggleSelectedState(formationInfo.selected);
    }

    void Choose()
    {
        if (!formationInfo.owned)
            BuyButtonClicked();
        else if (!isSelected)
            popup.SelectFormation(formationInfo.id);
    }

    static SceneObject Price(ShootItFormationListItem card)
    {
        var buy = new GenericButton("Buy")
        {
            Surface = Theme.Buttons.Green,
            Icon = "coin",
            IconColor = Theme.BrassLight,
            IconSize = 32,
            Type = Theme.ButtonS,
            Height = 64,
            Text = card.formationInfo.price.Grouped(),
        };
        buy.Transform.Size = new(172, 64);
        var row = buy.Object.Get<HorizontalGroup>()!;
        (row.Padding, row.Spacing) = (new(12, 0), 8);
        buy.Component.OnClick(card.BuyButtonClicked);
        return buy;
    }

    void BuyButtonClicked()
    {
        var (item, price) = (formationInfo.itemReference!, formationInfo.price.Grouped());
        if (!UserHelper.HasSufficientTokens(formationInfo.price))
        {
            CommonPopupsHelper.ShowNotEnoughTokensPopup("BuyStoreItem", formationInfo.price);
            return;
        }
        CommonPopupsHelper.ShowConfirmTokensPurchasePopup(
            formationInfo.name,
            I18n.T("store.store_items_tokens_purchase", LineLength),
            I18n.T("store.item_confirmation_cost", new Dictionary<string, string> { ["ITEM"] = formationInfo.name, ["TOKENS"] = price }),
            price,
            () => StoreActions.PurchaseItem(item, duration: null, hasSucceeded =>
                {
                    if (!hasSucceeded)
                        CommonPopupsHelper.ShowSomethingWentWrongPopup();
                })
        );
    }

    /// <summary>The half of the field that is the player's own.</summary>
    static SceneObject Ground(Formation formation)
    {
        var ground = new Artwork("Sprites/ShootIt/formation-ground", GroundWidth, GroundHeight)
        {
            Components = { new TransparencyGroup { Alpha = formation.owned ? 1 : 0.5f } },
        };
        if (ShootIt.Match.SceneSettings is not { } field)
            return ground;
        foreach (var place in formation.positions)
        {
            var share = new Vector2(1 - MathF.Abs(place.X) / (field.pitch_width / 2), 0.5f + place.Y / field.pitch_height);
            ground.Children.Add(
                new Artwork("Sprites/ShootIt/blue-star", Puck, Puck * 136 / 128) { Transform = { AnchorMin = share, AnchorMax = share } }
            );
        }
        return ground;
    }

    static SceneObject Free(SceneObject part, Vector2 place)
    {
        part.Transform.AnchoredPosition = place;
        part.Components.Add(new LayoutElement { IgnoresLayout = true });
        return part;
    }
}
