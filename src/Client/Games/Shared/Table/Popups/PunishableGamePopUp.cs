using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Tells the player what it costs to leave the game, and asks.</summary>
public sealed partial class PunishableGamePopUp : StateWidget
{
    protected override string[] events { get; } = ["change:gs:players_info", "change:gs:state"];

    public const string Id = "leave_game_popup";

    static readonly PerRun<Action?> next = new(() => null);

    /// <summary>What the player leaves for, if not to go back.</summary>
    internal static Action? Next
    {
        get => next.Value;
        set => next.Value = value;
    }

    public required QuorzelGenericButton cancelButton { get; init; }
    public required QuorzelGenericButton leaveButton { get; init; }
    public required LocalizedText translations { get; init; }

    /// <summary>The badge with the points that leaving costs.</summary>
    public required SceneObject fiveHundred { get; init; }
    public required Label xpTextContainer { get; init; }

    /// <summary>In the star.</summary>
    public required Image icon { get; init; }
    public required LocalizedText staying { get; init; }

    /// <summary>The words for one opponent, or for several. Away from the table nothing may be known of it.</summary>
    public static string ForOpponents(string term) => (int)GameStore.Read("num_players", 0) == 2 ? term + ".two" : term;

    /// <summary>What is lost besides the game, in words. Before it begins that is nothing, unless the server says so.</summary>
    public static string? Stake =>
        GameStore.GetLeavingMessageTerm() is not "" and var term ? term
        : GameStore.IsWaitingToStart() ? null
        : GameStore.IsEventGame() ? "ingame.leave_event_game"
        : GameStore.IsPowerEventGame() ? "power_event.leave_game"
        : GameStore.IsRoomGame() ? "ingame.leave_room_game"
        : null;

    /// <summary>What it means to go now, where that costs no points.</summary>
    public static string Consequence =>
        Stake is { } stake ? stake
        : GameStore.IsWaitingToStart() ? "ingame.leave_waiting"
        : GamesHelper.IsFtueGame() ? "ingame.leave_lesson"
        : ForOpponents("ingame.leave_game");

    public static string Staying => GamesHelper.AmIFinished() ? "ingame.popups.stay_to_watch" : "ingame.popups.stay";

    public static void LeaveGame()
    {
        GameStore.LeaveGame();
        PopupsScheduler.Dismiss(Id);
        GamesHelper.CloseTable();
        Next?.Invoke();
    }

    public override void Change()
    {
        // Nobody has to be asked any more, and the summary lies below.
        if (GameStore.IsFinished())
        {
            PopupsScheduler.Dismiss(Id);
            return;
        }
        // The seat may have gone while the popup was open.
        var penalty = GameStore.IAmPlaying() ? GameStore.GetLeavingPenalty() : 0;
        var term = GameStore.GetLeavingMessageTerm();
        if (term != "" && GameStore.IsSolitaireFamily())
        {
            icon.Sprite = Interface.Icon.Load("finish");
            Interface.Theme.Buttons.Yellow.Cover((RoundedImage)leaveButton.img!);
        }
        staying.Term = Staying;
        fiveHundred.SetActive(term == "" && penalty > 0);
        translations.Count = null;
        if (
            term == ""
            && penalty <= 0
            && !GameStore.IsRoomGame()
            && !GameStore.IsWaitingToStart()
            && GameStore.ShouldShowLeaverAd()
            && AdsHelper.IsLeaverAdsEnabled()
        )
        {
            ShowLeaverAdvert();
            return;
        }
        if (term == "" && penalty > 0)
        {
            xpTextContainer.Text = $"-{penalty.Grouped()} XP";
            translations.SetParameter("PENALTY", penalty);
            translations.Term = "ingame.leave_punishable_game";
            return;
        }
        translations.Term = Consequence;
    }

    protected override void WhenStarted()
    {
        cancelButton.OnClick(() => PopupsScheduler.Dismiss(Id));
        leaveButton.OnClick(LeaveGame);
        watchAndLeaveBtn.OnClick(WatchAndLeave);
        if (Next is not null && !GameStore.IsCompetition())
            FollowCompetitions();
    }

    /// <summary>Nobody gives up his game for a table that has begun without him meanwhile.</summary>
    void FollowCompetitions()
    {
        var waiting = 0;
        UniduxWrapper.Follow(
            this,
            static _ => SignedIn.User?.comps_with_active_games?.Count ?? 0,
            now =>
            {
                if (now < waiting)
                {
                    PopupsScheduler.Dismiss(Id);
                    ToastMessage.ShowText(I18n.T("competition.game.missed"));
                }
                waiting = now;
            }
        );
    }
}
