namespace Quorzel.Rules.Boards;

/// <summary>The squares that lie in a line from another one.</summary>
public static class Lines
{
    public const int Up = 0,
        Down = 1,
        Left = 2,
        Right = 3;

    /// <summary>The directions from 0 to 3 are straight, those from 4 to 7 diagonal.</summary>
    public const int Straight = 4,
        All = 8;

    static readonly (int Row, int Column)[] directions = [(-1, 0), (1, 0), (0, -1), (0, 1), (-1, -1), (-1, 1), (1, -1), (1, 1)];

    static readonly Square[][] lines =
    [
        .. from square in Enumerable.Range(0, Square.Count)
        from direction in directions
        select Walk(new((byte)square), direction).ToArray(),
    ];

    /// <summary>From the next square to the edge of the board.</summary>
    public static Square[] From(Square square, int direction) => lines[square.Index * All + direction];

    /// <summary>The direction of a straight line from one square to another.</summary>
    public static int Towards(Square from, Square to) =>
        from.Column == to.Column
            ? to.Row < from.Row
                ? Up
                : Down
            : to.Column < from.Column
                ? Left
                : Right;

    static IEnumerable<Square> Walk(Square from, (int Row, int Column) step)
    {
        for (
            var (row, column) = (from.Row + step.Row, from.Column + step.Column);
            Square.Exists(row, column);
            (row, column) = (row + step.Row, column + step.Column)
        )
            yield return new(row, column);
    }
}
