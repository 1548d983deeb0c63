/*
 * Works out a computer player's answer as JSON in the form that Act reads. Ponder picks the case
 * from the game as it stands and returns a function that does the searching when called, while
 * Choose calls it at once. An open draw question goes before an ordinary move.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Boards;
using Quorzel.Rules.Chess;

namespace Quorzel.LocalServer.Tables.Chess;

sealed partial class ChessGame
{
    /// <summary>Who stands no better than this takes a draw, in hundredths of a pawn.</summary>
    const int ContentWithDraw = -60;

    public override JObject Choose(int seat) => Ponder(seat)();

    public override Func<JObject> Ponder(int seat)
    {
        if (promoting is { } pawn)
            return () => Say("set_pawn", "pawn", $"{Piece.LetterOf(Best(pawn))}");
        var (position, isAsked, think) = (
            match.Position,
            Asked == seat,
            new Lookahead<ChessJudge, Position, Move>(new(taste), match.Seen, Setup.Foresight)
        );
        return () =>
        {
            var (move, value) = think.Choose(position);
            if (!isAsked)
                return Say("move_pawn", "step", new JArray(Places.Write(move.From), Places.Write(move.To)));
            // The value counts for the side to move, so it is negated for the other. At 80 for
            // White to move, Black reads -80 and accepts.
            return Say("request_draw", (position.Turn == (Side)seat ? value : -value) <= ContentWithDraw ? "accept" : "reject", true);
        };
    }

    /// <summary>A queen, unless that would be a draw.</summary>
    PieceKind Best(Move pawn)
    {
        var after = match.Position.After(pawn with { Promotion = PieceKind.Queen });
        return after.IsCheck || after.LegalMoves().Count > 0 ? PieceKind.Queen : PieceKind.Rook;
    }

    static JObject Say(string action, string name, JToken value) => new() { ["action"] = action, [name] = value };
}
