/*
 * Switches the splash between its bar and its error panel, by whether the state holds a connection
 * error. A press on the panel clears that error and reloads the scene, unless the player is
 * banned.
 */
namespace Quorzel;

public sealed partial class LoadUser
{
    void ShowError(State state)
    {
        var global = state.GetState<GlobalState>();
        var isFailed = !string.IsNullOrEmpty(global.connError);
        errorPanel.Object.SetActive(isFailed);
        progress.Object.SetActive(!isFailed);
        emptySlider.SetActive(!isFailed);
        // Listeners would otherwise pile up with each state shown, and one press would reload
        // several times.
        errorPanel.Clicked.RemoveAll();
        if (!isFailed)
            return;
        errorText.Text = global.connError!;
        // Whoever is banned would only be told again.
        helpshiftButton.Object.SetActive(global.isBannedUser);
        retryButton.SetActive(!global.isBannedUser);
        if (!global.isBannedUser)
        {
            errorPanel.Clicked.AddListener(TryAgain);
            return;
        }
        HelpshiftHelper.Init(bannedUser: true);
        helpshiftButton.Clicked.RemoveAll();
        helpshiftButton.Clicked.AddListener(() => HelpshiftHelper.Desk.ShowAll(HelpshiftHelper.GetHSConfig(bannedUser: true)));
    }

    static void TryAgain()
    {
        // Cleared before the reload, or the new splash could find the old error.
        UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.SetConnError(""));
        Scenes.Reload().Forget();
    }
}
