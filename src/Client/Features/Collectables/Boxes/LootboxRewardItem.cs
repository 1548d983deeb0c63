using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Collectables;

/// <summary>How many cards of a rarity are in a box.</summary>
sealed class LootboxRewardItem : KitObject
{
    public const float Width = 154,
        Height = 216;

    const float IconHeight = 116;

    readonly Image icon = new()
    {
        KeepsProportions = true,
        TakesRays = false,
        Color = SKColors.Transparent,
    };
    readonly Label rarity = Line(Theme.Caption1, bold: true),
        amount = Line(Theme.Body2, bold: false);

    public LootboxRewardItem()
        : base("Reward")
    {
        Components.Add(new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Button });
        Components.Add(new LayoutElement { Width = Width });
        Components.Add(
            new VerticalGroup
            {
                Padding = new(4, 14),
                Spacing = 4,
                ExpandsWidth = true,
            }
        );
        Children.Add(
            new SceneObject("Icon")
            {
                Components =
                {
                    icon,
                    new LayoutElement { Height = IconHeight },
                },
            }
        );
        Children.Add(new Words("Rarity", rarity));
        Children.Add(new Words("Amount", amount));
    }

    /// <param name="name">As texts and colours are named.</param>
    public void Render(string name, RaritySlot slot)
    {
        rarity.Text = I18n.T("collectables.rarity." + name);
        rarity.Color = CollectablesHelper.ToTextColor(name.Split('_')[0]);
        amount.Text = Range(slot.min, slot.max);
        ImageLoader.LoadSprite(slot.icon, Show);
    }

    public void RenderSilverTokens(LootBoxDetails details)
    {
        rarity.Text = I18n.T("collectables.lootbox_details_popup.silver_tokens.label");
        if (details.MinSilverTokens is { } least)
            amount.Text = Range($"{least}", $"{details.MaxSilverTokens ?? least}");
        Show(Resources.Load<Sprite>("Items/silverTokens"));
    }

    static string Range(string? least, string? most) => least == most ? $"x{least}" : $"x{least}-{most}";

    void Show(Sprite? sprite)
    {
        if (Object.IsAlive)
            (icon.Sprite, icon.Color) = (sprite, SKColors.White);
    }

    static Label Line(TypeStyle type, bool bold)
    {
        var label = type.Label(Theme.Ivory);
        (label.Wraps, label.LargestSize, label.SmallestSize, label.IsBold) = (false, type.Size, 22, bold);
        return label;
    }
}
