/*
 * Follows the game state to announce the start, to halt the clock when the player is done and, for
 * one who plays alone, to report penalties and the moves left. Change drives all this by comparing
 * the state with isPlaying from its last run, and calls Begin or Stop where the two differ.
 * ShowAlone likewise compares with the penalties and moves it saw last. Restore sets these
 * memories back, so that old values aren't taken for news.
 */
using System.Globalization;

namespace Quorzel;

/// <summary>Tells a player when to begin, and one who plays alone how much is left.</summary>
public class SolitaireUIController : TableUIController
{
    const float ToastScale = 1.5f,
        CountingDown = 1.8f;

    protected override string[] events { get; } =
    [
        "change:gs",
        "change:gs:state",
        "change:gs:all",
        "change:gs:players_finished",
        "change:gs:total_penalty",
        "change:gs:player_remaining_moves",
    ];

    bool isPlaying,
        isStopped;
    int penalties,
        remainingMoves;

    public TimeCountdown solitaireCountdown { get; set; } = null!;

    /// <summary>In place of the time, where only moves count.</summary>
    public Label currentMoves { get; set; } = null!;

    static bool IsByMoves => SolitaireHelper.IsSinglePlayerGame() && SolitaireHelper.IsMovesMatch();

    public override void Change()
    {
        base.Change();
        solitaireCountdown.Enabled = !IsByMoves;
        var plays = GameStore.InState("in_hand") && GameStore.IAmPlaying() && !GamesHelper.AmIFinished();
        // Begin is only for a real start: the state must just have changed, and not from a pause,
        // so going on after one doesn't announce the game again.
        if (plays && !isPlaying && GameStore.HasChanged("state") && !GameStore.WasInState("in_hand") && !GameStore.WasInState("paused"))
            Begin();
        // The second condition also catches a player who was already finished when this controller
        // first looked, and for whom isPlaying was never set. A pause is no end and leaves the
        // clock alone.
        if ((isPlaying || GamesHelper.AmIFinished()) && !plays && !GameStore.InState("paused"))
            Stop();
        // Both tests above need the value of the last run, so it may only be replaced after them.
        isPlaying = plays;
        GameEventManager.TriggerEvent("change:buttons");
        if (SolitaireHelper.IsSinglePlayerGame())
            ShowAlone();
    }

    /// <summary>
    /// Penalties start from the present total, so those already given aren't announced again. A
    /// zero in remainingMoves means that no count has been seen yet.
    /// </summary>
    protected override void Restore()
    {
        (penalties, remainingMoves) = (SolitaireHelper.GetTotalPenalties(0), 0);
        if (isStopped)
            solitaireCountdown.Release();
        (isStopped, isPlaying) = (false, isPlaying && !GameStore.IsWaitingToStart());
        base.Restore();
    }

    protected virtual void Begin()
    {
        SolitaireHelper.SetAutoFinishedSeed(false);
        // An arena tells its rounds.
        if (!GameStore.IsArena())
            ToastMessage.ShowDynamicToast(I18n.TFixer("PLAY NOW"), new(0, -3.75f, 0), ToastScale);
    }

    /// <summary>The time at which the player was done stays.</summary>
    void Stop()
    {
        // Change may come here on every event after the end, and isStopped lets the clock be set
        // only once until Restore.
        if (isStopped || IsByMoves)
            return;
        isStopped = true;
        // The finish time must be set first and the clock stopped after it, so that it stands at
        // that time.
        if (GamesHelper.AmIFinished())
            solitaireCountdown.StartCountdown((int)GameStore.ReadFromArray($"finish_time.{GameStore.GetMyIndex()}", 0)!, amIFinished: true);
        solitaireCountdown.ForceStop();
    }

    void ShowAlone()
    {
        var penalty = SolitaireHelper.GetTotalPenalties(0);
        // Only the difference is told: a total going from 20 to 30 announces 10.
        if (penalty != penalties)
        {
            var term = "ingame.solitaire.penalties." + (IsByMoves ? "moves_penalty" : "time_penalty");
            ToastMessage.ShowDynamicToast(
                I18n.TFixer(
                    term,
                    new Dictionary<string, string> { ["PENALTY"] = (penalty - penalties).ToString(CultureInfo.InvariantCulture) }
                )
            );
            penalties = penalty;
        }
        if (!IsByMoves)
            return;
        var moves = SolitaireHelper.GetPlayerRemainingMoves(0);
        if (GameStore.InState("after_hands"))
        {
            // Forgetting the count keeps the next deal's full number from looking like a jump.
            remainingMoves = 0;
            return;
        }
        // Several at once: the server plays the rest.
        if (remainingMoves != 0 && Math.Abs(moves - remainingMoves) >= 2)
        {
            // From 40 to 37 is a step of 3, so the flag is set and the label runs from 37 down to
            // 0. From 40 to 39 the new number is simply written.
            SolitaireHelper.SetAutoFinishedSeed(true);
            currentMoves.DOTextInt(moves, 0, CountingDown);
        }
        else
        {
            currentMoves.Text = I18n.T("ingame.solitaire.current_moves", "MOVES", moves.ToString(CultureInfo.InvariantCulture));
        }
        remainingMoves = moves;
    }
}
