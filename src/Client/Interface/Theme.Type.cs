using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>A size and weight of type. The distance of the lines follows from the script.</summary>
readonly record struct TypeStyle(float Size, bool Bold)
{
    public Label Label(SKColor color, string text = "", TextAlignment alignment = TextAlignment.MiddleCenter) =>
        new()
        {
            Text = text,
            FontSize = Size,
            IsBold = Bold,
            Color = color,
            Alignment = alignment,
            TakesRays = false,
        };

    public RichLabel RichLabel(SKColor color, string text = "", TextAlignment alignment = TextAlignment.MiddleCenter) =>
        new()
        {
            Text = text,
            FontSize = Size,
            IsBold = Bold,
            Color = color,
            Alignment = alignment,
            TakesRays = false,
        };
}

static partial class Theme
{
    public static readonly TypeStyle Display1 = Bold(88),
        Display2 = Bold(72),
        Display3 = Bold(60),
        Headline1 = Bold(52),
        Headline2 = Bold(46),
        Title1 = Bold(42),
        Title2 = Bold(40),
        Title3 = Bold(36),
        Subtitle1 = Regular(38),
        Subtitle2 = Regular(36),
        Subtitle3 = Bold(38),
        Body1 = Regular(36),
        Body2 = Regular(34),
        Body2_Bold = Bold(34),
        ButtonL = Bold(42),
        ButtonM = Bold(36),
        ButtonS = Bold(32),
        Caption1 = Regular(32),
        Caption2 = Regular(30);

    static TypeStyle Regular(float size) => new(size, false);

    static TypeStyle Bold(float size) => new(size, true);
}
