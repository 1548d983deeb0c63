namespace Quorzel.Interface;

/// <param name="LineHeight">As a share of the size.</param>
readonly record struct TypeStyle(string Family, float Size, bool Bold, float LineHeight)
{
    /// <summary>The same for a text without Arabic, whose lines lie closer.</summary>
    public TypeStyle Latin => this with { Family = "Noto Sans", LineHeight = 1.3f };
}

static partial class Theme
{
    public static readonly TypeStyle
        Display1 = Bold(88), Display2 = Bold(72), Display3 = Bold(60),
        Headline1 = Bold(52), Headline2 = Bold(46),
        Title1 = Bold(42), Title2 = Bold(40), Title3 = Bold(36),
        Subtitle1 = Regular(38), Subtitle2 = Regular(36), Subtitle3 = Bold(38),
        Body1 = Regular(36), Body2 = Regular(34), Body2_Bold = Bold(34),
        ButtonL = Bold(42), ButtonM = Bold(36), ButtonS = Bold(32),
        Caption1 = Regular(32), Caption2 = Regular(30);

    static TypeStyle Regular(float size) => new("Noto Sans Arabic", size, false, 1.5f);

    static TypeStyle Bold(float size) => Regular(size) with { Bold = true };
}
