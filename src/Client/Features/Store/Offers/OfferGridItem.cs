using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.Store;

/// <summary>One of the things that an offer holds: its picture, what it is, and how many or how long.</summary>
sealed class OfferGridItem : KitObject
{
    public const float Height = 140;

    const float Width = 136, PictureSize = 72, LineHeight = 34, SmallestTitle = 22, TitleSize = 26;

    readonly Image picture = new() { KeepsProportions = true, TakesRays = false, Color = SKColors.Transparent };

    OfferGridItem(string title, string secondaryTitle) : base("OfferItem")
    {
        Components.Add(new VerticalGroup { Alignment = Alignment.UpperCenter, ExpandsWidth = true });
        Components.Add(new LayoutElement { MinWidth = 0, PreferredWidth = Width, PreferredHeight = Height });
        Children.Add(new SceneObject("Picture") { Components = { picture, new LayoutElement { PreferredHeight = PictureSize } } });
        Children.Add(Line("Name", title, Theme.Ivory));
        Children.Add(Line("SecondaryTitle", secondaryTitle, Theme.BrassLight));
    }

    /// <summary>A cell for each thing. Items that nobody knows are left out.</summary>
    public static void Fill(SceneObject grid, Offer offer) => ItemsHelpers.Resolve(offer.offer_items, static item => item.mini_item, found =>
    {
        if (grid == null)
            return;
        foreach (var cell in grid.Children.ToList())
            cell.DestroyNow();
        foreach (var (entry, item) in found)
            grid.Children.Add(Of(entry, item));
        if (offer.tokens > 0)
            grid.Children.Add(Of("Store/token", I18n.T("store.tokens"), offer.tokens.ToString("N0", CultureInfo.InvariantCulture)));
        if (offer.zorva_day > 0)
            grid.Children.Add(Of("Store/premium", I18n.T("offers.zorva_item"), TimeAgo.TranslateDays(offer.zorva_day)));
        if (offer.silver_tokens is > 0 and var silver)
            grid.Children.Add(Of("Items/silverTokens", I18n.T("offers.silver_tokens"), silver.ToString("N0", CultureInfo.InvariantCulture)));
    });

    static OfferGridItem Of(Offer.OfferItem entry, Item item)
    {
        var howMuch = entry.amount >= 2 ? $"×{entry.amount}" : ItemsHelpers.GetFormattedItemDuration(entry.duration_days) ?? I18n.T("store.item.permanent");
        var cell = new OfferGridItem(RunTimeTextFixer.Fix(ItemsHelpers.TranslateItem(item)), howMuch);
        var url = item.applies_on == ItemsHelpers.AppliesOn.Emote ? EmotesHelper.GetEmoteSupplementaryAvatar(item) : ItemsHelpers.GetThumnailImageURL(ItemsHelpers.GetItemImageUrl(item) ?? "");
        ImageLoader.LoadSpriteToTarget(url, cell.picture);
        return cell;
    }

    static OfferGridItem Of(string picture, string title, string howMuch) =>
        new(title, howMuch) { picture = { Sprite = Resources.Load<Sprite>(picture), Color = SKColors.White } };

    static SceneObject Line(string name, string text, SKColor color)
    {
        var label = Theme.Caption2.Label(color, text);
        (label.Wraps, label.LargestSize, label.SmallestSize) = (false, TitleSize, SmallestTitle);
        return new(name) { Components = { label, new Upright(), new LayoutElement { PreferredWidth = 0, PreferredHeight = LineHeight } } };
    }
}
