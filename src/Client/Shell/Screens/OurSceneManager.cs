namespace Quorzel;

/// <summary>The one door to other screens, for every feature. Which router stands behind it, the server decides.</summary>
public sealed partial class OurSceneManager : Component
{
    const string Splash = "Splash",
        Home = "Home",
        Competitions = "AllCompetitions",
        Store = "Store";
    const double BeforeListeners = 0.1;

    sealed class Run
    {
        public readonly ScreenStack Stack = new();
        public readonly List<Action<string>> Listeners = [];
        public string TableOrientation = "Portrait";
    }

    static readonly PerRun<Run> run = new(() => new());

    static Run Now => run.Value;

    static bool IsNewer => RoutesManagerHelper.ShouldUseNewRouteManager();

    /// <summary>The older router's screens, from the first to the one on display.</summary>
    public static IReadOnlyList<string> routesArray => Now.Stack.Names;

    /// <summary>A change of screen is under way: another one is dropped, and subscribers of the store wait.</summary>
    public static bool loadingScene => ScreenStage.IsChanging;

    public static string GetActiveScene() => IsNewer ? RoutesManager.CurrentRoute().Name : Now.Stack.Top;

    /// <summary>Under its newest name, too: "InClub" and "InClubNew" are one screen.</summary>
    public static bool IsActive(string sceneName) =>
        GetActiveScene() is var active && (active == sceneName || active == NewestName(sceneName));

    public static bool InLandScapeScene() => GetActiveScene() == "InGameLandscape";

    public static bool InPortraitScene() => !InLandScapeScene();

    /// <summary>"Portrait", "LandscapeLeft" or "LandscapeRight", as the table lies.</summary>
    public static string GetDeviceOrientation() => Now.TableOrientation;

    /// <summary>The screen is on display, or can be had back as it was.</summary>
    public static bool IsSceneInMemory(string sceneName) => GetActiveScene() == sceneName || ScreenStage.Keeps(sceneName);

    /// <summary>Told the name of the screen after each change.</summary>
    public static void AddListenOnSceneChanged(Action<string> callback) => Now.Listeners.Add(callback);

    public static void RemoveListenOnSceneChanged(Action<string> callback) => Now.Listeners.Remove(callback);

    public static HeaderTitle? GetActiveHeaderTitle() => StartScene.Current?.Frame.GetInChildren<HeaderTitle>();

    /// <summary>The splash screen begins anew: no other screen is left, and the server chooses the router again.</summary>
    public static void Reset()
    {
        ScreenStage.Reset();
        Now.Stack.Reset();
        RoutesManager.Forget();
        RoutesManagerHelper.ChooseAnew();
    }

    /// <summary>Once the player's settings are known.</summary>
    public static void HandleHideNavbarInAllCompetitions()
    {
        if (SignedIn.Settings is { hide_competitions_navbar: true })
            Now.Stack.ForgetCompetitionsTab();
    }

    /// <summary>For screens that don't say it themselves.</summary>
    internal static bool HasNavBar(string name) =>
        IsNewer ? VisitedRoutes.OrderedNavbarScenes.Contains(name) : name == Home || (Now.Stack.IsTab(name) && name != "Zirovav");

    /// <summary>Tells of the screen on display whoever has to know.</summary>
    internal static void Report(string name)
    {
        Analytics.Log("Going to scene: " + name);
        if (!ScreenStack.IsGame(name))
            Analytics.SendScreenVisit(name, "");
        LocationHelper.SendLocation();
        Routines.Start(TellListenersSoon());
    }

    static IEnumerator<Wait> TellListenersSoon()
    {
        yield return Wait.Seconds(BeforeListeners);
        TellListeners();
    }

    static void TellListeners()
    {
        foreach (var listener in Now.Listeners.ToArray())
            listener(GetActiveScene());
    }
}
