/*
 * Describes the game to clients and keeps the piece numbers that the rules know nothing of. Lift
 * must run before match.Play, as it reads the position before the move. Until a promotion is
 * settled the position lags behind what clients see, so Describe draws the pawn as arrived, and
 * moves and check are left empty.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Boards;
using Quorzel.Rules.Boards;
using Quorzel.Rules.Chess;

namespace Quorzel.LocalServer.Tables.Chess;

sealed partial class ChessGame
{
    /// <summary>The number by which clients know each piece for the whole game, by where it stands now: black ones from 0, white ones from 16.</summary>
    readonly int[] ids = [.. Enumerable.Range(0, Square.Count).Select(square => square < 16 ? square : square - 32)];

    /// <summary>
    /// Indexed by the side that lost the pieces.
    /// </summary>
    readonly List<JArray>[] taken =
    [
        [],
        [],
    ];
    Move? lastMove;

    public override void Describe(JObject state, Viewer viewer)
    {
        var isPlaying = State == TableState.Playing;
        // Nobody is to move before the game starts.
        state["hs"] = State == TableState.Dealing ? new JObject() : new JObject { ["player_turn"] = Turn };
        state["board"] = new JArray(
            Enumerable
                .Range(0, Square.Side)
                .Select(row => new JArray(Enumerable.Range(0, Square.Side).Select(column => Describe(new Square(row, column)))))
        );
        state["legal_moves"] = isPlaying && promoting is null ? DescribeMoves() : [];
        state["last_move"] = lastMove is { } last ? new JArray(Places.Write(last.From), Places.Write(last.To)) : null;
        state["check"] = DescribeCheck();
        state["dead_pawns"] = new JArray(taken.Select(pieces => new JArray(pieces)));
        state["promotion"] = promoting is not null;
        state["chess_player_time"] = Setup.Options["chess_player_time"];
        // The ring around a player shows the clock.
        (state["state_tm_factor"], state["state_tm_constant"]) = (0, Setup.Options["chess_player_time"]);
        state["request_draw"] = offeredBy;
        state["draw_requests"] = new JArray(offersLeft);
        state["draw_request_available"] = isPlaying && offeredBy == Nobody;
        state["game_end_reason"] = reason;
        // No winners are given while the game runs, and an empty list once it is drawn.
        state["final_result"] = FinalResult(
            [.. Enumerable.Range(0, Seats).Select(seat => winner == seat ? 1 : 0)],
            State != TableState.Over ? null
                : winner is { } first ? [first]
                : []
        );
    }

    /// <summary>Moves the numbers along, and notes what is taken.</summary>
    void Lift(Move move)
    {
        // Turn is still the mover here, so 1 - Turn owns the victim. It must be described before
        // its number is overwritten below.
        if (match.Position.TakenBy(move) is { } victim)
            taken[1 - Turn].Add(Describe(victim));
        // In castling the rook's number has to travel as well as the king's.
        if (match.Position.RookIn(move) is { } rook)
            ids[rook.To.Index] = ids[rook.From.Index];
        // The old square keeps its number, which does no harm: Describe reads numbers only where a
        // piece stands.
        ids[move.To.Index] = ids[move.From.Index];
        lastMove = move;
    }

    /// <summary>As it is on the board already, even if a pawn there is still to become something.</summary>
    JArray Describe(Square square)
    {
        // The match has not played a promoting move yet, so the pawn is read from its old square
        // but shown on the new one.
        var piece =
            promoting is not { } pawn ? match.Position[square]
            : square == pawn.To ? match.Position[pawn.From]
            : square == pawn.From ? default
            : match.Position[square];
        return piece.IsNone ? [] : new((int)piece.Side, $"{Piece.LetterOf(piece.Kind)}", ids[square.Index]);
    }

    /// <summary>
    /// A pawn about to promote has a legal move for each piece it may become, all to one square;
    /// Distinct lists that square once.
    /// </summary>
    JArray DescribeMoves() =>
        new(
            match
                .LegalMoves.GroupBy(move => move.From)
                .Select(moves => new JArray(
                    Places.Write(moves.Key),
                    new JArray(moves.Select(move => move.To).Distinct().Select(Places.Write))
                ))
        );

    JArray DescribeCheck()
    {
        var king = match.Position.KingOf(match.Position.Turn);
        return promoting is null && match.Position.AttackerOf(king, match.Position.Other) is { } checker
            ? new(Places.Write(checker), Places.Write(king))
            : [];
    }
}
