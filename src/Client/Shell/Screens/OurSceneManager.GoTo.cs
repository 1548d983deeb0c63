using System.Collections.Specialized;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public sealed partial class OurSceneManager
{
    const string Splash = "Splash", Home = "Home", Competitions = "AllCompetitions", Store = "Store";
    const double BeforeListeners = 0.1;

    /// <summary>Nothing happens for a screen without a template, nor while another change is under way.</summary>
    /// <param name="action">Called once the screen is on display, but not if it was already.</param>
    /// <param name="getBack">Means nothing: whether the way leads back follows from the screens passed.</param>
    /// <param name="mainTabName">The tab to open in it.</param>
    public static void GoToScene(string sceneName, Action? action = null, bool getBack = false, string mainTabName = "", bool shouldDismissPopups = true,
        bool muteNavButtonSound = false, bool fromBackButton = false, bool force = false,
        RoutesManager.AnimationType animationType = RoutesManager.AnimationType.RightToLeft)
    {
        if (sceneName == Splash)
        {
            GoToSplash();
            TellListeners();
            return;
        }
        var name = NewestName(sceneName);
        if (!HasScreen(name))
            return;
        if (loadingScene)
        {
            TellListeners();
            return;
        }
        InfoBarController.ins.OrNull()?.EnableInfoBar(sceneName);
        if (mainTabName != "")
            Routes._queries = new NameValueCollection { ["tab"] = mainTabName };
        // Whoever waits on the splash screen is to hear of the way out of it.
        if (GetActiveScene() != Splash)
            loadingScene = true;
        Now.TableOrientation = name switch
        {
            "InGame" => "Portrait",
            "InGameLandscape" or "InGameArabDeal" => "LandscapeLeft",
            _ => Now.TableOrientation,
        };
        Now.GoesBack = Now.Stack.Contains(name) || ScreenStack.IsGame(GetActiveScene());
        try
        {
            Change(name, action, shouldDismissPopups);
        }
        catch
        {
            EndChange();
            throw;
        }
        Report(name, muteNavButtonSound);
    }

    /// <summary>Makes the screen on display anew.</summary>
    public static void ReloadScene()
    {
        if (Now.Reloads)
            return;
        Analytics.Log("reloading route: " + GetActiveScene());
        PopupsScheduler.DismissAll();
        LightBox.DismissAll();
        Now.Reloads = true;
        GoToScene(GetActiveScene());
    }

    /// <summary>Features say where they lead before their screens exist.</summary>
    static bool HasScreen(string name)
    {
        if (Resources.HasTemplate("Scenes/" + name))
            return true;
        NotYet.Say($"The screen {name}");
        Now.Reloads = false;
        return false;
    }

    static string NewestName(string name) => name switch
    {
        "InClub" => "InClubNew",
        "InCompetition" when SignedIn.Settings is { competition_new_tree_scene: true } => "InCompetitionNew",
        _ => name,
    };

    static void Report(string name, bool muteNavButtonSound)
    {
        Analytics.Log("Going to scene: " + name);
        if (!ScreenStack.IsGame(name))
            Analytics.SendScreenVisit(name, "");
        LocationHelper.SendLocation();
        NavBarController.Instance?.SetButtonState(name, muteNavButtonSound);
        StartScene.Current?.LightBoxScaler.OrNull()?.ReChange(name);
        Routines.Start(TellListenersSoon());
    }

    static IEnumerator<Wait> TellListenersSoon()
    {
        yield return Wait.Seconds(BeforeListeners);
        TellListeners();
    }
}
