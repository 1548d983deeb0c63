/*
 * Draws promotional banners as scenes, so that they can be captured as pictures. Each named action
 * passes a colour, an icon and the texts in both languages to Show, which keeps the pair for the
 * current language and stacks the layers: plain colour, stars, a veil, then the icon and the
 * texts. Part and Line build the repeated pieces.
 */
using Quorzel.Interface;
using Quorzel.Look;
using SkiaSharp;

[assembly: Samples<BannerSamples>]

namespace Quorzel.Look;

/// <summary>
/// The banners that the stand-in server shows on home. To make one anew:
/// `./look Samples/banner_clubs clubs.ar.png --size 1000x196 --language Arabic`, then
/// `cwebp -lossless clubs.ar.png -o src/LocalServer/Pictures/Banners/clubs.ar.webp`.
/// </summary>
sealed class BannerSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["banner_thursday_night"] = ShowThursday,
            ["banner_clubs"] = ShowClubs,
            ["banner_silver_tokens"] = ShowSilverTokens,
        };

    /// <summary>
    /// Width and Height are also the reference size of the canvas and must agree with the size
    /// given in the command above, or the banner is scaled.
    /// </summary>
    const float Width = 1000,
        Height = 196,
        IconSize = 88;

    /// <summary>
    /// Alpha comes first in these numbers, so 0xFF makes the colour opaque.
    /// </summary>
    static readonly SKColor quiet = new(0xFFF0D8CC);

    static void ShowThursday() =>
        Show(new(0xFF5E1226), "trophy", "بطولة ليلة الخميس", "كل خميس في التاسعة مساءً", "Thursday night cup", "Every Thursday at nine");

    static void ShowClubs() =>
        Show(new(0xFF1C4465), "clubs", "ناديك بانتظارك", "العبوا معًا واربحوا معًا", "Your club is waiting", "Play together, win together");

    static void ShowSilverTokens() =>
        Show(new(0xFF3B3450), "coin", "توكنز فضية", "تكفي للترقية التالية", "Silver tokens", "Enough for the next upgrade");

    /// <summary>
    /// Both languages are passed each time and the choice is made here, so one sample name serves
    /// both: run it once per language.
    /// </summary>
    static void Show(SKColor color, string icon, string arabicTitle, string arabicNote, string title, string note)
    {
        // Right-to-left stands for Arabic here; any other language gets the English texts.
        var isArabic = I18n.IsCurrentLangRTL();
        // Faint by its alpha of 90 out of 255, so that the pattern tints the background without
        // competing with the texts.
        var stars = new Image { Sprite = Resources.Load<Sprite>("Patterns/stars-fading"), Color = Theme.BrassLight.WithAlpha(90) };
        // Solid in the banner's colour for the first half, then fading to nothing at the end. It
        // hides the stars over one half and lets them appear gradually over the other.
        var veil = new RoundedImage { Gradient = new([color, color, color.WithAlpha(0)], Angle: 0, Stops: [0, 0.5f, 1]) };
        var row = new SceneObject("Row")
        {
            Components =
            {
                new HorizontalGroup
                {
                    // The texts beside the icon take the remaining width through their flexible
                    // width, so the icon keeps its size.
                    Padding = new(48, 32, 0, 0),
                    Spacing = 40,
                    Alignment = Alignment.MiddleLeft,
                },
            },
            Children =
            {
                new Icon(icon, Theme.BrassLight, IconSize),
                new SceneObject("Texts")
                {
                    Components =
                    {
                        new VerticalGroup { Spacing = 4 },
                        new LayoutElement { FlexibleWidth = 1 },
                    },
                    Children =
                    {
                        Line(Theme.Title1, Theme.Ivory, isArabic ? arabicTitle : title),
                        Line(Theme.Caption1, quiet, isArabic ? arabicNote : note),
                    },
                },
            },
        };
        // Stretches the row over the face, whose size is set below.
        row.Transform.Fill();
        Scenes.Place(
            new SceneObject("Banner")
            {
                Components =
                {
                    new Canvas(),
                    new CanvasScaler { ReferenceSize = new(Width, Height) },
                },
                Children =
                {
                    new SceneObject("Face")
                    {
                        // The order of the children is the order of the layers: the veil must
                        // follow the stars to cover them, and the row comes last to stay readable.
                        // The stars are 560 high, well over the 196 of the face, so just a band of
                        // the pattern falls within it.
                        Transform = { Size = new(Width, Height) },
                        Components =
                        {
                            new Image { Color = color },
                            new RTL(),
                        },
                        Children = { Part(stars, 560), Part(veil, Height), row },
                    },
                },
            }
        );
    }

    /// <summary>
    /// Full width, with the height left to the caller, so a layer may be taller than the banner.
    /// </summary>
    static SceneObject Part(Image image, float height) => new("Part") { Transform = { Size = new(Width, height) }, Components = { image } };

    /// <summary>
    /// The text passes through I18n.RTL before it reaches the label, in both languages.
    /// </summary>
    static SceneObject Line(TypeStyle type, SKColor color, string text) =>
        new("Line") { Components = { type.Label(color, I18n.RTL(text), TextAlignment.MiddleLeft) } };
}
