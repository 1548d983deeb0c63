using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Utilities;
using SkiaSharp;

namespace Quorzel.Store;

/// <summary>One of the things that an offer holds: its picture, what it is, and how many or how long.</summary>
sealed class OfferGridItem : KitObject
{
    public const float Height = 140;

    /// <summary>Kinds of which there is more to see.</summary>
    static readonly HashSet<string?> previewed =
    [
        ItemsHelpers.AppliesOn.GameTable,
        ItemsHelpers.AppliesOn.ProfileCover,
        ItemsHelpers.AppliesOn.SeatSpecial,
        ItemsHelpers.AppliesOn.SeatColor,
        ItemsHelpers.AppliesOn.FontColor,
        ItemsHelpers.AppliesOn.LootBox,
        ItemsHelpers.AppliesOn.ZadezuzaTable,
        ItemsHelpers.AppliesOn.SpecialMoment,
    ];

    const float Width = 136,
        PictureSize = 72,
        BadgeWidth = 56,
        BadgeHeight = 36,
        LineHeight = 34,
        SmallestTitle = 20,
        TitleSize = 26;

    OfferGridItem(string title, string secondaryTitle, SceneObject picture)
        : base("OfferItem")
    {
        Components.Add(new VerticalGroup { Alignment = Alignment.UpperCenter, ExpandsWidth = true });
        Components.Add(
            new LayoutElement
            {
                MinWidth = 0,
                PreferredWidth = Width,
                PreferredHeight = Height,
            }
        );
        Children.Add(picture);
        Children.Add(Line("Name", title, Theme.Ivory));
        Children.Add(Line("SecondaryTitle", secondaryTitle, Theme.BrassLight));
    }

    /// <summary>A cell for each thing. Items that nobody knows are left out.</summary>
    /// <param name="pressed">Told which item the player wants to see. Emotes move by themselves.</param>
    /// <param name="badge">Tells how many there are, in the server's own colours.</param>
    public static void Fill(
        SceneObject grid,
        Offer offer,
        Action<Item>? pressed = null,
        bool onlyEmotes = false,
        QuantityBadge? badge = null
    ) =>
        ItemsHelpers.Resolve(
            offer.offer_items,
            static item => item.mini_item,
            found =>
            {
                if (grid == null)
                    return;
                grid.DestroyChildrenNow();
                foreach (var (entry, item) in found.Where(pair => !onlyEmotes || pair.Item.applies_on == ItemsHelpers.AppliesOn.Emote))
                    grid.Children.Add(Of(entry, item, pressed, badge));
                grid.SetActive(!onlyEmotes || grid.Children.Count > 0);
                if (onlyEmotes)
                    return;
                var pictures = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts;
                if (offer.tokens > 0)
                    grid.Children.Add(Of("Store/token", pictures?.offers_tokens_image_url, I18n.T("store.tokens"), offer.tokens.Grouped()));
                if (offer.zorva_day > 0)
                    grid.Children.Add(
                        Of(
                            "Store/premium",
                            pictures?.offers_zorva_image_url,
                            I18n.T("offers.zorva_item"),
                            TimeAgo.TranslateDays(offer.zorva_day)
                        )
                    );
                if (offer.silver_tokens is > 0 and var silver)
                    grid.Children.Add(
                        Of("Items/silverTokens", pictures?.offers_silver_tokens_image_url, I18n.T("offers.silver_tokens"), silver.Grouped())
                    );
            }
        );

    static OfferGridItem Of(Offer.OfferItem entry, Item item, Action<Item>? pressed, QuantityBadge? badge)
    {
        var howMuch =
            entry.amount >= 2
                ? badge is null
                    ? $"×{entry.amount}"
                    : ""
                : ItemsHelpers.GetFormattedItemDuration(entry.duration_days)
                    ?? (item.applies_on == ItemsHelpers.AppliesOn.GameTable ? I18n.T("store.item.permanent") : "");
        var title = item.GetName();
        if (item.applies_on == ItemsHelpers.AppliesOn.Emote)
        {
            var emote = new EmotePicture(PictureSize);
            emote.Component.Show(item);
            return new OfferGridItem(title, howMuch, emote).Press(pressed is null ? null : emote.Component.Play);
        }
        var picture = new Image
        {
            KeepsProportions = true,
            TakesRays = false,
            Color = SKColors.Transparent,
        };
        var cell = new OfferGridItem(title, howMuch, Framed(picture));
        ImageLoader.LoadSpriteToTarget(ItemsHelpers.GetThumnailImageURL(ItemsHelpers.GetItemImageUrl(item) ?? ""), picture);
        if (entry.amount >= 2 && badge is not null)
            cell.Children.Add(Quantity(entry.amount, badge));
        return cell.Press(pressed is null || !previewed.Contains(item.applies_on) ? null : () => pressed(item));
    }

    /// <param name="url">Takes the place of our own picture.</param>
    static OfferGridItem Of(string picture, string? url, string title, string howMuch)
    {
        var image = new Image
        {
            KeepsProportions = true,
            TakesRays = false,
            Sprite = Resources.Load<Sprite>(picture),
        };
        var cell = new OfferGridItem(title, howMuch, Framed(image));
        if (!string.IsNullOrEmpty(url))
            ImageLoader.LoadSpriteToTarget(url, image);
        return cell;
    }

    static SceneObject Quantity(int amount, QuantityBadge badge)
    {
        var face = new RoundedImage
        {
            Color = SKColors.White,
            Radius = Corners.Pill,
            TakesRays = false,
        };
        face.Gradient = badge.gradient is { Length: 2 } colors
            ? GradientUtils.SetGradientColors(colors)
            : new(Theme.Buttons.Red.Top, Theme.Buttons.Red.Bottom);
        var number = new SceneObject("Quantity")
        {
            Transform =
            {
                AnchorMin = new(0.8f, 0.85f),
                AnchorMax = new(0.8f, 0.85f),
                Size = new(BadgeWidth, BadgeHeight),
            },
            Components =
            {
                face,
                new LayoutElement { IgnoresLayout = true },
            },
            Children = { new Filling("Number", Theme.Caption2.Label(Theme.Ivory, $"x{amount}"), new Upright()) },
        };
        if (badge.image?.StartsWith("http", StringComparison.Ordinal) == true)
            ImageLoader.LoadSpriteToTarget(badge.image, face);
        return number;
    }

    static SceneObject Framed(Image picture) =>
        new("Picture")
        {
            Components =
            {
                picture,
                new LayoutElement { PreferredHeight = PictureSize },
            },
        };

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
        return new Words(name, label)
        {
            Components =
            {
                new LayoutElement { PreferredWidth = 0, PreferredHeight = LineHeight },
            },
        };
    }
}
