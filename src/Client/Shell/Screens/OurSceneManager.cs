using Quorzel.Shared.SharedReducers;

namespace Quorzel;

/// <summary>Changes screens: every feature goes forward and back through it. One lies in each start scene; what it knows outlives it.</summary>
public sealed partial class OurSceneManager : Component
{
    sealed class Run
    {
        public readonly ScreenStack Stack = new();
        public readonly List<Action<string>> Listeners = [];
        public readonly List<SceneObject> Parked = [];
        public SceneObject? Shown;
        public Action? Arrived;
        public Routine? Slide;
        public bool GoesBack, Reloads;
        public string TableOrientation = "Portrait";
    }

    static readonly PerRun<Run> run = new(() => new());

    static Run Now => run.Value;

    /// <summary>The screens from the first to the one on display.</summary>
    public static IReadOnlyList<string> routesArray => Now.Stack.Names;

    /// <summary>A change of screen is under way: another one is dropped, and subscribers of the store wait.</summary>
    public static bool loadingScene
    {
        get => UniduxWrapper.State.GetState<SharedState>().IsSceneManagerLoading;
        private set => UniduxWrapper.Dispatch(SharedReducer.ActionType.SetSceneManagerLoadingState, value);
    }

    public static string GetActiveScene() => Now.Stack.Top;

    public static bool InLandScapeScene() => GetActiveScene() == "InGameLandscape";

    public static bool InPortraitScene() => !InLandScapeScene();

    /// <summary>"Portrait", "LandscapeLeft" or "LandscapeRight", as the table lies.</summary>
    public static string GetDeviceOrientation() => Now.TableOrientation;

    /// <summary>The screen is on display, or can be had back as it was.</summary>
    public static bool IsSceneInMemory(string sceneName) =>
        GetActiveScene() == sceneName || Now.Parked.Exists(screen => screen != null && screen.Name == sceneName + "(Clone)");

    /// <summary>Told the name of the screen after each change.</summary>
    public static void AddListenOnSceneChanged(Action<string> callback) => Now.Listeners.Add(callback);

    public static void RemoveListenOnSceneChanged(Action<string> callback) => Now.Listeners.Remove(callback);

    /// <summary>The splash screen begins anew: no other screen is left.</summary>
    public static void Reset()
    {
        Now.Slide?.Stop();
        Now.Stack.Reset();
        Now.Parked.Clear();
        Now.Shown = null;
        Now.Arrived = null;
        EndChange();
    }

    /// <summary>Once the player's settings are known.</summary>
    public static void HandleHideNavbarInAllCompetitions()
    {
        if (SignedIn.Settings is { hide_competitions_navbar: true })
            Now.Stack.ForgetCompetitionsTab();
    }

    static void TellListeners()
    {
        foreach (var listener in Now.Listeners.ToArray())
            listener(GetActiveScene());
    }

    static void EndChange()
    {
        Now.GoesBack = Now.Reloads = false;
        loadingScene = false;
    }
}
