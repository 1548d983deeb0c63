/*
 * Supplies the chess knowledge for Lookahead: moves, the order to try them in, when a line is
 * drawn or lost, and a score for a position. Scores are in hundredths of a pawn, seen from the
 * side to move. Judge adds up material, a blend of the early and late square tables, a bonus for
 * hunting a bare king and a small nudge from taste. Both tables are laid out for White, and
 * PlaceOf mirrors squares for Black.
 */
using Quorzel.LocalServer.Tables.Boards;
using Quorzel.Rules.Boards;
using Quorzel.Rules.Chess;

namespace Quorzel.LocalServer.Tables.Chess;

/// <summary>What an opponent thinks of a position: which pieces are there, and how well they stand.</summary>
/// <param name="taste">Decides between moves that are about as good, so that games differ.</param>
readonly struct ChessJudge(ulong taste) : IBoardGame<Position, Move>
{
    const int Pawns = 100,
        PiecesAtFirst = 6000,
        Winning = 400;

    /// <summary>
    /// Indexed by the number of the PieceKind. The king counts 0, so a side with only a king has a
    /// worth of 0, which Drive relies on.
    /// </summary>
    static readonly int[] worth = [0, Pawns, 320, 330, 500, 900, 0];

    /// <summary>By kind and square, from the own side: while many pieces are there, and at the end.</summary>
    static readonly int[] early = Places(PlaceEarly),
        late = Places(PlaceLate);

    public ulong KeyOf(in Position position) => position.Key;

    public int TurnOf(in Position position) => (int)position.Turn;

    public int FindMoves(in Position position, Span<Move> moves, bool onlySharp) => position.FindMoves(moves, onlySharp);

    /// <summary>
    /// A move may leave the mover's own king open to capture; that shows only once it is made, and
    /// such a move is turned down here.
    /// </summary>
    public bool TryMove(in Position position, Move move, out Position after)
    {
        after = position.After(move);
        return !after.CanTakeKing;
    }

    /// <summary>Takes much with little first.</summary>
    public int PromiseOf(in Position position, Move move)
    {
        var (piece, taken) = (position[move.From], position[move.To]);
        // The factor 16 lets the victim outweigh the attacker: a pawn taking a queen gets 14399, a
        // queen taking a pawn 1595. The 1000 taken off quiet moves keeps them below every move
        // with a gain.
        var gain = worth[(int)taken.Kind] * 16 + worth[(int)move.Promotion];
        return gain > 0 ? gain - (int)piece.Kind : early[PlaceOf(piece, move.To)] - early[PlaceOf(piece, move.From)] - 1000;
    }

    public bool IsTense(in Position position) => position.IsCheck;

    public bool IsDrawn(in Position position) => position.QuietMoves >= 100;

    /// <summary>
    /// Without moves, a side in check is mated; otherwise it is stalemate and not a loss.
    /// </summary>
    public bool IsLostWithoutMoves(in Position position) => position.IsCheck;

    public int Judge(in Position position)
    {
        Span<int> worths = [0, 0],
            earlies = [0, 0],
            lates = [0, 0];
        var pieces = 0;
        for (byte square = 0; square < Square.Count; square++)
        {
            var piece = position[new(square)];
            if (piece.IsNone)
                continue;
            var (side, place) = ((int)piece.Side, PlaceOf(piece, new(square)));
            worths[side] += worth[(int)piece.Kind];
            earlies[side] += early[place];
            lates[side] += late[place];
            // Both sides' pieces count, without pawns, as a measure of how far the game has come.
            if (piece.Kind != PieceKind.Pawn)
                pieces += worth[(int)piece.Kind];
        }
        var (mine, other) = ((int)position.Turn, (int)position.Other);
        // The full set is worth 6400, so the early table rules alone until more than 400 has gone.
        // The cap also keeps the late share from turning negative.
        pieces = Math.Min(pieces, PiecesAtFirst);
        // At 3000 both tables weigh half: leads of 40 early and 20 late give 30.
        var places = ((earlies[mine] - earlies[other]) * pieces + (lates[mine] - lates[other]) * (PiecesAtFirst - pieces)) / PiecesAtFirst;
        // The shifted product is 0 to 15, so taste adds -8 to 7. It depends only on key and taste,
        // so a position gets the same nudge each time it is judged.
        return worths[mine]
            - worths[other]
            + places
            + Drive(position, worths, mine)
            - Drive(position, worths, other)
            + (int)((position.Key ^ taste) * 0x9E3779B97F4A7C15 >> 60)
            - 8;
    }

    /// <summary>Who has only a king left is driven into a corner, by the other king too.</summary>
    static int Drive(in Position position, ReadOnlySpan<int> worths, int side)
    {
        if (worths[1 - side] > 0 || worths[side] < Winning)
            return 0;
        var (hunter, hunted) = (position.KingOf((Side)side), position.KingOf((Side)(1 - side)));
        var distance = Math.Abs(hunter.Row - hunted.Row) + Math.Abs(hunter.Column - hunted.Column);
        // A king in the corner gives 8 * 14 = 112, one in the centre 16. The nearer the hunting
        // king the more is added: at distance 2 it is 6 * 12 = 72.
        return 8 * (Math.Abs(2 * hunted.Row - 7) + Math.Abs(2 * hunted.Column - 7)) + 6 * (14 - distance);
    }

    /// <summary>
    /// Each kind has 64 entries. The exclusive or with 56 flips the row and keeps the column:
    /// Black's square 12 is read as 52.
    /// </summary>
    static int PlaceOf(Piece piece, Square square) =>
        (int)piece.Kind * Square.Count + (piece.Side == Side.White ? square.Index : square.Index ^ (Square.Count - Square.Side));

    /// <summary>
    /// The order must match PlaceOf: by kind number, then by square. Square 52 is in row 6 of the
    /// board, which is row 1 from White's side.
    /// </summary>
    static int[] Places(Func<PieceKind, int, int, int> place) =>
        [
            .. from kind in Enum.GetValues<PieceKind>()
            from square in Enumerable.Range(0, Square.Count)
            select place(kind, Square.Side - 1 - square / Square.Side, square % Square.Side),
        ];

    /// <param name="row">Counted from the own side.</param>
    static int PlaceEarly(PieceKind kind, int row, int column) =>
        kind switch
        {
            PieceKind.Pawn => row * 3 + (column is 3 or 4 ? 12 * Math.Min(row - 1, 3) : 0),
            PieceKind.Knight => 14 * CentreOf(row, column) - 30,
            PieceKind.Bishop => 6 * CentreOf(row, column) - (row == 0 ? 12 : 0),
            PieceKind.Rook => row == 6 ? 20
            : column is 3 or 4 ? 5
            : 0,
            PieceKind.Queen => row == 0 ? 0 : 2 * CentreOf(row, column) - 4,
            PieceKind.King => row > 0 ? -25 * row
            : column is 2 or 6 ? 35
            : column is 0 or 1 or 7 ? 20
            : 0,
            _ => 0,
        };

    /// <summary>
    /// Pawns gain ever more as they advance, 36 on row 3 and 144 on row 6, and the king is drawn to
    /// the centre that PlaceEarly keeps it from.
    /// </summary>
    static int PlaceLate(PieceKind kind, int row, int column) =>
        kind switch
        {
            PieceKind.Pawn => 4 * row * row,
            PieceKind.King => 14 * CentreOf(row, column),
            PieceKind.Rook => 0,
            _ => 5 * CentreOf(row, column),
        };

    /// <summary>From 0 at the edge to 3 in the middle.</summary>
    static int CentreOf(int row, int column) => (7 - Math.Max(Math.Abs(2 * row - 7), Math.Abs(2 * column - 7))) / 2;
}
