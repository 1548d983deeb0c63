/*
 * Packs a chess piece into one byte, the kind in the low three bits and the side in the next, so
 * that a zeroed byte is an empty square.
 */
namespace Quorzel.Rules.Chess;

public enum PieceKind : byte
{
    None,
    Pawn,
    Knight,
    Bishop,
    Rook,
    Queen,
    King,
}

/// <summary>Also the seats of the players.</summary>
public enum Side : byte
{
    White,
    Black,
}

/// <summary>A piece, or nothing.</summary>
public readonly record struct Piece(byte Code)
{
    /// <summary>
    /// Indexed by the value of PieceKind, so both must keep the same order: 'n' is at 2, as Knight
    /// is.
    /// </summary>
    const string Letters = " pnbrqk";

    public Piece(PieceKind kind, Side side)
        : this((byte)((int)kind | (int)side << 3)) { }

    public PieceKind Kind => (PieceKind)(Code & 7);

    public Side Side => (Side)(Code >> 3);

    public bool IsNone => Code == 0;

    public bool Is(PieceKind kind, Side side) => Code == ((int)kind | (int)side << 3);

    /// <summary>As players write it, in small letters.</summary>
    public static char LetterOf(PieceKind kind) => Letters[(int)kind];

    public static PieceKind KindOf(char letter) => (PieceKind)Letters.IndexOf(char.ToLowerInvariant(letter));
}
