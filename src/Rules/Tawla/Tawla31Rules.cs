namespace Quorzel.Rules.Tawla;

/// <summary>
/// One pawn is enough to hold a point, and nobody takes. The first pawn goes ahead to the last quarter before another
/// moves. Whoever holds the whole first quarter has closed the other's way home.
/// </summary>
public sealed class Tawla31Rules : TawlaRules
{
    public const int Quarter = 6;

    public override TawlaEnd EndFor(TawlaPosition position, int seat) =>
        Enumerable.Range(1, Quarter).All(way => position.CountAt(seat, way) > 0)
            ? TawlaEnd.FirstQuarterFilled
            : base.EndFor(position, seat);

    protected override bool MayLand(TawlaPosition position, int seat, int cell) => position.HolderOf(cell) != 1 - seat;

    protected override bool MayLeave(TawlaPosition position, int seat, int way)
    {
        if (way != 1)
            return true;
        var ahead = 0;
        for (var other = 2; other < TawlaPosition.LastQuarter; other++)
            ahead += position.CountAt(seat, other);
        if (ahead != 1)
            return true;
        for (var other = TawlaPosition.LastQuarter; other < TawlaPosition.Box; other++)
            if (position.CountAt(seat, other) > 0)
                return true;
        return false;
    }
}
