/*
 * Finds the moves of the side to move and tells which squares are attacked, without changing the
 * position. FindMoves hands each piece to a helper for its kind, which writes into the caller's
 * span through a MoveList. These moves may leave the own king in check, so LegalMoves plays each
 * with After and asks the new position whether the king can be taken. AttackerOf answers that, and
 * serves IsCheck and Castle too.
 */
using Quorzel.Rules.Boards;

namespace Quorzel.Rules.Chess;

public partial struct Position
{
    /// <summary>No position has more moves.</summary>
    public const int MostMoves = 256;

    static readonly PieceKind[] promotions = [PieceKind.Queen, PieceKind.Knight, PieceKind.Rook, PieceKind.Bishop];

    /// <summary>
    /// Where a knight can go from each square, worked out once. A leap leads back the same way, so
    /// AttackerOf uses the table in reverse.
    /// </summary>
    static readonly Square[][] leaps = [.. Enumerable.Range(0, Square.Count).Select(square => LeapsFrom(new((byte)square)).ToArray())];

    /// <summary>All moves that the rules allow.</summary>
    public readonly List<Move> LegalMoves()
    {
        Span<Move> moves = stackalloc Move[MostMoves];
        var legal = new List<Move>();
        foreach (var move in moves[..FindMoves(moves)])
        {
            // After passes the turn on: in the new position Turn is the opponent and Other the
            // side that moved, whose king must not be attacked.
            if (!After(move).CanTakeKing)
                legal.Add(move);
        }
        return legal;
    }

    /// <summary>The last move has left its own king in check, which is not allowed.</summary>
    public readonly bool CanTakeKing => IsAttacked(KingOf(Other), Turn);

    /// <summary>Finds moves fast: those that leave the own king in check are among them.</summary>
    /// <param name="onlySharp">Only those that take a piece or make a queen.</param>
    /// <returns>How many there are.</returns>
    public readonly int FindMoves(Span<Move> moves, bool onlySharp = false)
    {
        var found = new MoveList(moves, onlySharp);
        for (var index = 0; index < Square.Count; index++)
        {
            var piece = pieces[index];
            // An empty square has code 0 and so reads as White's, which is why it must be ruled
            // out by itself.
            if (piece.IsNone || piece.Side != Turn)
                continue;
            var from = new Square((byte)index);
            switch (piece.Kind)
            {
                case PieceKind.Pawn:
                    MovePawn(from, ref found);
                    break;
                case PieceKind.Knight:
                    foreach (var to in leaps[index])
                        MoveTo(to, from, ref found);
                    break;
                case PieceKind.King:
                    Slide(from, 0, Lines.All, reach: 1, ref found);
                    if (!onlySharp)
                        Castle(from, ref found);
                    break;
                default:
                    // The diagonals begin at Lines.Straight: a bishop starts there, a rook ends
                    // there, and a queen goes through both ranges.
                    Slide(
                        from,
                        piece.Kind == PieceKind.Bishop ? Lines.Straight : 0,
                        piece.Kind == PieceKind.Rook ? Lines.Straight : Lines.All,
                        Square.Side,
                        ref found
                    );
                    break;
            }
        }
        return found.Count;
    }

    public readonly bool IsAttacked(Square square, Side by) => AttackerOf(square, by) is not null;

    /// <summary>A square from which a side could take there.</summary>
    public readonly Square? AttackerOf(Square square, Side by)
    {
        foreach (var from in leaps[square.Index])
        {
            if (this[from].Is(PieceKind.Knight, by))
                return from;
        }
        for (var direction = 0; direction < Lines.All; direction++)
        {
            var distance = 0;
            foreach (var from in Lines.From(square, direction))
            {
                distance++;
                var piece = this[from];
                if (piece.IsNone)
                    continue;
                if (piece.Side == by && Attacks(piece, direction, distance))
                    return from;
                // The first piece on a line hides whatever stands behind it, whether it attacks or
                // not.
                break;
            }
        }
        return null;
    }

    /// <param name="direction">From the square attacked to the piece.</param>
    static bool Attacks(Piece piece, int direction, int distance)
    {
        var isStraight = direction < Lines.Straight;
        return piece.Kind switch
        {
            PieceKind.Queen => true,
            PieceKind.Rook => isStraight,
            PieceKind.Bishop => !isStraight,
            PieceKind.King => distance == 1,
            // The first two diagonals lead up the board, from where black pawns come.
            PieceKind.Pawn => distance == 1 && !isStraight && direction < Lines.Straight + 2 == (piece.Side == Side.Black),
            _ => false,
        };
    }

    readonly void Slide(Square from, int firstDirection, int endDirection, int reach, ref MoveList found)
    {
        for (var direction = firstDirection; direction < endDirection; direction++)
        {
            var left = reach;
            foreach (var to in Lines.From(from, direction))
            {
                // The reach is tested first because MoveTo already adds the move. With a reach of
                // 1, left is 0 at the second square.
                if (left-- == 0 || !MoveTo(to, from, ref found))
                    break;
            }
        }
    }

    /// <returns>Whether the square is empty, so that the way leads on.</returns>
    readonly bool MoveTo(Square to, Square from, ref MoveList found)
    {
        var there = this[to];
        if (there.IsNone)
            found.Add(new(from, to), isSharp: false);
        else if (there.Side != Turn)
            found.Add(new(from, to), isSharp: true);
        return there.IsNone;
    }

    readonly void MovePawn(Square from, ref MoveList found)
    {
        // Row 0 is Black's back row, so white pawns start in row 6 and black ones in row 1.
        var (ahead, reach) = Turn == Side.White ? (Lines.Up, from.Row == 6 ? 2 : 1) : (Lines.Down, from.Row == 1 ? 2 : 1);
        foreach (var to in Lines.From(from, ahead))
        {
            if (reach-- == 0 || !this[to].IsNone)
                break;
            AdvanceTo(to, from, isSharp: false, ref found);
        }
        var firstDiagonal = Turn == Side.White ? Lines.Straight : Lines.Straight + 2;
        for (var direction = firstDiagonal; direction < firstDiagonal + 2; direction++)
        {
            // At the edge of the board the line is empty and the pattern fails. The square leapt
            // over holds no piece, so it needs its own test; TakenBy then finds the pawn beside
            // it.
            if (Lines.From(from, direction) is [var to, ..] && (to == leapt || (!this[to].IsNone && this[to].Side != Turn)))
                AdvanceTo(to, from, isSharp: true, ref found);
        }
    }

    static void AdvanceTo(Square to, Square from, bool isSharp, ref MoveList found)
    {
        if (to.Row is not (0 or Square.Side - 1))
        {
            found.Add(new(from, to), isSharp);
            return;
        }
        // Only the queen counts as sharp here, even when the pawn takes, so a search for sharp
        // moves gets one move instead of four.
        foreach (var promotion in promotions)
            found.Add(new(from, to, promotion), isSharp: promotion == PieceKind.Queen);
    }

    /// <summary>The king may neither leave nor cross a square that is attacked. Where he arrives is tested with all moves.</summary>
    readonly void Castle(Square king, ref MoveList found)
    {
        // Play clears a right when anything leaves or reaches the king's or the rook's place, so
        // the rook itself is not looked for here.
        var rights = castling & RightsAt(king);
        if (rights == 0 || IsCheck)
            return;
        for (var side = Lines.Left; side <= Lines.Right; side++)
        {
            // The way runs from the king to the corner. From 60 to the left it is 59, 58, 57, 56:
            // the first three must be empty, 59 must not be attacked, and the king lands on 58.
            var way = Lines.From(king, side);
            if ((rights & RightsAt(way[^1])) != 0 && IsFree(way.AsSpan()[..^1]) && !IsAttacked(way[0], Other))
                found.Add(new(king, way[1]), isSharp: false);
        }
    }

    readonly bool IsFree(ReadOnlySpan<Square> squares)
    {
        foreach (var square in squares)
        {
            if (!this[square].IsNone)
                return false;
        }
        return true;
    }

    /// <summary>
    /// Of the offsets from -2 to 2, only 1 by 2 and 2 by 1 give a product of 2 or -2.
    /// </summary>
    static IEnumerable<Square> LeapsFrom(Square start) =>
        from row in Enumerable.Range(-2, 5)
        from column in Enumerable.Range(-2, 5)
        where Math.Abs(row * column) == 2 && Square.Exists(start.Row + row, start.Column + column)
        select new Square(start.Row + row, start.Column + column);

    /// <summary>
    /// Has to be passed by reference: a copy would count for itself, and later moves would
    /// overwrite earlier ones.
    /// </summary>
    ref struct MoveList(Span<Move> moves, bool onlySharp)
    {
        readonly Span<Move> moves = moves;

        public int Count { get; private set; }

        public void Add(Move move, bool isSharp)
        {
            if (isSharp || !onlySharp)
                moves[Count++] = move;
        }
    }
}
