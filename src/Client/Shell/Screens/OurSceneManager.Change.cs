using Quorzel.Home;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public sealed partial class OurSceneManager
{
    static void Change(string name, Action? action, bool shouldDismissPopups)
    {
        var scene = StartScene.Current ?? throw new InvalidOperationException("There is no start scene to show screens in");
        var left = GetActiveScene();
        if (shouldDismissPopups)
        {
            LightBox.DismissAll();
            PopupsScheduler.DismissAll();
        }
        scene.Essentials.SetActive(true);
        scene.ShowSurroundings(name);
        Now.Arrived = action;
        if (left == Splash && Now.Shown == null)
            Now.Shown = scene.SplashCanvas;
        name = Now.Stack.Resolve(name);
        ShowBar(name);
        if (name == Competitions)
            UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateGameModule(HomeHub.GetCurrentGame()));

        // One table leads to the next on a screen made anew.
        if (name == left && !Now.Reloads && !ScreenStack.IsGame(name))
        {
            EndChange();
        }
        else if (name == left || left == Splash || (ScreenStack.IsGame(left) && ScreenStack.IsGame(name)))
        {
            if (name != left)
                Enter(name);
            ShowAtOnce(name, scene);
        }
        else
        {
            Enter(name);
            var (from, to) = (Now.Shown, TakeParked(name, scene) ?? Create(name, scene));
            Now.Slide = Routines.Start(Slide(from, to, left, name));
        }
    }

    static void ShowBar(string name)
    {
        if (NavBarController.Instance is not { } bar)
            return;
        var belongs = name == Home || (Now.Stack.IsTab(name) && name != "Zirovav");
        if (belongs && !bar.isBarActive())
            bar.StartNavBar();
        else if (!belongs && bar.isBarActive())
            bar.CloseNavBar();
    }

    static void Enter(string name)
    {
        var change = Now.Stack.Enter(name);
        Now.GoesBack |= change.LeavesForGood;
        if (change.Kept is { } kept)
            DropParked(screen => !kept.Any(still => screen.Name == still + "(Clone)"));
    }

    static void ShowAtOnce(string name, StartScene scene)
    {
        // What a screen has only one of must be gone before the next one comes.
        Now.Shown.OrNull()?.DestroyNow();
        Now.Shown = Create(name, scene);
        GetActiveHeaderTitle()?.LoadSceneTitle();
        EndChange();
        Arrive();
    }

    static SceneObject Create(string name, StartScene scene) => Resources.Load<Template>("Scenes/" + name)!.Create(scene.Screens);

    static void Arrive()
    {
        var arrived = Now.Arrived;
        Now.Arrived = null;
        if (arrived is not null)
            Guard.Run(arrived);
        Resources.UnloadUnused();
        if (OurWebSocket.Instance is { socket: not null })
            RegularGamesActions.CurrentGame();
    }
}
