namespace Quorzel.Rules.Boards;

/// <summary>A square of a board of eight by eight, counted row by row from the far left as seat 0 sees it.</summary>
public readonly record struct Square(byte Index)
{
    /// <summary>Squares in a row, and rows.</summary>
    public const int Side = 8;

    public const int Count = Side * Side;

    public Square(int row, int column)
        : this((byte)(row * Side + column)) { }

    public int Row => Index / Side;

    public int Column => Index % Side;

    public static bool Exists(int row, int column) => row is >= 0 and < Side && column is >= 0 and < Side;
}
