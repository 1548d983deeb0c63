using System.Numerics;

namespace Quorzel.Interface;

static class ReadingGrid
{
    /// <summary>Cells that fill line after line, from where the language begins to read.</summary>
    public static GridGroup Of(int columns, Vector2 cell, float gap) =>
        new()
        {
            CellSize = cell,
            Spacing = new(gap),
            Limit = GridLimit.Columns,
            LimitCount = columns,
            StartCorner = I18n.IsCurrentLangRTL() ? GridCorner.UpperRight : GridCorner.UpperLeft,
            Alignment = I18n.IsCurrentLangRTL() ? Alignment.UpperRight : Alignment.UpperLeft,
        };
}
