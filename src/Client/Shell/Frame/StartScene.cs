namespace Quorzel;

/// <summary>The one scene of the application. Screens come and go in it; what frames them stays.</summary>
public sealed partial class StartScene : Component
{
    static readonly PerRun<StartScene?> current = new(() => null);

    [ReturnsAlive]
    public static StartScene? Current => current.Value.OrNull();

    /// <summary>Holds the screen on display.</summary>
    public required SceneObject Screens { get; init; }

    /// <summary>Holds the screens that the player may come back to.</summary>
    public required SceneObject Parked { get; init; }

    public required SceneObject SplashCanvas { get; init; }

    /// <summary>Wakes what lasts from home on: the connection to the game server.</summary>
    public required SceneObject Essentials { get; init; }

    /// <summary>Below the screens: the floor, and what falls on it.</summary>
    public required SceneObject Behind { get; init; }

    public required Image Background { get; init; }

    /// <summary>On the floor beside an upright screen, in a broad window.</summary>
    public required SceneObject Beside { get; init; }

    /// <summary>Hang over the floor in the festive month.</summary>
    public required SceneObject Lanterns { get; init; }

    /// <summary>Sink from them.</summary>
    public required SceneObject Sparks { get; init; }

    public required CanvasScalerController LightBoxScaler { get; init; }

    /// <summary>Above the screens: the header and the bar under it.</summary>
    public required SceneObject Frame { get; init; }
}
