/*
 * Draws one card as a stack of picture and name, with a count badge and a selection outline laid
 * over it outside the stack. The constructor builds the whole tree once; Render then fills in the
 * name, the picture and the click action, and SetCount the badge and the dimming. The picture
 * arrives through a callback, so it may come before or after the count. SetCount therefore leaves
 * the wanted tint in a field, and whichever of the two comes last applies it.
 */
using System.Globalization;
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Collectables;

/// <summary>A card of the player's, with its name and how many he has of it.</summary>
sealed class CollectableCardItemView : KitObject
{
    /// <summary>Height of a card that is 1 wide.</summary>
    public const float Proportion = 1.4f;

    const float NameHeight = 48,
        CountHeight = 48;

    static readonly SKColor enough = new(208, 208, 211),
        none = new(0xFF8B9390);

    /// <summary>
    /// Fully transparent until a sprite is there; only then does it get the tint held in shade.
    /// </summary>
    readonly Image card = new()
    {
        KeepsProportions = true,
        TakesRays = false,
        Color = SKColors.Transparent,
    };
    readonly RoundedImage backgroundImg = new()
    {
        Color = Theme.Night,
        Radius = Corners.Pill,
        OutlineColor = Theme.Line,
        OutlineWidth = Theme.Hairline,
        TakesRays = false,
    };
    readonly Label countLabel = Theme.Body2_Bold.Label(Theme.Ivory),
        name = Theme.Caption2.Label(Theme.Ivory);

    readonly SceneObject mark = new("Mark")
    {
        ActiveSelf = false,
        Components =
        {
            new RoundedImage
            {
                IsHollow = true,
                Radius = 22,
                OutlineColor = Theme.BrassLight,
                OutlineWidth = 8,
                TakesRays = false,
            },
            new LayoutElement { IgnoresLayout = true },
        },
    };

    /// <summary>
    /// Tint the picture should have, kept apart from card.Color because the count may be set while
    /// the sprite is still loading. The load callback reads it then.
    /// </summary>
    SKColor shade = SKColors.White;

    public CollectableCardItemView(float width)
        : base("Card")
    {
        var picture = new SceneObject("Picture")
        {
            Components =
            {
                card,
                new LayoutElement { MinWidth = width, MinHeight = width * Proportion },
            },
        };
        name.Wraps = false;
        (name.LargestSize, name.SmallestSize) = (Theme.Caption2.Size, 22);
        // The picture, the badge's background and the outline refuse rays, so this invisible image
        // gives the button a surface to be pressed on.
        Components.Add(new Image { Color = SKColors.Transparent });
        Components.Add(new Button());
        Components.Add(new VerticalGroup { Spacing = 4, Alignment = Alignment.UpperCenter });
        Components.Add(new LayoutElement { PreferredWidth = width });
        (mark.Transform.AnchorMin, mark.Transform.AnchorMax, mark.Transform.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        // Stretched across the full width from the top edge and as high as the picture, so the
        // outline frames the picture and leaves out the name below.
        mark.Transform.SizeDelta = new(0, width * Proportion);
        Children.Add(picture);
        Children.Add(mark);
        Children.Add(
            new Words("Name", name)
            {
                Components =
                {
                    new LayoutElement { PreferredWidth = width, MinHeight = NameHeight },
                },
            }
        );
        // Ignores the stack's layout and sits 4 in from the top left corner. With 14 of padding on
        // either side and a least width of 48, text wider than 20 makes the badge grow.
        Children.Add(
            new SceneObject("Count")
            {
                Transform =
                {
                    AnchorMin = new(0, 1),
                    AnchorMax = new(0, 1),
                    Pivot = new(0, 1),
                    Size = new(CountHeight),
                    AnchoredPosition = new(4, -4),
                },
                Components =
                {
                    backgroundImg,
                    new HorizontalGroup { Padding = new(14, 0), Alignment = Alignment.MiddleCenter },
                    new ContentFitter { Width = Fit.Preferred },
                    new LayoutElement { IgnoresLayout = true, MinWidth = CountHeight },
                },
                Children = { new Words("Text", countLabel) },
            }
        );
    }

    /// <summary>
    /// Must agree with the constructor: the 4 is the stack's spacing between picture and name. A
    /// width of 226 gives 316.4 + 48 + 4 = 368.4.
    /// </summary>
    public static float HeightOf(float width) => width * Proportion + NameHeight + 4;

    public bool IsMarked
    {
        get => mark.ActiveSelf;
        set => mark.SetActive(value);
    }

    /// <param name="pressed">In place of telling more about the card.</param>
    public void Render(Collectable collectable, Action? pressed = null)
    {
        RunTimeTextFixer.Fix(name, ItemsHelpers.TranslateItem(collectable));
        ImageLoader.LoadSprite(collectable.avatar, sprite =>
        {
            // The tile may have been destroyed while its picture was loading, as happens when the
            // list is drawn again.
            if (!Object.IsAlive)
                return;
            card.Sprite = sprite;
            card.Color = shade;
        });
        var button = Object.Get<Button>()!;
        // A new event in place of the old one, so that a second Render does not leave the earlier
        // card's listener attached.
        button.Clicked = new();
        button.Clicked.AddListener(pressed ?? (() => CollectablesPopupsHelper.ShowCollectableDetailsPopup(collectable)));
    }

    public void SetCount(int countValue) => SetCount(countValue, countValue.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Shows the count against a cap, such as "3/10"; the cap has no effect on the dimming.
    /// </summary>
    public void SetCount(int countValue, int capValue) => SetCount(countValue, FormattableString.Invariant($"{countValue}/{capValue}"));

    /// <summary>
    /// A count of zero or less dims the card: the picture drops to alpha 97 of 255 and the badge to
    /// 128.
    /// </summary>
    void SetCount(int countValue, string text)
    {
        var isOwned = countValue > 0;
        countLabel.Text = text;
        countLabel.Color = isOwned ? enough : none;
        backgroundImg.Color = isOwned ? Theme.Night : Theme.Night.WithAlpha(128);
        shade = SKColors.White.WithAlpha((byte)(isOwned ? 255 : 97));
        // Without a sprite the image has to stay transparent; the load callback applies the shade
        // later.
        if (card.Sprite != null)
            card.Color = shade;
    }
}
