using System.Collections.Specialized;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public sealed partial class OurSceneManager
{
    /// <summary>Nothing happens for a screen without a template, nor while another change is under way.</summary>
    /// <param name="action">Called once the screen is on display, but not if it was already.</param>
    /// <param name="getBack">Means nothing: whether the way leads back follows from the screens passed.</param>
    /// <param name="mainTabName">The tab to open in it.</param>
    public static void GoToScene(
        string sceneName,
        Action? action = null,
        bool getBack = false,
        string mainTabName = "",
        bool shouldDismissPopups = true,
        bool muteNavButtonSound = false,
        bool fromBackButton = false,
        bool force = false,
        RoutesManager.AnimationType animationType = RoutesManager.AnimationType.RightToLeft
    )
    {
        if (sceneName == Splash)
        {
            GoToSplash();
            TellListeners();
            return;
        }
        RoutesManagerHelper.Choose();
        var name = NewestName(sceneName);
        if (!ScreenStage.Has(name))
            return;
        if (loadingScene)
        {
            TellListeners();
            return;
        }
        if (mainTabName != "")
            Routes._queries = new NameValueCollection { ["tab"] = mainTabName };
        Now.TableOrientation = name switch
        {
            "InGame" => "Portrait",
            "InGameLandscape" or "InGameArabDeal" => "LandscapeLeft",
            _ => Now.TableOrientation,
        };
        if (IsNewer)
        {
            RoutesManager.LoadRoute(name, fromBackButton, force, animationType, action);
            return;
        }
        Change(name, action, shouldDismissPopups, isReload: false);
        Report(name);
        NavBarController.Instance?.SetButtonState(name, muteNavButtonSound);
        StartScene.Current?.LightBoxScaler.OrNull()?.ReChange(name);
    }

    /// <summary>Makes the screen on display anew.</summary>
    public static void ReloadScene()
    {
        var name = GetActiveScene();
        Analytics.Log("reloading route: " + name);
        if (name == Splash)
        {
            GoToSplash();
            return;
        }
        if (loadingScene)
            return;
        if (IsNewer)
        {
            RoutesManager.Reload();
            return;
        }
        Change(name, null, shouldDismissPopups: true, isReload: true);
        Report(name);
    }

    static string NewestName(string name) =>
        name switch
        {
            "InClub" => "InClubNew",
            "InCompetition" when SignedIn.Settings is { competition_new_tree_scene: true } => "InCompetitionNew",
            _ => name,
        };

    static void Change(string name, Action? action, bool shouldDismissPopups, bool isReload)
    {
        var left = GetActiveScene();
        name = Now.Stack.Resolve(name);
        // One table leads to the next on a screen made anew.
        var stays = name == left && !isReload && !ScreenStack.IsGame(name);
        if (shouldDismissPopups && stays)
            ClosePopups();
        else if (shouldDismissPopups)
            ScreenStage.CloseAbove(() =>
            {
                ClosePopups();
                PopupsScheduler.LeaveScreen();
            });
        SharedEvents.ScreenChosen.Raise(name);
        if (stays)
            return;

        // Whoever waits on the splash screen is to hear of the way out of it.
        ScreenStage.IsChanging = left != Splash;
        var goesBack = Now.Stack.Contains(name) || ScreenStack.IsGame(left);
        var step = Now.Stack.Enter(name, QuorzelRouteRenderer.Current is { IsOver: true });
        if (step.Kept is { } kept)
            ScreenStage.Drop(parked => !kept.Contains(parked));
        ScreenStage.DropAfter(name);
        ScreenStage.Change(
            new(left, name)
            {
                Side =
                    name == left || left == Splash || (ScreenStack.IsGame(left) && ScreenStack.IsGame(name))
                        ? 0
                        : Now.Stack.SideOf(left, name),
                KeepsFrom = left != Splash && !goesBack && !step.LeavesForGood && !name.Contains(left, StringComparison.Ordinal),
                Entering = screen => QuorzelRouteRenderer.Of(screen, name).PublishRouteUIConfiguration(),
                Arrived = action,
            }
        );
    }

    static void ClosePopups()
    {
        LightBox.DismissAll();
        PopupsScheduler.DismissAll();
    }
}
