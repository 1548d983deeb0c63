using System.Numerics;

namespace Quorzel.Games.Dominoes;

/// <param name="IsLying">Across, as doubles lie in a line that runs up or down.</param>
/// <param name="IsInverted">The line runs against its usual direction here.</param>
/// <param name="IsTurned">The line as a whole lies across, and begins at the left.</param>
public readonly record struct TilePlacement(Vector2 Middle, bool IsLying, bool IsInverted = false, bool IsTurned = false)
{
    public Vector2 Half => IsLying ? new(1, 0.5f) : new(0.5f, 1);

    public Rect Bounds => new(Middle - Half, 2 * Half);

    /// <summary>For a table that is broader than high.</summary>
    public TilePlacement Turned() => this with { Middle = new(-Middle.Y, Middle.X), IsLying = !IsLying, IsTurned = true };
}

/// <summary>
/// Lays the line in turns around its first tile: one part runs up from it, the other down, and each comes back beside itself where
/// it would leave the table. A tile is one unit wide and two long.
/// </summary>
public sealed class ChainLayout
{
    const float Between = 0.1f,
        Band = 3 * 2 + 0.5f + 3 * Between;

    readonly IReadOnlyList<(int A, int B)> chain;

    /// <param name="isTurned">The line runs to the left and right, and comes back below and above itself.</param>
    public ChainLayout(IReadOnlyList<(int A, int B)> chain, int first, bool isTurned = false)
    {
        this.chain = chain;
        Tiles = new TilePlacement[chain.Count];
        Tiles[first] = new(Vector2.Zero, IsDouble(first));
        Left = Run(first, -1);
        Right = Run(first, 1);
        if (isTurned)
            (Tiles, Left, Right) = (Array.ConvertAll(Tiles, static tile => tile.Turned()), Left.Turned(), Right.Turned());
    }

    public TilePlacement[] Tiles { get; }

    /// <summary>Where the next tile would lie at each end.</summary>
    public TilePlacement Left { get; }

    public TilePlacement Right { get; }

    bool IsDouble(int index) => index >= 0 && index < chain.Count && chain[index].A == chain[index].B;

    /// <param name="step">−1 for the part before the first tile, which begins upwards and turns to the left; 1 for the other one.</param>
    TilePlacement Run(int first, int step)
    {
        var isUp = step < 0;
        var hasTurned = false;
        var next = After(Tiles[first], first + step, isUp, 0);
        for (var i = first + step; i >= 0 && i < chain.Count; i += step)
        {
            var current = Tiles[i] = next with { IsInverted = isUp != step < 0 };
            next = After(current, i + step, isUp, hasTurned ? step : 0);
            var (bottom, top) = (next.Middle.Y - next.Half.Y, next.Middle.Y + next.Half.Y);
            hasTurned = bottom < -Band || top > Band;
            if (!hasTurned)
                continue;
            // It lies flush with the edge of the tile from which the line turns.
            var edge = current.Middle.Y + (top > Band ? current.Half.Y - 0.5f : 0.5f - current.Half.Y);
            next = new(new(current.Middle.X + step * (current.Half.X + Between + 1), edge), IsLying: true);
            isUp = bottom < -Band;
        }
        return next with { IsInverted = isUp != step < 0 };
    }

    TilePlacement After(TilePlacement current, int index, bool isUp, int flush)
    {
        var next = new TilePlacement(default, !current.IsLying && IsDouble(index));
        var x = current.Middle.X + flush * (current.Half.X - next.Half.X);
        return next with { Middle = new(x, current.Middle.Y + (isUp ? 1 : -1) * (current.Half.Y + Between + next.Half.Y)) };
    }
}
