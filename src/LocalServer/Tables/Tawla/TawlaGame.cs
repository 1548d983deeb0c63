/*
 * Runs a board game of dice and pawns between two seats as a small state machine. Deal opens the
 * throw for who starts, Act takes a seat's throw or move, and Continue goes on after a Pause,
 * choosing the next stage from State, winner and isThrown. What is legal and when the game ends is
 * asked of the rules, whose Play returns the position that replaces the old one. Describe turns
 * the same fields into JSON for clients.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Tawla;

namespace Quorzel.LocalServer.Tables.Tawla;

/// <summary>Two players bring their pawns round the board. Who starts is thrown for.</summary>
sealed class TawlaGame(GameSetup setup, TawlaRules rules, TawlaOpponent opponent) : TableGame(setup)
{
    const string ChoosingDealer = "choosing_dealer";
    const string Graveyard = "killed_pawns_";
    /// <summary>
    /// Also goes out to clients, as pass_player and player_turn.
    /// </summary>
    const int Nobody = -1;

    // What clients show meanwhile: flying dice, who has won the first throw, a word over a seat, a pawn on its way.
    static readonly TimeSpan ThrowShown = TimeSpan.FromSeconds(1.3),
        StarterShown = TimeSpan.FromSeconds(1.8),
        PassShown = TimeSpan.FromSeconds(2);
    static readonly TimeSpan StepShown = TimeSpan.FromSeconds(0.45),
        TakingShown = TimeSpan.FromSeconds(0.5);

    /// <summary>
    /// Spent dice stay here, marked as used, until BeginTurn clears the list, so Describe can still
    /// show the whole throw.
    /// </summary>
    readonly List<(int Value, bool IsUsed)> dice = [];
    TawlaPosition position = rules.Begin(setup.Quick);
    int[] startingDice = [];
    int turn = Nobody,
        passed = Nobody,
        winner = Nobody;
    /// <summary>
    /// Set by both kinds of throw and reset in the Continue that follows, which tells that call
    /// from the one after a finished turn.
    /// </summary>
    bool isThrown,
        showsStarter,
        mayRoll;
    /// <summary>
    /// What Move accepts. Empty from the end of one turn until ShowMoves has looked at the next
    /// throw.
    /// </summary>
    IReadOnlyList<TawlaMove> moves = [];
    JObject? lastMove;
    string reason = "";

    /// <summary>
    /// Runs when the module is loaded, so nothing has to call it. The three games differ here in
    /// their rules and opponent alone.
    /// </summary>
    [ModuleInitializer]
    internal static void Enter()
    {
        TableGames.Add("Tawla31", setup => new TawlaGame(setup, new Tawla31Rules(), new Tawla31Opponent()));
        TableGames.Add("TawlaMahboseh", setup => new TawlaGame(setup, new MahbosehRules(), new MahbosehOpponent()));
        TableGames.Add("Sheeshbeesh", setup => new TawlaGame(setup, new SheeshbeeshRules(), new SheeshbeeshOpponent()));
    }

    /// <summary>
    /// The class counts on two seats: 1 - seat is the other one.
    /// </summary>
    public override int Seats { get; } = setup.Players(2);

    /// <summary>
    /// Either seat may throw for the start, as one throw serves both.
    /// </summary>
    public override IReadOnlyList<int> ToAct =>
        State == ChoosingDealer ? [0, 1]
        : turn == Nobody ? []
        : [turn];

    /// <summary>
    /// Goes by the seat that is ahead: 3 and 6 pawns in the box give 100 * 6 / PawnsEach, rounded
    /// down.
    /// </summary>
    public override int PercentCompleted =>
        100 * Enumerable.Range(0, Seats).Max(seat => position.CountAt(seat, TawlaPosition.Box)) / TawlaPosition.PawnsEach;

    public override bool KnowsResigning => true;

    IReadOnlyList<int> DiceLeft => [.. dice.Where(die => !die.IsUsed).Select(die => die.Value)];

    public override void Deal() => State = ChoosingDealer;

    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] switch
        {
            "starting_roll" => ThrowForStart(),
            "roll" => Roll(seat),
            "move_pawn" => Move(seat, action),
            _ => Outcome.Ignored,
        };

    public override void Continue()
    {
        // Cleared first, because the branches below may set a new pause. The last branch is
        // reached when a turn has ended, by a move or a pass, and 1 - turn hands it to the other
        // seat.
        Pause = null;
        if (State == ChoosingDealer)
            GoOnChoosing();
        else if (winner != Nobody)
            State = TableState.Over;
        else if (isThrown)
            ShowMoves();
        else
            BeginTurn(1 - turn);
    }

    public override JObject Choose(int seat)
    {
        if (State == ChoosingDealer)
            return new() { ["action"] = "starting_roll" };
        if (mayRoll)
            return new() { ["action"] = "roll" };
        // Sends just the first step of the best line. While moves are left the turn stays with the
        // seat, and the next step is chosen anew from the remaining dice.
        var step = opponent.Choose(rules, position, seat, DiceLeft);
        return new()
        {
            ["action"] = "move_pawn",
            ["cell_index"] = NameOf(step.From),
            ["destination"] = step.To,
        };
    }

    public override bool CanResign(int seat) => State == TableState.Playing && winner == Nobody;

    public override void Resign(int seat)
    {
        (winner, reason, Pause) = (1 - seat, "resign", null);
        State = TableState.Over;
    }

    public override void Describe(JObject state, Viewer viewer)
    {
        state["board"] = new JArray(Enumerable.Range(0, TawlaPosition.Cells).Select(Pawns));
        // The places after the last cell hold taken pawns, one place for each seat.
        state["killed_pawns"] = new JArray(Enumerable.Range(0, Seats).Select(seat => Pawns(TawlaPosition.Cells + seat)));
        state["starting_dice"] = new JArray(startingDice);
        state["dices"] = new JArray(dice.Select(die => new JArray(die.Value, die.IsUsed)));
        state["valid_roll"] = mayRoll;
        state["animation"] = isThrown;
        state["second_animation"] = showsStarter;
        state["valid_moves"] = new JArray(
            moves
                .GroupBy(move => move.From)
                .Select(from => new JObject
                {
                    ["cell_index"] = NameOf(from.Key),
                    ["cell_valid_moves"] = new JArray(
                        from.Select(move => new JObject
                        {
                            ["destination"] = move.To,
                            ["dices_values"] = new JArray(move.Steps.Select(step => step.Die)),
                        })
                    ),
                })
        );
        // The copy keeps lastMove out of the state's own tree, so that a change to one does not
        // show in the other.
        state["last_move"] = lastMove?.DeepClone() ?? new JObject();
        state["show_removed_pawns_container"] = new JArray(Enumerable.Range(0, Seats).Select(ShowsBox));
        state["pass_player"] = passed;
        state["game_end_reason"] = reason;
        state["final_result"] = FinalResult(
            [.. Enumerable.Range(0, Seats).Select(seat => seat == winner ? 1 : 0)],
            State == TableState.Over ? [winner] : null
        );
        state["hs"] = new JObject { ["player_turn"] = State == TableState.Over ? Nobody : turn };
    }

    Outcome ThrowForStart()
    {
        // Dice on the table mean that somebody has already thrown for both; the index of a die is
        // its seat.
        if (State != ChoosingDealer || startingDice.Length > 0)
            return Outcome.Ignored;
        (startingDice, isThrown, Pause) = ([Throw(), Throw()], true, ThrowShown);
        return Outcome.Done;
    }

    void GoOnChoosing()
    {
        // Comes here twice for each throw: first to show the result for a while, then to act on
        // it.
        if (isThrown)
        {
            (isThrown, showsStarter, Pause) = (false, true, StarterShown);
            return;
        }
        showsStarter = false;
        // After 4 and 4 the dice are taken away, which lets ThrowForStart accept another throw.
        // After 5 and 3 seat 0 begins.
        if (startingDice[0] == startingDice[1])
        {
            startingDice = [];
            return;
        }
        State = TableState.Playing;
        BeginTurn(startingDice[0] > startingDice[1] ? 0 : 1);
    }

    void BeginTurn(int seat)
    {
        (turn, mayRoll, passed) = (seat, true, Nobody);
        dice.Clear();
    }

    Outcome Roll(int seat)
    {
        if (!mayRoll || seat != turn)
            return Outcome.Ignored;
        dice.AddRange(TawlaRules.Values(Throw(), Throw()).Select(value => (value, false)));
        (mayRoll, isThrown, Pause) = (false, true, ThrowShown);
        return Outcome.Done;
    }

    void ShowMoves()
    {
        // Has to be reset here, or the next Continue would come back instead of passing the turn
        // on. Without a legal move the pause leads to that Continue; otherwise Pause stays null
        // and Move is awaited.
        isThrown = false;
        moves = rules.Moves(position, turn, DiceLeft);
        if (moves.Count == 0)
            (passed, Pause) = (turn, PassShown);
    }

    Outcome Move(int seat, JObject action)
    {
        if (State != TableState.Playing || seat != turn || Pause is not null)
            return Outcome.Refused;
        // Compared as text, since a place is a number for a cell but a name such as killed_pawns_0
        // for taken pawns.
        var move = moves.FirstOrDefault(move =>
            NameOf(move.From).ToString() == action["cell_index"]?.ToString() && move.To == (int?)action["destination"]
        );
        if (move is null)
            return Outcome.Refused;

        // Counted before the move, to see afterwards whether the other seat has lost a pawn.
        var hadTaken = position[TawlaPosition.Cells + 1 - seat].Count;
        // Whoever comes in again steps over the edge of the board.
        var path = new JArray(move.From >= TawlaPosition.Cells ? TawlaPosition.CellAt(1 - seat, TawlaPosition.Box) : move.From);
        // Reads the top pawn before Play changes the position. The path is held by reference, so
        // the steps added below turn up in lastMove too.
        lastMove = new() { ["pawn_id"] = position[move.From][^1], ["path"] = path };
        var end = TawlaEnd.None;
        foreach (var step in move.Steps)
        {
            // A step that ends the game leaves the rest of the move unplayed and its dice unused.
            if (end != TawlaEnd.None)
                break;
            position = rules.Play(position, seat, step);
            // Finds the first unused die of this value, so with 3 and 3 the first step marks one
            // and the second step the other.
            dice[dice.IndexOf((step.Die, false))] = (step.Die, true);
            path.Add(step.To);
            end = rules.EndFor(position, seat);
        }
        // The rules are asked again, as the new position and fewer dice change what is legal.
        // While something is left, the same seat goes on without a pause.
        moves = end == TawlaEnd.None ? rules.Moves(position, seat, DiceLeft) : [];
        if (moves.Count > 0)
            return Outcome.Done;

        // Two steps that take a pawn last 2 * 0.45 + 0.5 = 1.4 seconds. If dice are left that
        // cannot be used, the word over the seat adds 2 more.
        Pause = move.Steps.Count * StepShown + (position[TawlaPosition.Cells + 1 - seat].Count > hadTaken ? TakingShown : TimeSpan.Zero);
        if (end != TawlaEnd.None)
            (winner, reason) = (seat, ReasonOf(end));
        else if (DiceLeft.Count > 0)
            (passed, Pause) = (seat, Pause + PassShown);
        return Outcome.Done;
    }

    static string ReasonOf(TawlaEnd end) =>
        end switch
        {
            TawlaEnd.FirstQuarterFilled => "player_filled_first_quarter",
            TawlaEnd.Imprisoned => "player_imprisoned_at_the_first_cell",
            _ => "player_ended_the_game",
        };

    /// <summary>Taken pawns have a name in place of a cell.</summary>
    static JToken NameOf(int place) => place < TawlaPosition.Cells ? place : $"{Graveyard}{place - TawlaPosition.Cells}";

    JArray Pawns(int place) => new(position[place]);

    /// <summary>Once a seat may bring pawns home.</summary>
    bool ShowsBox(int seat) => Setup.Quick || Enumerable.Range(0, TawlaPosition.LastQuarter).All(way => position.CountAt(seat, way) == 0);

    /// <summary>
    /// The upper bound is exclusive, so this gives 1 to 6.
    /// </summary>
    int Throw() => Random.Next(1, 7);
}
