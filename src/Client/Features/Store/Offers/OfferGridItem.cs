using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.Store;

/// <summary>One of the things that an offer holds: its picture, what it is, and how many or how long.</summary>
sealed class OfferGridItem : KitObject
{
    public const float Height = 140;

    /// <summary>Kinds of which there is more to see.</summary>
    static readonly HashSet<string?> previewed =
    [
        ItemsHelpers.AppliesOn.GameTable, ItemsHelpers.AppliesOn.ProfileCover, ItemsHelpers.AppliesOn.SeatSpecial, ItemsHelpers.AppliesOn.SeatColor,
        ItemsHelpers.AppliesOn.FontColor, ItemsHelpers.AppliesOn.LootBox, ItemsHelpers.AppliesOn.ZadezuzaTable, ItemsHelpers.AppliesOn.SpecialMoment,
    ];

    const float Width = 136, PictureSize = 72, LineHeight = 34, SmallestTitle = 20, TitleSize = 26;

    OfferGridItem(string title, string secondaryTitle, SceneObject picture) : base("OfferItem")
    {
        Components.Add(new VerticalGroup { Alignment = Alignment.UpperCenter, ExpandsWidth = true });
        Components.Add(new LayoutElement { MinWidth = 0, PreferredWidth = Width, PreferredHeight = Height });
        Children.Add(picture);
        Children.Add(Line("Name", title, Theme.Ivory));
        Children.Add(Line("SecondaryTitle", secondaryTitle, Theme.BrassLight));
    }

    /// <summary>A cell for each thing. Items that nobody knows are left out.</summary>
    /// <param name="pressed">Told which item the player wants to see. Emotes move by themselves.</param>
    public static void Fill(SceneObject grid, Offer offer, Action<Item>? pressed = null, bool onlyEmotes = false) => ItemsHelpers.Resolve(offer.offer_items, static item => item.mini_item, found =>
    {
        if (grid == null)
            return;
        foreach (var cell in grid.Children.ToList())
            cell.DestroyNow();
        foreach (var (entry, item) in found.Where(pair => !onlyEmotes || pair.Item.applies_on == ItemsHelpers.AppliesOn.Emote))
            grid.Children.Add(Of(entry, item, pressed));
        grid.SetActive(!onlyEmotes || grid.Children.Count > 0);
        if (onlyEmotes)
            return;
        if (offer.tokens > 0)
            grid.Children.Add(Of("Store/token", I18n.T("store.tokens"), offer.tokens.ToString("N0", CultureInfo.InvariantCulture)));
        if (offer.zorva_day > 0)
            grid.Children.Add(Of("Store/premium", I18n.T("offers.zorva_item"), TimeAgo.TranslateDays(offer.zorva_day)));
        if (offer.silver_tokens is > 0 and var silver)
            grid.Children.Add(Of("Items/silverTokens", I18n.T("offers.silver_tokens"), silver.ToString("N0", CultureInfo.InvariantCulture)));
    });

    static OfferGridItem Of(Offer.OfferItem entry, Item item, Action<Item>? pressed)
    {
        var howMuch = entry.amount >= 2 ? $"×{entry.amount}"
            : ItemsHelpers.GetFormattedItemDuration(entry.duration_days) ?? (item.applies_on == ItemsHelpers.AppliesOn.GameTable ? I18n.T("store.item.permanent") : "");
        var title = RunTimeTextFixer.Fix(ItemsHelpers.TranslateItem(item));
        if (item.applies_on == ItemsHelpers.AppliesOn.Emote)
        {
            var emote = new EmotePicture(PictureSize);
            emote.Component.Show(item);
            return new OfferGridItem(title, howMuch, emote).Press(pressed is null ? null : emote.Component.Play);
        }
        var picture = new Image { KeepsProportions = true, TakesRays = false, Color = SKColors.Transparent };
        var cell = new OfferGridItem(title, howMuch, Framed(picture));
        ImageLoader.LoadSpriteToTarget(ItemsHelpers.GetThumnailImageURL(ItemsHelpers.GetItemImageUrl(item) ?? ""), picture);
        return cell.Press(pressed is null || !previewed.Contains(item.applies_on) ? null : () => pressed(item));
    }

    static OfferGridItem Of(string picture, string title, string howMuch) =>
        new(title, howMuch, Framed(new() { KeepsProportions = true, TakesRays = false, Sprite = Resources.Load<Sprite>(picture) }));

    static SceneObject Framed(Image picture) => new("Picture") { Components = { picture, new LayoutElement { PreferredHeight = PictureSize } } };

    OfferGridItem Press(Action? action)
    {
        if (action is null)
            return this;
        Components.Add(new Image { Color = SKColors.Transparent });
        Components.Add(new Button { Clicked = { action } });
        return this;
    }

    static SceneObject Line(string name, string text, SKColor color)
    {
        var label = Theme.Caption2.Label(color, text);
        (label.Wraps, label.LargestSize, label.SmallestSize) = (false, TitleSize, SmallestTitle);
        return new(name) { Components = { label, new Upright(), new LayoutElement { PreferredWidth = 0, PreferredHeight = LineHeight } } };
    }
}
