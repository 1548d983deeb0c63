using System.Net;

namespace Quorzel;

/// <summary>Changes screens: every feature goes forward and back through it.</summary>
public sealed partial class OurSceneManager : Component
{
    static readonly PerRun<List<string>> routes = new(() => ["Splash"]);

    /// <summary>The screens from the first to the one on display.</summary>
    public static IReadOnlyList<string> routesArray => routes.Value;

    /// <summary>Nothing happens for a screen without a template, nor while another change is under way.</summary>
    /// <param name="action">Called once the screen is on display, but not if it was already.</param>
    /// <param name="mainTabName">The tab to open in it.</param>
    public static void GoToScene(string sceneName, Action? action = null, bool getBack = false, string mainTabName = "", bool shouldDismissPopups = true,
        bool muteNavButtonSound = false, bool fromBackButton = false, bool force = false,
        RoutesManager.AnimationType animationType = RoutesManager.AnimationType.RightToLeft) => NotYet.Say($"The way to {sceneName}");

    public static string GetActiveScene() => routes.Value[^1];

    public static void ReloadScene() => NotYet.Say("Reloading a screen");

    /// <summary>Begins again at the splash screen, with another session if one is given.</summary>
    public static void ResetToSplash(List<Cookie>? cookies = null, bool writeCookie = false) => NotYet.Say("The way back to the start");

    /// <summary>Told the name of the screen after each change.</summary>
    public static void AddListenOnSceneChanged(Action<string> callback) => NotYet.Say("Listening to changes of screen");

    public static void RemoveListenOnSceneChanged(Action<string> callback) { }

    public static bool InLandScapeScene() => GetActiveScene() == "InGameLandscape";

    public static bool InPortraitScene() => !InLandScapeScene();

    /// <summary>"Portrait", "LandscapeLeft" or "LandscapeRight", as the table lies.</summary>
    public static string GetDeviceOrientation() => "Portrait";
}
