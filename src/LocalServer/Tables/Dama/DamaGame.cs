/*
 * Plays draughts step by step: Act checks a step against LegalSteps and then brings ids, position
 * and seen up to date together. A decided game is not over at once. Act sets Pause while State
 * stays Playing, during which steps are refused and no moves are shown, and Continue then makes it
 * Over. Ponder hands the position and the keys seen so far to a Lookahead and words its choice as
 * an action that Act takes.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Boards;
using Quorzel.Rules.Boards;
using Quorzel.Rules.Dama;

namespace Quorzel.LocalServer.Tables.Dama;

/// <summary>Draughts as played from Turkey to the Gulf. Each step is an action of its own, also within a capture.</summary>
sealed class DamaGame : TableGame
{
    /// <summary>The last move is seen before the summary covers it.</summary>
    static readonly TimeSpan EndShown = TimeSpan.FromSeconds(1.5);

    /// <summary>
    /// Keys of the positions reached by each step, in order, for the search to look back on; the
    /// starting position is not among them.
    /// </summary>
    readonly List<ulong> seen = [];
    readonly ulong taste;

    /// <summary>The number by which clients know each man for the whole game, by where it stands now.</summary>
    readonly int[] ids = [.. Enumerable.Range(0, Square.Count)];

    Position position = Position.Start;
    /// <summary>
    /// Stays null in a draw, so it does not tell by itself whether the game has ended.
    /// </summary>
    int? winner;

    DamaGame(GameSetup setup)
        : base(setup) => taste = (ulong)setup.Random.NextInt64();

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Dama", setup => new DamaGame(setup), isOneRound: true);

    public override int Seats => 2;

    public override IReadOnlyList<int> ToAct => [position.Turn];

    public override bool ChangesSeats => true;

    public override void Deal() => State = TableState.Playing;

    /// <summary>
    /// Ends the pause that Act began after the deciding step; only now does the result name
    /// winners.
    /// </summary>
    public override void Continue() => (Pause, State) = (null, TableState.Over);

    public override Outcome Act(int seat, JObject action)
    {
        if (State != TableState.Playing || (string?)action["action"] != "move_pawn")
            return Outcome.Ignored;
        // The pause is checked here because State is still Playing after the deciding step.
        if (
            seat != position.Turn
            || Pause is not null
            || action["step"] is not JArray { Count: 2 } said
            || Places.Read(said[0]) is not { } from
            || Places.Read(said[1]) is not { } to
        )
            return Outcome.Refused;
        var step = new Step(from, to);
        if (!position.LegalSteps().Contains(step))
            return Outcome.Refused;

        // The number follows the man. Old entries stay behind on squares left empty, where
        // Describe does not read them.
        ids[to.Index] = ids[from.Index];
        position = position.After(step);
        seen.Add(position.Key);
        // Whoever is to move now and cannot has lost: if seat 1 has no step left, the winner is 0.
        // This also covers a player with no men.
        if (position.LegalSteps().Count == 0)
            winner = 1 - position.Turn;
        if (winner is not null || position.IsDrawn)
            Pause = EndShown;
        return Outcome.Done;
    }

    public override JObject Choose(int seat) => Ponder(seat)();

    public override Func<JObject> Ponder(int seat)
    {
        // The position is taken now, so the returned function searches from this one even if the
        // field has moved on.
        var (now, think) = (position, new Lookahead<DamaJudge, Position, Step>(new(taste), seen, Setup.Foresight));
        return () =>
        {
            var (from, to) = think.Choose(now).Move;
            return new() { ["action"] = "move_pawn", ["step"] = new JArray(Places.Write(from), Places.Write(to)) };
        };
    }

    public override void Describe(JObject state, Viewer viewer)
    {
        var isPlaying = State == TableState.Playing && Pause is null;
        // Nobody is to move before the game starts, nor once it is decided.
        state["hs"] = State == TableState.Dealing ? new JObject() : new JObject { ["player_turn"] = isPlaying ? position.Turn : -1 };
        (state["rows"], state["cols"]) = (Square.Side, Square.Side);
        state["table"] = new JArray(
            Enumerable
                .Range(0, Square.Side)
                .Select(row => new JArray(Enumerable.Range(0, Square.Side).Select(column => Describe(new Square(row, column)))))
        );
        // Steps are grouped by the man that makes them: each entry holds a starting square and the
        // list of squares it can reach.
        state["legal_moves"] = new JArray(
            (isPlaying ? position.LegalSteps() : [])
                .GroupBy(step => step.From)
                .Select(steps => new JArray(Places.Write(steps.Key), new JArray(steps.Select(step => Places.Write(step.To)))))
        );
        state["moves_cnt"] = position.QuietMoves;
        state["final_result"] = FinalResult(
            [.. Enumerable.Range(0, Seats).Select(seat => winner == seat ? 1 : 0)],
            State != TableState.Over ? null
                : winner is { } first ? [first]
                : []
        );
    }

    /// <summary>
    /// An empty square has a negative owner and becomes an empty array.
    /// </summary>
    JArray Describe(Square square) =>
        position.OwnerOf(square) is >= 0 and var owner ? new(owner, position.IsKing(square), ids[square.Index]) : [];
}
