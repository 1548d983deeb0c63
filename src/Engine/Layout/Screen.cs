using System.Numerics;

namespace Quorzel.Engine;

public enum ScreenOrientation
{
    Portrait = 1,
    PortraitUpsideDown = 2,
    LandscapeLeft = 3,
    LandscapeRight = 4,
}

/// <summary>The shape of the window, always as it is now.</summary>
public static class Screen
{
    static readonly PerRun<ScreenOrientation> orientation = new(() =>
        Size.X > Size.Y ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait
    );
    static readonly PerRun<ScreenOrientation> held = new(() => ScreenOrientation.Portrait);

    static IWindow Window => GameHost.Current.Window;

    /// <summary>In pixels.</summary>
    public static Vector2 Size => new(Window.Size.Width, Window.Size.Height);

    /// <summary>The longer side divided by the shorter one.</summary>
    public static float Ratio => MathF.Max(Size.X, Size.Y) / MathF.Max(1, MathF.Min(Size.X, Size.Y));

    /// <summary>The part that nothing of the device covers, in pixels from the lower left.</summary>
    public static Rect SafeArea => Window.SafeArea;

    /// <summary>A window that is upright lies wide as long as the screen does.</summary>
    public static ScreenOrientation Orientation
    {
        get => orientation.Value;
        set
        {
            orientation.Value = value;
            Window.Turn(IsLandscape(value));
            GameHost.Current.Layout.FitCanvases();
        }
    }

    /// <summary>How the device is held, which does not turn the picture by itself.</summary>
    public static ScreenOrientation Held
    {
        get => held.Value;
        set => held.Value = value;
    }

    /// <summary>Holds it the next way round: F9 does so, where no sensor tells.</summary>
    public static void TurnDevice() => Held = (ScreenOrientation)((int)Held % 4 + 1);

    static bool IsLandscape(ScreenOrientation value) => value is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight;
}
