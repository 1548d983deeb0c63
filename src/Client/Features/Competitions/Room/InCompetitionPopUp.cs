/*
 * Draws one bracket table from the store and turns presses on seats and buttons into moves, kicks,
 * verdicts and visits to games. OnPopupLoaded takes the game and follows the store; Render then
 * swaps in the current version of that game and redraws the seats and the buttons. What is offered
 * hangs on the competition's state, the player's role and selectedSeat. That choice is kept here,
 * while the seat being moved lives in the store and so outlasts a closed popup. Handlers rely on
 * currentComp, which is null until Render has found the game.
 */
using System.Globalization;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel;

/// <summary>One table of the bracket: its games, and what may be done with those who sit there.</summary>
sealed partial class InCompetitionPopUp : PopupRenderer<InCompetitionPopupParameters>
{
    const string Id = "incomp_popup",
        Location = "InCompetition";

    CompetitionGame? game;
    Competition? currentComp;
    CompetitionGameSeat? selectedSeat;

    static CompetitionState Slice => UniduxWrapper.State.GetState<CompetitionState>();

    CompetitionUser? Selected => selectedSeat?.competition_user;

    bool IsMyGame => CompetitionActionButtons.FindMyGame(currentComp!)?.id == game!.id;

    public override void OnPopupLoaded(InCompetitionPopupParameters parameters)
    {
        game = parameters.Game;
        // The moving seat is followed along with the competition although Render is not given it:
        // RenderButtons reads it from Slice, and its label and visibility depend on it.
        UniduxWrapper.Follow(
            this,
            state => (state.GetState<CompetitionState>().CurrentCompetition, state.GetState<CompetitionState>().movingSeat),
            open => Render(open.CurrentCompetition)
        );
    }

    void Render(Competition? competition)
    {
        // When the competition is gone or no longer holds this game, the last drawing and the last
        // fields stay as they were.
        if (competition?.competition_games?.Find(other => other.id == game?.id) is not { } now)
            return;
        (currentComp, game) = (competition, now);
        // The seat is looked up again by id, so that Selected reads the player from the new data.
        // If the seat has vanished, the choice falls away.
        selectedSeat = now.competition_game_seats?.Find(seat => seat.id == selectedSeat?.id);
        RenderTable();
        RenderButtons();
    }

    void RenderTable()
    {
        CompetitionTreeRenderer.RenderRound(currentComp!, game!, table, popup: true);
        foreach (var place in game!.competition_game_seats ?? [])
        {
            // The data may name more seats than the table draws: with 4 drawn, indexes 0 to 3 pass
            // and 4 is skipped instead of failing.
            if (place.index >= table.Seats.Count)
                continue;
            var seat = table.Seats[place.index];
            seat.IsChosen = place.id == selectedSeat?.id;
            seat.Pressed = HasVerdict(place.competition_user) ? null : () => Press(place);
        }
    }

    /// <summary>The organizer has dealt with him already.</summary>
    bool HasVerdict(CompetitionUser? player) =>
        player is not null
        && currentComp!.organizer_actions?.Exists(action => action.user_id == player.user?.id || action.user_id == player.id) == true;

    /// <summary>
    /// A press means one of two things: the target of a move already begun, or the choice of a
    /// player.
    /// </summary>
    void Press(CompetitionGameSeat place)
    {
        var mayChange = currentComp!.allow_change_seats == true || CompetitionsHelper.isOrganizer();
        // This stands before the check for an empty seat, so that a player can also be moved to a
        // place where nobody sits.
        if (Slice.movingSeat is { } moving && mayChange)
        {
            CompetitionActions.ChangeSeats(currentComp.id, moving.id, place.id);
            StopMoving();
            return;
        }
        // Empty seats cannot be chosen. While the competition is "on_hold", those who may change
        // seats cannot choose anybody either.
        if (place.competition_user is null || (mayChange && currentComp.state == "on_hold"))
            return;
        // Pressing the chosen seat again clears the choice. The field is not in the store, so the
        // redrawing has to be called by hand.
        selectedSeat = selectedSeat?.id == place.id ? null : place;
        RenderTable();
        RenderButtons();
    }

    void RenderButtons()
    {
        var (competition, isMoving, isOrganizer) = (currentComp!, Slice.movingSeat is not null, CompetitionsHelper.isOrganizer());
        var (isOrganizing, isRunning, isChosen) = (competition.state == "organizing", competition.state == "running", Selected is not null);
        // During a move the button shows even with nobody chosen, since it is then the way to
        // cancel.
        movePlayerButton.Object.SetActive(
            isMoving || (isChosen && (competition.allow_change_seats == true || (isOrganizing && isOrganizer)))
        );
        movePlayerButton.Component.SetText(I18n.T(isMoving ? "competitions_msgs.cancel_moving" : "in_competition.popups.move_player"));
        viewProfileButton.SetActive(isChosen);
        watchGameButton.Object.SetActive(game!.state == "running" && !isChosen);
        watchGameButton.Component.SetText(
            I18n.T(IsMyGame ? "in_competition.popups.in_competition.play_game" : "in_competitions.popups.in_competition.watch_game")
        );
        // Verdicts belong to the organizer, and to the state "org_frozen" alone.
        foreach (var judging in new[] { banButton, refundFromOrganizerButton, setAsWinnerButton })
            judging.SetActive(isChosen && isOrganizer && competition.state == "org_frozen");
        viewScoresButton.SetActive(!isChosen && game.history is { Count: > 0 });
        // The first case that fits wins. A running competition with 4 seats per game gives "kick"
        // for a player not yet "kicked_out"; with 2 seats it gives null, and the button is hidden.
        kickTrigger =
            !isChosen || !isOrganizer || isMoving ? null
            : isOrganizing ? "remove"
            : isRunning && competition.seats_per_comp_game != 2 && Selected!.status != "kicked_out" ? "kick"
            : null;
        kickButton.Object.SetActive(kickTrigger is not null);
        // The same word picks the label and is later sent as the trigger. "remove" in place of
        // null merely labels a hidden button.
        kickButton.Component.SetText(I18n.T("in_competition.popups." + (kickTrigger ?? "remove")));
        RenderRecordings(isShown: !isChosen && !isOrganizing && competition.state != "change_seats" && game.state != "running");
    }

    void RenderRecordings(bool isShown)
    {
        // An empty list, when recordings are not to be shown, lets the loop below hide all the
        // buttons. With 3 games the first three show and the fourth hides; with 6, the last two
        // get no button.
        var games = isShown ? game!.history?.Keys.ToList() ?? [] : [];
        for (var i = 0; i < recordingButtons.Count; i++)
        {
            recordingButtons[i].Object.SetActive(i < games.Count);
            if (i >= games.Count)
                continue;
            // The keys of the history are game ids written as text, and one that is no number
            // would throw here. The variable belongs to this turn of the loop, so each handler
            // keeps its own id.
            var id = long.Parse(games[i], CultureInfo.InvariantCulture);
            recordingButtons[i]
                .Component.SetText(
                    I18n.T(
                        games.Count == 1 ? "in_competition.popups.recording" : "in_competition.popups.recording_number",
                        "INDEX",
                        $"{i + 1}"
                    )
                );
            recordingButtons[i].Component.OnClick(() => RecordedGame(id));
        }
    }

    /// <summary>
    /// The first press puts the chosen seat into the store, where Press finds it when the target is
    /// pressed; a second press calls the move off.
    /// </summary>
    void MovePlayer()
    {
        if (Slice.movingSeat is not null)
        {
            StopMoving();
            return;
        }
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateMovingPlayer(selectedSeat));
        // With a single round the popup stays open and the target can be pressed right here. With
        // more, it closes to free the bracket, and a toast tells what to do next.
        if (currentComp!.num_rounds <= 1)
            return;
        PopupsScheduler.Dismiss(Id);
        ToastMessage.ShowText(I18n.T("parties.competition.change_seats"), duration: 2);
    }

    static void StopMoving()
    {
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateMovingPlayer(null));
        PopupsScheduler.Dismiss(Id);
    }

    void KickPlayer()
    {
        // The trigger was settled when the buttons were last drawn, so what is sent agrees with
        // the label that was pressed.
        if (kickTrigger is not null && Selected is { } player)
            CompetitionActions.HandlePlayer(kickTrigger, currentComp!.id, player.id);
        Unselect();
    }

    /// <summary>
    /// The ids go into static fields before the ban popup is shown, and before Unselect clears the
    /// seat from which they are read.
    /// </summary>
    void BannedClicked()
    {
        (BanPopUp.comp_id, BanPopUp.user_id) = (currentComp!.id, Selected?.user?.id ?? 0);
        CompetitionPopupsHelper.ShowCompetitionBanUserPopUp();
        Unselect();
    }

    void SetWinner()
    {
        Decide("set_winner", "");
        PopupsScheduler.Dismiss(Id);
    }

    void RefundClicked()
    {
        Decide("refund", "organizer");
        Unselect();
    }

    /// <summary>
    /// The action also completes the term of the toast: "refund" becomes "log.org_action_refund".
    /// Callers must clear the choice afterwards, not before, since the player is taken from
    /// Selected.
    /// </summary>
    void Decide(string action, string source)
    {
        var player = Selected?.user;
        CompetitionActions.CreateOrganizerAction(currentComp!.id, player?.id ?? 0, action, source, 0, "");
        ToastMessage.ShowText(I18n.T("log.org_action_" + action, "TARGET", player?.login ?? ""));
    }

    void Unselect()
    {
        selectedSeat = null;
        RenderTable();
        RenderButtons();
    }

    void ViewProfileClicked() => CoplayersHelper.GetUser(Selected?.user?.id ?? 0, loadProfile: true);

    void ViewScoreClicked()
    {
        CompetitionsAnalytics.LogInAppButton("See Result", Location);
        // The score popup gets its game through this static field, so it is set before the popup
        // is shown.
        CompScorePopUp.game = game;
        PopupsScheduler.Show(new BasePopup("comp_score_popup") { TemplatePath = "Competitions/ScorePopUp" });
    }

    void WatchGameClicked()
    {
        CompetitionsAnalytics.LogInAppButton("Watch Game", Location);
        if (game?.game_id is not { } id)
            return;
        // A player of this game is led to his seat, anyone else to the game as an onlooker.
        if (IsMyGame)
            CompetitionActionButtons.TakeMySeat(id);
        else
            GamesHelper.RedirectToGame(id, recording: false);
    }

    static void RecordedGame(long id)
    {
        CompetitionsAnalytics.LogInAppButton("Watch Recording", Location);
        GamesHelper.RedirectToGame(id, recording: true);
    }
}
