using System.Numerics;
using Quorzel.Rules.Dominoes;

namespace Quorzel.Games.Dominoes;

/// <summary>The line on the older table, from its left end to the right one.</summary>
sealed class StonesContainer
{
    const float Largest = 0.62f;
    const int Order = 4;

    List<StoneController> stones = [];
    IReadOnlyList<(int A, int B)> pips = [];
    int center;

    /// <summary>How much of the table is free for it.</summary>
    public required Vector2 Room { get; init; }

    public required Vector2 Middle { get; init; }

    bool IsTurned => Room.X > Room.Y;

    /// <param name="line">Each tile with its numbers as they lie.</param>
    /// <param name="first">The tile from which the line has grown.</param>
    /// <param name="last">The one that was laid last.</param>
    public void Sort(List<StoneController> line, IReadOnlyList<(int A, int B)> chain, int first, StoneController? last)
    {
        (stones, pips, center) = (line, chain, first);
        if (line.Count == 0)
            return;
        var places = StonesLayout.Lay(chain, first);
        if (IsTurned)
            places = Array.ConvertAll(places, static place => place.Turned());
        var (min, max) = (
            places.Select(place => place.Bounds.Min).Aggregate(Vector2.Min),
            places.Select(place => place.Bounds.Max).Aggregate(Vector2.Max)
        );
        var scale = MathF.Min(Largest, MathF.Min(Room.X / (max.X - min.X), Room.Y / (max.Y - min.Y)));
        for (var i = 0; i < line.Count; i++)
        {
            line[i].tile.Turn(chain[i], places[i]);
            line[i].tile.MarkAsLast(line[i] == last && line.Count > 1);
            line[i].MoveStone(Middle + (places[i].Middle - (min + max) / 2) * scale, scale, Order);
        }
    }

    /// <summary>Shows a tile of the player's own before the server knows of it.</summary>
    public void Lay(StoneController stone, ChainEnd? end)
    {
        var face = stone.Face!.Value;
        if (end is null || pips.Count == 0)
            Sort([stone], [(face.High, face.Low)], 0, stone);
        else if (end == ChainEnd.Left)
            Sort([stone, .. stones], [(face.Beside(pips[0].A), pips[0].A), .. pips], center + 1, stone);
        else
            Sort([.. stones, stone], [.. pips, (pips[^1].B, face.Beside(pips[^1].B))], center, stone);
    }

    /// <summary>A tile may be dropped on all of the cloth.</summary>
    /// <param name="place">In the tiles' own space.</param>
    public static bool IsOver(Vector3 place)
    {
        var (cloth, from) = (TableLayout.Current.Cloth, new Vector2(place.X, place.Y) * TableLayout.UnitsInWorld);
        return MathF.Abs(from.X - cloth.X) < cloth.Width / 2 && MathF.Abs(from.Y - cloth.Y) < cloth.Height / 2;
    }

    /// <summary>Where both ends will do, the nearer one.</summary>
    public ChainEnd? EndFor(StoneController held)
    {
        if (DominoesHelper.Ends() is not var (left, right) || stones.Count == 0)
            return null;
        var face = held.Face!.Value;
        if (face.Has(left) != face.Has(right))
            return face.Has(left) ? ChainEnd.Left : ChainEnd.Right;
        var isLeftNearer = Distance(stones[0], held) < Distance(stones[^1], held);
        // A single tile has an end at either side.
        var beside = held.Transform.Position - stones[0].Transform.Position;
        var isBefore = stones.Count == 1 && (IsTurned ? beside.X < 0 : beside.Y > 0);
        return isLeftNearer || isBefore ? ChainEnd.Left : ChainEnd.Right;
    }

    public void ShowEnds(StoneController held)
    {
        HideEnds();
        if (EndFor(held) is not { } end || DominoesHelper.Ends() is not var (left, right))
            return;
        var (chosen, other) = end == ChainEnd.Left ? (stones[0], stones[^1]) : (stones[^1], stones[0]);
        if (held.Face!.Value.Has(end == ChainEnd.Left ? right : left))
            other.EnableYellowShadow();
        chosen.EnableGreenShadow();
    }

    public void HideEnds()
    {
        foreach (var stone in stones)
            stone.Unmark();
    }

    static float Distance(StoneController one, StoneController other) => Vector3.Distance(one.Transform.Position, other.Transform.Position);
}
