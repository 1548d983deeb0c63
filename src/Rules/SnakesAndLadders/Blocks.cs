namespace Quorzel.Rules.SnakesAndLadders;

/// <summary>
/// Where the numbered blocks lie: in rows that run to the right and to the left in turn. Two rows of a finer grid are
/// free between them. Block 0 is the place where all start.
/// </summary>
public static class Blocks
{
    public const int Usual = 100,
        Quick = 50,
        InRow = 8,
        LastColumn = 8,
        GridRows = 3;

    public static int RowOf(int block) => block / InRow;

    public static int GridRowOf(int block) => GridRows * RowOf(block);

    public static int ColumnOf(int block) =>
        block < InRow ? block + 1
        : RowOf(block) % 2 == 0 ? block % InRow + 1
        : InRow - 1 - block % InRow;

    /// <summary>From here the way leads up to the next row.</summary>
    public static bool IsEdge(int block) => ColumnOf(block) is 0 or LastColumn;

    /// <summary>The block in that place, or 0.</summary>
    public static int At(int row, int column)
    {
        var block = row == 0 ? column - 1 : InRow * row + (row % 2 == 0 ? column - 1 : InRow - 1 - column);
        return block > 0 && RowOf(block) == row && ColumnOf(block) == column ? block : 0;
    }
}
