using System.Numerics;
using Quorzel.Shared.SharedReducers;

namespace Quorzel;

/// <summary>Makes, keeps, moves and removes screens, whichever router has asked for it.</summary>
static partial class ScreenStage
{
    sealed class Run
    {
        /// <summary>The screens that can be had back as they were, in the order in which they were left.</summary>
        public readonly List<Kept> Parked = [];
        public SceneObject? Shown;
        public float Floating;
        public Routine? Slide;
    }

    readonly record struct Kept(string Name, SceneObject Screen);

    static readonly PerRun<Run> run = new(() => new());

    static Run Now => run.Value;

    /// <summary>A change of screen is under way: another one is dropped, and subscribers of the store wait.</summary>
    public static bool IsChanging
    {
        get => UniduxWrapper.State.GetState<SharedState>().IsSceneManagerLoading;
        set => UniduxWrapper.Dispatch(SharedReducer.ActionType.SetSceneManagerLoadingState, value);
    }

    /// <summary>How much of its height each screen but a table leaves to what floats above the bottom of all.</summary>
    public static float Floating
    {
        set
        {
            Now.Floating = value;
            // On the way from one screen to the next there are two.
            if (StartScene.Current is { } scene)
                foreach (var screen in scene.Screens.Children)
                    MakeRoom(screen);
        }
    }

    /// <summary>The server and links name screens, too, which may come from a later version.</summary>
    public static bool Has(string name)
    {
        if (RoutesManagerHelper.IsRoute(name))
            return true;
        NotYet.Tell($"The screen {name}");
        return false;
    }

    /// <summary>Looks on the screen on display.</summary>
    public static T? Find<T>()
        where T : class => Now.Shown.OrNull()?.GetInChildren<T>();

    public static bool Keeps(string name) => Now.Parked.Exists(kept => kept.Name == name);

    /// <summary>On the way to another screen, popups that lead somewhere when they close no longer do.</summary>
    public static void CloseAbove(Action close)
    {
        IsChanging = true;
        try
        {
            close();
        }
        finally
        {
            IsChanging = false;
        }
    }

    /// <summary>Removes kept screens by their names.</summary>
    public static void Drop(Predicate<string> names)
    {
        foreach (var kept in Now.Parked.FindAll(kept => names(kept.Name)))
            Drop(kept);
    }

    /// <summary>Removes the screens that were left after this one.</summary>
    public static void DropAfter(string name)
    {
        var at = Now.Parked.FindIndex(kept => kept.Name == name);
        if (at < 0)
            return;
        foreach (var kept in Now.Parked[(at + 1)..])
            Drop(kept);
    }

    /// <summary>The start scene begins anew, and all screens are gone with the last one.</summary>
    public static void Reset()
    {
        Now.Slide?.Stop();
        Now.Parked.Clear();
        Now.Shown = null;
        IsChanging = false;
    }

    static void Drop(Kept kept)
    {
        Now.Parked.Remove(kept);
        kept.Screen.OrNull()?.Destroy();
    }

    /// <summary>The kept screen of that name, or a new one. Either is awake.</summary>
    static SceneObject Take(string name, StartScene scene)
    {
        var at = Now.Parked.FindIndex(kept => kept.Name == name);
        if (at < 0)
            return Make(Resources.Load<Template>("Scenes/" + name)!, scene);
        var screen = Now.Parked[at].Screen;
        Now.Parked.RemoveAt(at);
        screen.SetParent(scene.Screens, keepWorldPose: false);
        MakeRoom(screen);
        screen.SetActive(true);
        return screen;
    }

    /// <summary>It fills the window before its components wake, for some of them measure it.</summary>
    static SceneObject Make(Template template, StartScene scene)
    {
        var screen = template.Build();
        screen.Name += "(Clone)";
        screen.Transform.Fill();
        MakeRoom(screen);
        screen.SetParent(scene.Screens, keepWorldPose: false);
        return screen;
    }

    static void MakeRoom(SceneObject screen) => screen.Transform.OffsetMin = new(0, ScreenStack.IsGame(screen.Name) ? 0 : Now.Floating);

    static void Leave(SceneObject screen, ScreenChange change, StartScene scene)
    {
        if (!change.KeepsFrom)
        {
            // What a screen has only one of must be gone before the next one comes.
            screen.DestroyNow();
            return;
        }
        Panel(screen).AnchoredPosition = Vector2.Zero;
        screen.SetActive(false);
        screen.SetParent(scene.Parked, keepWorldPose: false);
        Now.Parked.Add(new(change.From, screen));
    }

    /// <summary>The full-screen rectangle of a screen, which slides.</summary>
    static Transform Panel(SceneObject screen) => screen.ChildCount > 0 ? screen.Children[0].Transform : screen.Transform;
}
