/*
 * Shows the home scene for a sample user, with or without missions. Both ways end in Open, which
 * fills in the user, starts the client, and goes to Home once the start scene exists.
 */
using Quorzel.Look;
using Quorzel.Shell;

[assembly: Samples<HomeSamples>]

namespace Quorzel.Look;

/// <summary>Home with all that frames it, as the README shows it.</summary>
sealed class HomeSamples : ISamples
{
    public static Dictionary<string, Action> All => new() { ["home"] = Open, ["home_missions"] = OpenWithMissions };

    static void OpenWithMissions()
    {
        var settings = UniduxWrapper.State.GetState<SettingsState>().user_settings!;
        // Set before Open, so that the home scene finds missions switched on and filled when it
        // loads.
        settings.mission_progression = settings.should_fetch_missions = true;
        MissionSamples.Fill(7, [1, 2], isDone: false);
        Open();
    }

    static void Open()
    {
        var state = UniduxWrapper.State.GetState<SettingsState>();
        (state.user!.login, state.user.id, state.user.level) = (I18n.IsCurrentLangRTL() ? "يوسف" : "Yousef", 1, 12);
        (state.user.game_tokens, state.user.zorva_left) = (24_850, 12);
        state.user.avatar = "http://pictures/1.png";
        // Frames are run by hand below, blocking until the start scene is there; if it never came,
        // the loop would not end.
        ClientStart.Begin("nowhere");
        while (StartScene.Current is null)
            GameHost.Current.Frame();
        OurSceneManager.GoToScene("Home");
    }
}
