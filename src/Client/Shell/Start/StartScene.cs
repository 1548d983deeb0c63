namespace Quorzel;

/// <summary>The one scene of the application. Screens come and go in it; what frames them stays.</summary>
public sealed partial class StartScene : Component
{
    static readonly PerRun<StartScene?> current = new(() => null);
    static readonly PerRun<bool> liesWide = new(() => false);

    [ReturnsAlive]
    public static StartScene? Current => current.Value.OrNull();

    /// <summary>Holds the screen on display.</summary>
    public required SceneObject Screens { get; init; }

    /// <summary>Holds the screens that the player may come back to.</summary>
    public required SceneObject Parked { get; init; }

    public required SceneObject SplashCanvas { get; init; }

    /// <summary>Wakes what lasts from home on: the connection to the game server.</summary>
    public required SceneObject Essentials { get; init; }

    public required Image Background { get; init; }

    public required CanvasScalerController LightBoxScaler { get; init; }

    /// <summary>Above the screens: the header and the bar under it.</summary>
    public required SceneObject Frame { get; init; }

    /// <summary>Gives the window its side up, and shows the header and the floor that go with a screen.</summary>
    public void ShowSurroundings(string screen)
    {
        var isWide = screen is "InGameLandscape" or "InGameArabDeal";
        Turn(isWide);
        Frame.SetActive(true);
        Background.Sprite = Resources.Load<Sprite>(isWide ? "Sprites/Backgrounds/BackgroundLandscape" : "Sprites/Backgrounds/Background");
    }

    protected override void WhenCreated()
    {
        current.Value = this;
        Services.Start();
        foreach (var path in new[] { "Shell/Header", "Shell/InfoBar", "Shell/RunningGame" })
            Resources.Load<Template>(path)?.Create(Frame);
    }

    /// <summary>Whatever shape the player has given the window stays until a table needs another.</summary>
    static void Turn(bool isWide)
    {
        if (liesWide.Value == isWide)
            return;
        liesWide.Value = isWide;
        Screen.Orientation = isWide ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;
    }
}
