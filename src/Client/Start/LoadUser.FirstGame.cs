using Quorzel.Home;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.ChooseFirstGame>(order: 70)]

namespace Quorzel;

sealed class ChooseFirstGame : AfterSignIn
{
    public override void Run() => LoadUser.TriggerOnBoarding(skipSelector: false);
}

public sealed partial class LoadUser
{
    /// <summary>Asks a new player which game to begin with, as soon as there is a choice.</summary>
    /// <param name="skipSelector">What brought the player here has named a game.</param>
    public static void TriggerOnBoarding(bool skipSelector)
    {
        if (!isNewUser || SignedIn.Settings is not { ftue_selector: true } || Scenes.FindFirst<FTUEPlayButton>(includeInactive: true) is not { } hint)
            return;
        if (skipSelector)
        {
            TrySkipTutorial();
            return;
        }
        if (LocalConsts.localGames.Count(HomeHub.CanBePlayed) < 2)
            return;
        hint.Object.SetActive(false);
        PopupsScheduler.Enqueue(new BasePopup("ftue_popup") { TemplatePath = "Home/FirstGameSelector", CloseBackground = false, CloseButton = false });
    }

    /// <summary>A table of pool explains itself.</summary>
    public static void TrySkipTutorial()
    {
        if (UniduxWrapper.State.GetState<GameListState>().gameName == "Pool")
            StorageHelper.ES3_Save(StorageHelper.GamesSelectorToolTip, true);
    }
}
