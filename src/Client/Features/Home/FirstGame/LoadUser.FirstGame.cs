using Quorzel.Home;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.ChooseFirstGame>(order: 70)]

namespace Quorzel;

sealed class ChooseFirstGame : AfterSignIn
{
    /// <summary>Another language begins the run anew, but not the acquaintance.</summary>
    static readonly PerRun<long> greeted = new(() => 0);

    public override void Run()
    {
        DeepLinking.IsHeld = false;
        AdjustHelper.UpdateTrackingInfo();
        if (!SignedIn.IsNew || SignedIn.User is not { id: var player } || greeted.Value == player)
            return;
        greeted.Value = player;
        if (SignedIn.Settings is { ftue_selector: true })
            LoadUser.TriggerOnBoarding(AdjustHelper.ShouldSkipSelector(AdjustHelper.Campaign.Value));
        else if (SignedIn.Settings is { ftue_user_journey: true })
            AppOnBoarding02.ShowOnce();
    }
}

public sealed partial class LoadUser
{
    /// <summary>Asks a new player which game to begin with, as soon as there is a choice.</summary>
    /// <param name="skipSelector">What brought the player here has named a game.</param>
    public static void TriggerOnBoarding(bool skipSelector)
    {
        if (
            !SignedIn.IsNew
            || SignedIn.Settings is not { ftue_selector: true }
            || Scenes.FindFirst<FTUEPlayButton>(includeInactive: true) is not { } hint
        )
            return;
        if (skipSelector)
        {
            TrySkipTutorial();
            return;
        }
        if (LocalConsts.localGames.Count(HomeHub.CanBePlayed) < 2)
            return;
        hint.Object.SetActive(false);
        DeepLinking.IsHeld = true;
        PopupsScheduler.Enqueue(
            new BasePopup("ftue_popup")
            {
                TemplatePath = "Home/FirstGameSelector",
                CloseBackground = false,
                CloseButton = false,
            }
        );
    }

    /// <summary>Whoever has chosen a game that explains itself needs no hint.</summary>
    public static void TrySkipTutorial()
    {
        if (GameStore.GetGame(UniduxWrapper.State.GetState<GameListState>().gameName) is { ExplainsItself: true })
            StorageHelper.ES3_Save(StorageHelper.GamesSelectorToolTip, true);
    }
}
