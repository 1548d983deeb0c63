using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.GameSummarySolitaireSinglePlayer>("Prefabs/Popups/Games/All/GameSummarySolitaireSinglePlayer")]

namespace Quorzel;

/// <summary>Tells who played alone whether that was enough, and what was left.</summary>
sealed class GameSummarySolitaireSinglePlayer : Component, ITemplate
{
    const string Terms = "ingame.popups.game_summary.",
        Logged = "game_summary_solitaire_single_player_popup_";
    const float CardsFly = 2;

    public required GenericButton playAgainBtn { get; init; }
    public required GenericButton eventPageBtn { get; init; }
    public required GenericButton homeButton { get; init; }
    public required EndingBody body { get; init; }

    public static SceneObject Build()
    {
        var (again, events, home) = (
            EndingBody.Call("PlayAgain", "ingame.popup.play_again"),
            EndingBody.Call("EventPage", "game_event.challenge_page"),
            EndingBody.HomeButton()
        );
        var popup = new SceneObject("GameSummarySolitaireSinglePlayer");
        popup.Components.Add(
            new GameSummarySolitaireSinglePlayer
            {
                playAgainBtn = again,
                eventPageBtn = events,
                homeButton = home,
                body = EndingBody.LayOn(popup, home, again, events),
            }
        );
        return popup;
    }

    protected override void WhenStarted()
    {
        playAgainBtn.Component.OnClick(() =>
        {
            Log("play_again_button_clicked");
            GameStore.PlayAgain();
        });
        eventPageBtn.Component.OnClick(() =>
        {
            Log("back_to_event_page_button_clicked");
            Leave();
        });
        homeButton.Component.OnClick(Leave);
    }

    protected override void WhenEnabled()
    {
        var isEvent = GameStore.IsEventGame();
        eventPageBtn.Object.SetActive(isEvent);
        playAgainBtn.Object.SetActive(!isEvent);
        homeButton.Object.SetActive(!isEvent);
        (homeButton.Object.Find("Label")!.Get<LocalizedText>()!.Term, homeButton.Icon) = EndingBody.WayBack;
        Render();
    }

    void Render()
    {
        var (hasWon, isByMoves) = (GameStore.iAmWinner(), SolitaireHelper.IsMovesMatch());
        var moves = Math.Max(SolitaireHelper.GetPlayerRemainingMoves(0), 0);
        var timeLeft = Math.Max(SolitaireHelper.GetTimeToLose(), 0);
        var summaryTitle =
            Terms
            + "title."
            + (hasWon, isByMoves) switch
            {
                (true, true) => "beat_moves",
                (true, false) => "beat_clock",
                (false, true) => moves < 1 ? "moves_out"
                : SolitaireHelper.GetMatchRemainingTime() > 0 ? "surrender_moves_match"
                : "moves_match_kicked",
                (false, false) => timeLeft > 0 ? "surrender_time_match" : "time_out",
            };
        var statsTitle = isByMoves
            ? I18n.T(Terms + "stats.remaining_moves", "MOVES", moves.ToString(CultureInfo.InvariantCulture))
            : TimeSpan.FromSeconds(timeLeft).ToString(@"mm\:ss", CultureInfo.InvariantCulture);
        var share = isByMoves
            ? Share(moves, SolitaireHelper.GetMaxMovesAllowed())
            : Share(timeLeft, (double)GameStore.Read("match_length", 0));
        body.Waits = SolitaireHelper.IsAutoFinishedSeed() ? CardsFly : 0;
        body.Show(
            hasWon ? Ending.Won : Ending.Lost,
            hasWon ? "game_summary.win" : "game_summary.loss",
            new WhatWasLeft(statsTitle, share, isByMoves ? "undo" : "timer", hasWon),
            I18n.T(summaryTitle)
        );
    }

    static float Share(double left, double whole) => whole > 0 ? (float)(left / whole) : 0;

    static void Leave()
    {
        UniduxWrapper.Dispatch(GameListReducer.ActionType.ClearGame, new JObject());
        OurSceneManager.GetBack();
    }

    static void Log(string trigger) =>
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new(Logged + trigger, InterfaceEvent.ComponentType.game_summary)));
}
