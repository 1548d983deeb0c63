using System.Numerics;

namespace Quorzel.Engine;

public enum GridCorner
{
    UpperLeft,
    UpperRight,
    LowerLeft,
    LowerRight,
}

public enum GridLimit
{
    None,
    Columns,
    Rows,
}

/// <summary>Places children in cells of one size, row after row or column after column.</summary>
public sealed class GridGroup : LayoutGroup
{
    [Copied]
    Vector2 cellSize = new(100),
        spacing;

    [Copied]
    GridCorner startCorner;

    [Copied]
    Axis startAxis;

    [Copied]
    GridLimit limit;

    [Copied]
    int limitCount = 2;

    public Vector2 CellSize
    {
        get => cellSize;
        set => Set(ref cellSize, value);
    }

    public Vector2 Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Where the first child goes.</summary>
    public GridCorner StartCorner
    {
        get => startCorner;
        set => Set(ref startCorner, value);
    }

    /// <summary>Horizontal fills row after row, vertical column after column.</summary>
    public Axis StartAxis
    {
        get => startAxis;
        set => Set(ref startAxis, value);
    }

    /// <summary>Fixes the number of columns or rows to <see cref="LimitCount"/>; otherwise the room decides.</summary>
    public GridLimit Limit
    {
        get => limit;
        set => Set(ref limit, value);
    }

    public int LimitCount
    {
        get => limitCount;
        set => Set(ref limitCount, Math.Max(1, value));
    }

    public override void SetLayout(Axis axis)
    {
        // The size of a cell is known from the start, its place only when both sides of the grid are.
        if (axis == Axis.Horizontal)
        {
            foreach (var item in Items)
                item.Size = CellSize;
            return;
        }
        var (columns, rows) = Fit();
        var across = StartAxis == Axis.Horizontal;
        var perLine = across ? columns : rows;
        var usedAcross = Math.Clamp(across ? columns : Lines(rows), 1, Math.Max(1, Items.Length));
        var usedDown = Math.Clamp(across ? Lines(columns) : rows, 1, Math.Max(1, Items.Length));
        var start = new Vector2(
            StartOf(Length(usedAcross, Axis.Horizontal), Axis.Horizontal),
            StartOf(Length(usedDown, Axis.Vertical), Axis.Vertical)
        );
        for (var i = 0; i < Items.Length; i++)
        {
            var (column, row) = across ? (i % perLine, i / perLine) : (i / perLine, i % perLine);
            if (StartCorner is GridCorner.UpperRight or GridCorner.LowerRight)
                column = usedAcross - 1 - column;
            if (StartCorner is GridCorner.LowerLeft or GridCorner.LowerRight)
                row = usedDown - 1 - row;
            var place = start + new Vector2(column, row) * (CellSize + Spacing);
            Items[i].PlaceAlong(Axis.Horizontal, place.X, CellSize.X);
            Items[i].PlaceAlong(Axis.Vertical, place.Y, CellSize.Y);
        }
    }

    protected override LayoutSize MeasureItems(Axis axis)
    {
        var padding = Padding.Sum(axis);
        if (axis == Axis.Horizontal)
        {
            var (least, wanted) = Limit switch
            {
                GridLimit.Columns => (LimitCount, LimitCount),
                GridLimit.Rows => (Lines(LimitCount), Lines(LimitCount)),
                _ => (1, (int)MathF.Ceiling(MathF.Sqrt(Items.Length))),
            };
            return new(padding + Length(least, axis), padding + Length(wanted, axis), -1);
        }
        var rows = Limit switch
        {
            GridLimit.Rows => LimitCount,
            GridLimit.Columns => Lines(LimitCount),
            _ => Lines(CellsThatFit(Axis.Horizontal)),
        };
        return LayoutSize.Fixed(padding + Length(rows, axis));
    }

    (int Columns, int Rows) Fit() =>
        Limit switch
        {
            GridLimit.Columns => (LimitCount, Math.Max(1, Lines(LimitCount))),
            GridLimit.Rows => (Math.Max(1, Lines(LimitCount)), LimitCount),
            _ => (CellsThatFit(Axis.Horizontal), CellsThatFit(Axis.Vertical)),
        };

    int Lines(int perLine) => (Items.Length + perLine - 1) / perLine;

    float Length(int cells, Axis axis) => cells <= 0 ? 0 : cells * (CellSize.Along(axis) + Spacing.Along(axis)) - Spacing.Along(axis);

    int CellsThatFit(Axis axis)
    {
        var step = CellSize.Along(axis) + Spacing.Along(axis);
        var room = Transform.Size.Along(axis) - Padding.Sum(axis) + Spacing.Along(axis);
        return step <= 0 ? int.MaxValue / 2 : Math.Max(1, (int)MathF.Floor((room + 0.001f) / step));
    }
}
