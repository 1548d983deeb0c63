using System.Runtime.CompilerServices;
using Quorzel.Rules.Boards;

namespace Quorzel.Rules.Chess;

/// <summary>What stands where, who is to move, and what may still be done. A move makes a new one.</summary>
public partial struct Position
{
    [InlineArray(Square.Count)]
    struct Pieces
    {
        Piece first;
    }

    const int FactsOfCastling = 1024,
        FactsOfPassing = 1040,
        FactOfBlack = 1104;

    Pieces pieces;
    Square whiteKing,
        blackKing;
    ulong placement;

    /// <summary>A bit for each rook with which its king may still castle.</summary>
    byte castling;

    /// <summary>The square that a pawn has just leapt over, if one of the other side could take it there.</summary>
    Square? leapt;

    public Side Turn { get; private set; }

    /// <summary>Half-moves since a piece was taken or a pawn moved.</summary>
    public int QuietMoves { get; private set; }

    public readonly Piece this[Square square] => pieces[square.Index];

    /// <summary>The same for positions in which the same moves are allowed. A pinned pawn can't take in passing, which is too slow to find out while looking ahead.</summary>
    public readonly ulong KeyOfRepetition
    {
        get
        {
            var position = this;
            return leapt is not { } square || LegalMoves().Exists(move => move.To == square && position[move.From].Kind == PieceKind.Pawn)
                ? Key
                : Key ^ PositionKeys.Of(FactsOfPassing + square.Index);
        }
    }

    /// <summary>The same for positions in which the same moves are possible.</summary>
    public readonly ulong Key =>
        placement
        ^ PositionKeys.Of(FactsOfCastling + castling)
        ^ (leapt is { } square ? PositionKeys.Of(FactsOfPassing + square.Index) : 0)
        ^ (Turn == Side.Black ? PositionKeys.Of(FactOfBlack) : 0);

    public readonly Side Other => Turn ^ Side.Black;

    public readonly bool IsCheck => IsAttacked(KingOf(Turn), Other);

    public readonly Square KingOf(Side side) => side == Side.White ? whiteKing : blackKing;

    public readonly Position After(Move move)
    {
        var next = this;
        next.Play(move);
        return next;
    }

    /// <summary>Where the piece stands that a move takes: beside the target, if a pawn is taken in passing.</summary>
    public readonly Square? TakenBy(Move move) =>
        !this[move.To].IsNone ? move.To
        : move.To == leapt && this[move.From].Kind == PieceKind.Pawn ? new Square(move.From.Row, move.To.Column)
        : null;

    /// <summary>The way of the rook when the king castles.</summary>
    public readonly (Square From, Square To)? RookIn(Move move)
    {
        var way = move.To.Column - move.From.Column;
        if (this[move.From].Kind != PieceKind.King || way is not (2 or -2))
            return null;
        return (new(move.From.Row, way > 0 ? Square.Side - 1 : 0), new(move.From.Row, move.From.Column + way / 2));
    }

    void Play(Move move)
    {
        var (piece, taken, rook) = (this[move.From], TakenBy(move), RookIn(move));
        QuietMoves = taken is null && piece.Kind != PieceKind.Pawn ? QuietMoves + 1 : 0;
        if (taken is { } victim)
            Put(victim, default);
        Put(move.From, default);
        Put(move.To, move.Promotion == PieceKind.None ? piece : new(move.Promotion, Turn));
        if (rook is { } castled)
        {
            Put(castled.To, this[castled.From]);
            Put(castled.From, default);
        }
        castling &= (byte)~(RightsAt(move.From) | RightsAt(move.To));
        leapt = LeaptBy(piece, move);
        Turn = Other;
    }

    void Put(Square square, Piece piece)
    {
        placement ^= KeyOf(this[square], square) ^ KeyOf(piece, square);
        pieces[square.Index] = piece;
        if (piece.Kind != PieceKind.King)
            return;
        if (piece.Side == Side.White)
            whiteKing = square;
        else
            blackKing = square;
    }

    readonly Square? LeaptBy(Piece piece, Move move)
    {
        if (piece.Kind != PieceKind.Pawn || Math.Abs(move.To.Row - move.From.Row) != 2)
            return null;
        for (var side = Lines.Left; side <= Lines.Right; side++)
        {
            if (Lines.From(move.To, side) is [var beside, ..] && this[beside].Is(PieceKind.Pawn, Other))
                return new((move.From.Row + move.To.Row) / 2, move.To.Column);
        }
        return null;
    }

    static ulong KeyOf(Piece piece, Square square) => piece.IsNone ? 0 : PositionKeys.Of(piece.Code * Square.Count + square.Index);

    /// <summary>What is lost when a piece leaves its corner, or the king his place, or is taken there.</summary>
    static int RightsAt(Square square) =>
        square.Index switch
        {
            WhiteKingStart => 1 | 2,
            WhiteKingStart + 3 => 1,
            WhiteKingStart - 4 => 2,
            BlackKingStart => 4 | 8,
            BlackKingStart + 3 => 4,
            BlackKingStart - 4 => 8,
            _ => 0,
        };

    const int WhiteKingStart = 60,
        BlackKingStart = 4;
}
