/*
 * Runs a game from Deal to End. Act sorts what clients send into moves, promotions and draw
 * offers; time, resigning and agreed scores come in through methods of their own, and all of them
 * finish in End. A move is checked by Move, noted by Lift and handed to match by Play. A promotion
 * waits in promoting between those last two steps, and the same player stays on turn until Promote
 * completes it.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Boards;
using Quorzel.Rules.Chess;

namespace Quorzel.LocalServer.Tables.Chess;

/// <summary>Chess with a clock for each player. Seat 0 has the white pieces.</summary>
sealed partial class ChessGame : TableGame
{
    const int Nobody = -1,
        DrawOffers = 3;

    readonly int[] offersLeft = [DrawOffers, DrawOffers];
    readonly TimeSpan[] clocks;
    /// <summary>
    /// Drawn once per game and handed to ChessJudge, so that its preferences hold from one move to
    /// the next.
    /// </summary>
    readonly ulong taste;

    Match match = new(Position.Start);

    /// <summary>A pawn has arrived here, and its player is still to say what it becomes.</summary>
    Move? promoting;
    int offeredBy = Nobody;
    string reason = "";
    int? winner;

    ChessGame(GameSetup setup)
        : base(setup)
    {
        var seconds = setup.Number("chess_player_time", 600, 60, 3600);
        clocks = [TimeSpan.FromSeconds(seconds), TimeSpan.FromSeconds(seconds)];
        taste = (ulong)setup.Random.NextInt64();
    }

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Chess", setup => new ChessGame(setup), isOneRound: true);

    public override int Seats => 2;

    public override IReadOnlyList<int> ToAct => [Turn];

    /// <summary>
    /// The seat that owes an answer to a draw offer, whoever is on turn: an offer by 0 asks 1.
    /// </summary>
    public override int Asked => offeredBy == Nobody ? Nobody : 1 - offeredBy;

    public override bool ChangesSeats => true;

    public override bool KnowsResigning => true;

    int Turn => (int)match.Position.Turn;

    public override void Deal() => State = TableState.Playing;

    public override void Continue() { }

    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] switch
        {
            _ when State != TableState.Playing => Outcome.Ignored,
            "move_pawn" => Move(seat, action["step"]),
            "set_pawn" => Promote(seat, (string?)action["pawn"]),
            "request_draw" => Offer(seat, action),
            // The clock that counts is here.
            _ => Outcome.Ignored,
        };

    public override bool IsMove(JObject action) => (string?)action["action"] != "request_draw";

    public override TimeSpan? Clock(int seat) => clocks[seat];

    public override void Spend(int seat, TimeSpan time) => clocks[seat] -= time;

    /// <summary>Nobody wins on time with a king alone.</summary>
    public override void RunOut(int seat) => End("time", match.HasMen((Side)(1 - seat)) ? 1 - seat : null);

    public override bool CanResign(int seat) => State == TableState.Playing;

    public override void Resign(int seat) => End("resign", 1 - seat);

    /// <summary>
    /// Only the order of the two scores counts: 3 to 1 makes seat 0 the winner, and equal scores
    /// are a draw.
    /// </summary>
    public override bool EndWith(IReadOnlyList<int> scores)
    {
        if (scores.Count != Seats)
            return false;
        End(
            "agreement",
            scores[0] == scores[1] ? null
                : scores[0] > scores[1] ? 0
                : 1
        );
        return true;
    }

    Outcome Move(int seat, JToken? step)
    {
        if (
            seat != Turn
            || promoting is not null
            || step is not JArray { Count: 2 }
            || Places.Read(step[0]) is not { } from
            || Places.Read(step[1]) is not { } to
        )
            return Outcome.Refused;
        // No match gives the default move, which is refused below. For a promotion several moves
        // match, and whichever comes first only shows that a piece must be chosen; Promote
        // replaces its kind.
        var move = match.LegalMoves.FirstOrDefault(legal => legal.From == from && legal.To == to);
        if (move == default)
            return Outcome.Refused;

        // Has to come before Play, while the position still shows what is taken and whose turn it
        // is.
        Lift(move);
        // Moving instead of answering turns down the other's offer, but a player's own offer stays
        // open after moving.
        if (offeredBy != seat)
            offeredBy = Nobody;
        if (move.Promotion == PieceKind.None)
            Play(move);
        else
            promoting = move;
        return Outcome.Done;
    }

    Outcome Promote(int seat, string? letter)
    {
        if (seat != Turn || promoting is not { } move || letter is not { Length: 1 })
            return Outcome.Refused;
        // The letter comes from the client, so the completed move is looked up among the legal
        // ones before anything changes. A refusal leaves the pawn waiting.
        move = move with { Promotion = Piece.KindOf(letter[0]) };
        if (!match.LegalMoves.Contains(move))
            return Outcome.Refused;
        promoting = null;
        Play(move);
        return Outcome.Done;
    }

    void Play(Move move)
    {
        match.Play(move);
        // After match.Play the turn has passed on, so in checkmate Turn is the loser. If White
        // mates, Turn is 1 and the winner is 0. Other endings have no winner.
        if (match.Ending != Ending.None)
            End(ReasonOf(match.Ending), match.Ending == Ending.Checkmate ? 1 - Turn : null);
    }

    /// <summary>Offers a draw, or answers the other's offer. Whoever offers too agrees.</summary>
    Outcome Offer(int seat, JObject action)
    {
        var (accepts, rejects) = ((bool?)action["accept"] == true, (bool?)action["reject"] == true);
        // Anything but a rejection agrees here, even a message with neither flag set.
        if (offeredBy == 1 - seat)
        {
            if (rejects)
                offeredBy = Nobody;
            else
                End("agreement", null);
            return Outcome.Done;
        }
        // With no offer from the other side there is nothing to answer, and repeating an open
        // offer must not cost another one.
        if (accepts || rejects || offeredBy == seat)
            return Outcome.Ignored;
        if (offersLeft[seat] == 0)
            return Outcome.Refused;
        // Spent when offered, and not given back if the other declines.
        offersLeft[seat]--;
        offeredBy = seat;
        return Outcome.Done;
    }

    /// <summary>
    /// Clears the open offer and the waiting promotion too, so that neither outlives the game.
    /// </summary>
    void End(string why, int? wonBy)
    {
        (State, reason, winner, offeredBy, promoting) = (TableState.Over, why, wonBy, Nobody, null);
    }

    static string ReasonOf(Ending ending) =>
        ending switch
        {
            Ending.Checkmate => "checkmate",
            Ending.Stalemate => "stalemate",
            Ending.Repetition => "repetition",
            Ending.FiftyMoves => "fifty_moves",
            _ => "material",
        };
}
