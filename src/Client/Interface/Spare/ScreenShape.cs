namespace Quorzel;

/// <summary>The shapes of screen that placed and scaled things tell apart.</summary>
enum ScreenShape
{
    Default,
    Tall,
    EighteenToNine,
    Tablet,
}

static class ScreenShapes
{
    public static ScreenShape Current => Of(Screen.Ratio);

    /// <param name="ratio">The longer side divided by the shorter one.</param>
    public static ScreenShape Of(float ratio) =>
        ratio switch
        {
            > 2 => ScreenShape.Tall,
            2 => ScreenShape.EighteenToNine,
            < 1.5f => ScreenShape.Tablet,
            _ => ScreenShape.Default,
        };

    public static T Choose<T>(T standard, T tall, T eighteenToNine, T tablet) =>
        Current switch
        {
            ScreenShape.Tall => tall,
            ScreenShape.EighteenToNine => eighteenToNine,
            ScreenShape.Tablet => tablet,
            _ => standard,
        };
}
