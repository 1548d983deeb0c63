using System.Numerics;

namespace Quorzel.Engine;

public abstract partial class TextLabel
{
    float fittedSize;
    bool hasArabic;

    List<TextCell> Cells()
    {
        if (!cellsAreStale)
            return cells;
        cells.Clear();
        Cut(text, new CellBuilder(font, isBold, cells), cells);
        hasArabic = text.AsSpan().IndexOfAnyInRange('\u0600', '\u06FF') >= 0 || text.AsSpan().IndexOfAnyInRange('\uFB50', '\uFEFE') >= 0;
        cellsAreStale = false;
        return cells;
    }

    /// <summary>Breaks the text for the rectangle as it is now.</summary>
    void Lay()
    {
        var room = Transform.Size;
        // The height matters only to a text that fits itself into it.
        var key = AutoSize ? room : new(wraps ? room.X : 0, 0);
        if (linesFor == key)
            return;
        Cells();
        if (AutoSize)
            FindSize(room);
        else
            BreakAt(size, room.X);
        linesFor = key;
    }

    void BreakAt(float atSize, float width) =>
        LineBreaker.Break(
            cells,
            wraps ? Math.Max(width, 0) / Math.Max(atSize, 0.01f) : float.PositiveInfinity,
            text.Length,
            OpensLastLine,
            lines
        );

    /// <summary>The largest whole size at which everything fits, or else the smallest allowed.</summary>
    void FindSize(Vector2 room)
    {
        var low = MathF.Max(1, smallest);
        var high = MathF.Max(low, largest);
        if (Fits(high, room))
            return;
        while (high - low > 1)
        {
            var middle = MathF.Floor((low + high) / 2);
            if (Fits(middle, room))
                low = middle;
            else
                high = middle;
        }
        Fits(low, room);
    }

    bool Fits(float atSize, Vector2 room)
    {
        fittedSize = atSize;
        BreakAt(atSize, room.X);
        return lines.Count * atSize * LineShare <= room.Y + 0.5f && WidestLine() * atSize <= room.X + 0.5f && !BreaksWord();
    }

    /// <summary>A word cut in two fits its lines but reads badly.</summary>
    bool BreaksWord()
    {
        for (var i = 1; i < lines.Count; i++)
        {
            var start = lines[i].FirstCell;
            if (start < cells.Count && cells[start - 1].Kind is CellKind.Visible or CellKind.Sprite)
                return true;
        }
        return false;
    }

    float HeightAt(float atSize)
    {
        Cells();
        BreakAt(atSize, Transform.Size.X);
        linesFor = new(float.NaN);
        return MathF.Ceiling(lines.Count * atSize * LineShare);
    }

    float WidestLine()
    {
        var widest = 0f;
        foreach (var line in lines)
            widest = MathF.Max(widest, line.Width);
        return widest;
    }
}
