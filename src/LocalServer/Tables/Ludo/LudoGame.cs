/*
 * Runs a race of pawns as a cycle of throws and moves, one seat at a time. Roll and Move change
 * the dice or the position and set Pause, and while it is set both turn actions away. Continue
 * clears it and decides what follows: the end, the next seat, another throw or a move with the
 * dice that are left. A turn begins with one throw; sixes prolong it, and taking a pawn or
 * bringing one home adds to owed, which GoOnThrowing spends before it hands the turn on.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Ludo;

namespace Quorzel.LocalServer.Tables.Ludo;

/// <summary>
/// Two or four players race their pawns home. Sixes are thrown to the end, and then all values are played in any order.
/// </summary>
sealed class LudoGame : TableGame
{
    const int Nobody = -1,
        Six = 6,
        SixesThatLose = 3;

    // What clients show meanwhile: a die, a word over a seat, a pawn that steps from cell to cell.
    static readonly TimeSpan ThrowShown = TimeSpan.FromSeconds(1.3),
        PassShown = TimeSpan.FromSeconds(0.9),
        StepShown = TimeSpan.FromSeconds(0.15),
        WalkEnds = TimeSpan.FromSeconds(0.2);

    /// <summary>
    /// The first list keeps all dice of the current throw for show, while the second loses each die
    /// as it is played.
    /// </summary>
    readonly List<int> thrown = [],
        unused = [];
    LudoPosition position = LudoPosition.Begin;
    /// <summary>
    /// The throw in progress is already taken off owed, and passed holds a seat only while its pass
    /// is shown.
    /// </summary>
    int turn,
        passed = Nobody,
        throws,
        sixes,
        owed;
    bool mayRoll;
    JArray lastMoves = [];

    LudoGame(GameSetup setup)
        : base(setup) => Seats = setup.Players(4, 2);

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Ludo", setup => new LudoGame(setup));

    public override int Seats { get; }

    public override IReadOnlyList<int> ToAct => [turn];

    public override int PercentCompleted => 100 * Enumerable.Range(0, Seats).Max(HomeOf) / Goal;

    int Goal => Setup.Quick ? 1 : LudoBoard.PawnsEach;

    public override void Deal()
    {
        State = TableState.Playing;
        BeginTurn(Random.Next(Seats));
    }

    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] switch
        {
            "roll" => Roll(seat),
            "move_pawn" => Move(seat, (int?)action["id"], (int?)action["dice_value"]),
            _ => Outcome.Ignored,
        };

    public override void Continue()
    {
        Pause = null;
        // Tested before all else, so that turn stays with the winner, whom Describe reports. Only
        // one pawn moves at a time, so the count cannot jump over Goal.
        if (HomeOf(turn) == Goal)
        {
            State = TableState.Over;
        }
        else if (passed != Nobody)
        {
            // This branch must come before the test for sixes, which may still read three here and
            // would show the same pass again without end.
            BeginTurn((turn + 1) % Seats);
        }
        else if (sixes == SixesThatLose)
        {
            (passed, Pause) = (turn, PassShown);
        }
        else if (mayRoll || unused.Count == 0)
        {
            GoOnThrowing();
        }
        else if (!Moves().Any())
        {
            // Nobody hears of a pass who still has a throw.
            unused.Clear();
            // A pawn taken with the first die and no move for the second leaves owed at 1, so the
            // player throws again instead of passing.
            if (owed > 0)
                GoOnThrowing();
            else
                (passed, Pause) = (turn, PassShown);
        }
    }

    public override JObject Choose(int seat)
    {
        if (mayRoll)
            return new() { ["action"] = "roll" };
        var (pawn, die) = LudoOpponent.Choose(position, ColourOf(seat), unused);
        return new()
        {
            ["action"] = "move_pawn",
            ["id"] = pawn,
            ["dice_value"] = die,
        };
    }

    public override void Describe(JObject state, Viewer viewer)
    {
        var isAsked = State == TableState.Playing && Pause is null;
        state["dices"] = new JArray(thrown);
        state["last_dice"] = thrown.Count > 0 ? thrown[^1] : null;
        state["valid_roll"] = isAsked && mayRoll;
        state["valid_moves"] = isAsked && !mayRoll ? DescribeMoves() : [];
        state["six_roll_count"] = sixes;
        state["rolls_count"] = throws;
        state["last_moves"] = lastMoves.DeepClone();
        state["safe_cells"] = new JArray(LudoBoard.SafeCells);
        state["pass_player"] = passed;
        state["final_result"] = FinalResult([.. Enumerable.Range(0, Seats).Select(HomeOf)], State == TableState.Over ? [turn] : null);
        state["hs"] = new JObject
        {
            ["player_turn"] = State == TableState.Playing ? turn : Nobody,
            ["pawns"] = new JArray(Enumerable.Range(0, LudoBoard.Pawns).Select(position.CellOf)),
        };
    }

    int ColourOf(int seat) => LudoBoard.ColourOfSeat(seat, Seats);

    int HomeOf(int seat) => position.HomeOf(ColourOf(seat));

    void BeginTurn(int seat)
    {
        (turn, passed, owed) = (seat, Nobody, 1);
        GoOnThrowing();
    }

    /// <summary>The same throw again after a six, or one that was earned, for which the dice begin anew.</summary>
    void GoOnThrowing()
    {
        // After a six the same throw goes on, and the dice already thrown must stay to be played.
        if (mayRoll)
            return;
        if (owed == 0)
        {
            // BeginTurn grants one throw and calls back here, so this goes only one level deep.
            BeginTurn((turn + 1) % Seats);
            return;
        }
        owed--;
        sixes = 0;
        mayRoll = true;
        thrown.Clear();
        unused.Clear();
    }

    Outcome Roll(int seat)
    {
        if (seat != turn || !mayRoll || Pause is not null)
            return Outcome.Ignored;
        var value = Random.Next(1, 7);
        throws++;
        thrown.Add(value);
        unused.Add(value);
        sixes = value == Six ? sixes + 1 : 0;
        // Throwing 6, 6, 4 leaves three dice to play and sixes at 0. A third six in a row stops
        // the throwing, and Continue then passes the turn with none of these dice played.
        mayRoll = value == Six && sixes < SixesThatLose;
        Pause = ThrowShown;
        return Outcome.Done;
    }

    Outcome Move(int seat, int? pawn, int? die)
    {
        if (seat != turn || mayRoll || Pause is not null || pawn is not { } id || die is not { } value || !Moves().Contains((id, value)))
            return Outcome.Refused;
        // Both are read from the position before the move, so they must come before it is
        // replaced.
        var (path, taken) = (position.PathOf(id, value), position.TakenBy(id, value));
        lastMoves = [Walk(id, path), .. taken.Select(other => Walk(other, [other]))];
        position = position.Move(id, value);
        // Only one of two equal dice goes; the other can still be played.
        unused.Remove(value);
        if (taken.Count > 0)
            owed++;
        if (position[id] == LudoBoard.WayHome)
            owed++;
        // A walk over six cells that takes one pawn shows for 7 * 0.15 + 0.2 = 1.25 seconds.
        Pause = (path.Count + taken.Count) * StepShown + WalkEnds;
        return Outcome.Done;
    }

    IEnumerable<(int Pawn, int Die)> Moves() =>
        position
            .PawnsOf(ColourOf(turn))
            .SelectMany(pawn => unused.Distinct().Where(die => position.MayMove(pawn, die)).Select(die => (pawn, die)));

    JArray DescribeMoves() =>
        new(
            Moves()
                .GroupBy(move => move.Pawn, move => move.Die)
                .Select(pawn => new JObject
                {
                    ["pawn_id"] = pawn.Key,
                    ["pawn_valid_dices"] = new JArray(pawn),
                    // Clients ask with which die as soon as a pawn has two, whether it can use both or not.
                    ["pawn_invalid_dices"] = new JArray(pawn.Count() > 1 ? unused.Distinct().Except(pawn) : []),
                })
        );

    static JObject Walk(int pawn, IReadOnlyList<int> path) => new() { ["pawn_id"] = pawn, ["pawn_path"] = new JArray(path) };
}
