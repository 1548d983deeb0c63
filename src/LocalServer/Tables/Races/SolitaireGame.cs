/*
 * Runs a Klondike patience table on top of PatienceGame, either for one player against a limit or
 * for seats that race each other. The constructor draws the kind of limit and derives its size
 * from MovesNeeded. Play lets the base class carry out an action first, then charges a move or an
 * undo, and finishes a game that lies open by itself. HasLost and DescribeGame read the counters
 * that Play and Punish keep, so these must be up to date when Play returns.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Solitaire;

namespace Quorzel.LocalServer.Tables.Races;

/// <summary>A quick game is for one, who plays against the clock or with so many moves. At a place of his own he races against other tables.</summary>
sealed class SolitaireGame : PatienceGame<Klondike>
{
    const int Nobody = -1,
        FreeUndos = 3,
        MovesForUndo = 1,
        SecondsForUndo = 10;
    const double SecondsAMove = 2.5;

    /// <summary>
    /// Only one who plays alone has a limit of moves, so isByMoves implies isAlone.
    /// </summary>
    readonly bool isAlone,
        isByMoves;
    readonly int mostMoves;
    int movesLeft,
        freeUndos = FreeUndos,
        penalty,
        finishedBy = Nobody;

    SolitaireGame(GameSetup setup)
        : base(
            setup,
            setup.Players(setup.Quick || setup.Places is { Count: 1 } ? 1 : 2),
            setup.Length ?? TimeSpan.FromMinutes(8),
            Card.Pack,
            (cards, ids) => new(cards, ids)
        )
    {
        isAlone = setup.Quick;
        isByMoves = isAlone && Random.Next(2) == 0;
        // Half as many moves again as needed, rounded down: 101 needed allow 151. The time limit
        // below is derived from this too, so 151 moves become 377 seconds.
        movesLeft = mostMoves = MovesNeeded * 3 / 2;
        if (isAlone && !isByMoves)
            Length = TimeSpan.FromSeconds((int)(mostMoves * SecondsAMove));
    }

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Solitaire", setup => new SolitaireGame(setup));

    protected override string DrawAction => "next_waste_page";

    protected override bool IsSent(PatienceStack stack) => stack.Name != Klondike.Talon;

    protected override Outcome Play(int seat, JObject action)
    {
        // Cleared before the base class acts, so that finishedBy names a seat only after the very
        // action that opened its game.
        finishedBy = Nobody;
        var outcome = base.Play(seat, action);
        if (outcome != Outcome.Done)
            return outcome;
        // An undo takes no move. Alone, the count goes 3, 2, 1, 0 and the fourth undo brings it to
        // −1, which is punished; in a race undoing costs nothing here.
        if ((string?)action["action"] != "undo")
            movesLeft--;
        else if (isAlone && --freeUndos < 0)
            Punish();

        // Once all lies open, the rest needs no player.
        var game = Games[seat];
        if (!game.IsOpen || game.IsWon)
            return Outcome.Done;
        finishedBy = seat;
        // Stops when the game is won, when no best move is found or when a move is not carried
        // out, so it cannot go round without progress.
        while (!game.IsWon && game.Best() is { } move && game.Do(move))
            movesLeft--;
        return Outcome.Done;
    }

    protected override bool HasLost(int seat) => isByMoves && movesLeft <= 0;

    /// <summary>Who plays alone wins by coming to the end.</summary>
    protected override IReadOnlyCollection<int> Winners(IReadOnlyList<int> totals) =>
        totals.Count > 1 ? base.Winners(totals)
        : Games[0].IsWon ? [0]
        : [];

    public override void DescribeClocks(JObject state, IReadOnlyList<TimeSpan?> left)
    {
        // The base class goes first, as the time copied below is what it has written.
        base.DescribeClocks(state, left);
        if (isAlone && !isByMoves)
            state["remaining_time_to_lose"] = state["remaining_match_time"];
    }

    public override bool IsRunningClock(string path) => base.IsRunningClock(path) || path == "remaining_time_to_lose";

    public override bool StartsClocks(string path) => base.StartsClocks(path) || path == "total_penalty";

    void Punish()
    {
        // Back from −1 to 0, so that the next undo falls below zero and is punished again.
        freeUndos = 0;
        var cost = isByMoves ? MovesForUndo : SecondsForUndo;
        penalty += cost;
        if (isByMoves)
            movesLeft -= cost;
        else
            Spend(0, TimeSpan.FromSeconds(cost));
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        base.DescribeGame(state, hand, viewer);
        state["empty_talon"] = new JArray(Games.Select(game => game.Stacks[Klondike.Talon].Cards.Count == 0));
        state["free_talon_flips"] = new JArray(Games.Select(game => game.FreeFlipsLeft));
        state["relaxed_tableau"] = false;
        // Clients get false, not −1, when no game was finished by the last action.
        state["fake_turn"] = finishedBy == Nobody ? false : finishedBy;
        if (!isAlone)
            return;
        state["match_type"] = isByMoves ? "moves" : "time";
        state["max_moves_allowed"] = mostMoves;
        state["player_remaining_moves"] = new JArray(Math.Max(movesLeft, 0));
        state["losing_time_limit"] = isByMoves ? 0 : (int)Length.TotalSeconds;
        state["free_undos"] = FreeUndos;
        state["player_free_undos"] = new JArray(Math.Max(freeUndos, 0));
        state["moves_penalty"] = MovesForUndo;
        state["time_penalty"] = SecondsForUndo;
        state["total_penalty"] = new JArray(penalty);
    }
}
