namespace Quorzel;

/// <summary>What lies over what on a chess board. Pieces of a nearer row stand before those behind it.</summary>
static class ChessOrder
{
    public const int Board = 90,
        LastMove = 92,
        Check = 94,
        Selection = 96,
        Captures = 98,
        Pieces = 100,
        Dots = 110;
}
