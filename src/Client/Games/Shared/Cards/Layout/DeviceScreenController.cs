namespace Quorzel;

public enum AspectRatios
{
    _20_9,
    _195_9,
    _19_9,
    _18_9,
    _16_9,
    _5_3,
    _8_5,
    _4_3,
}

/// <summary>The screen as the table lies on it.</summary>
public static class DeviceScreenController
{
    public const int HeightReferenceResolution = 2340,
        WidthReferenceResolution = 1080;

    static readonly (float Ratio, AspectRatios Kind)[] kinds =
    [
        (20 / 9f, AspectRatios._20_9),
        (19.5f / 9, AspectRatios._195_9),
        (19 / 9f, AspectRatios._19_9),
        (2, AspectRatios._18_9),
        (16 / 9f, AspectRatios._16_9),
        (5 / 3f, AspectRatios._5_3),
        (8 / 5f, AspectRatios._8_5),
        (4 / 3f, AspectRatios._4_3),
    ];

    /// <summary>In pixels, along the table's own height.</summary>
    public static float Height => OurSceneManager.InLandScapeScene() ? Shorter : Longer;

    public static float Width => OurSceneManager.InLandScapeScene() ? Longer : Shorter;

    /// <summary>The longer side divided by the shorter one.</summary>
    public static float Ratio => Screen.Ratio;

    static float Longer => MathF.Max(Screen.Size.X, Screen.Size.Y);

    static float Shorter => MathF.Min(Screen.Size.X, Screen.Size.Y);

    public static AspectRatios AspectRatio()
    {
        foreach (var (ratio, kind) in kinds)
        {
            if (Ratio >= ratio)
                return kind;
        }
        // Nothing is made for screens that are nearly square.
        return AspectRatios._195_9;
    }
}
