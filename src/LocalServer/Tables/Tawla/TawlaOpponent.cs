using Quorzel.Rules.Tawla;

namespace Quorzel.LocalServer.Tables.Tawla;

/// <summary>Looks at every position that the dice allow, and goes for the one that it likes best.</summary>
abstract class TawlaOpponent
{
    const double Victory = 10000;
    const int PerPawn = 5;

    /// <summary>How many of the 36 throws bring a pawn so far, alone or with both dice.</summary>
    static readonly int[] throws = [0, 11, 12, 14, 15, 15, 17, 6, 6, 5, 3, 2, 3, 0, 0, 1, 1, 0, 1, 0, 1, 0, 0, 0, 1, 0];

    public TawlaStep Choose(TawlaRules rules, TawlaPosition position, int seat, IReadOnlyList<int> dice) =>
        rules.Ends(position, seat, dice).MaxBy(end => rules.EndFor(end.End, seat) == TawlaEnd.None ? Judge(end.End, seat) : Victory).First;

    /// <summary>What a position is worth to a seat that has just moved, in steps.</summary>
    protected virtual double Judge(TawlaPosition position, int seat) => ToGo(position, 1 - seat) - ToGo(position, seat);

    /// <summary>The steps to the box. Those to the last quarter are more urgent, and a die spent on a pawn there is soon wasted.</summary>
    static int ToGo(TawlaPosition position, int seat)
    {
        var steps = 0;
        for (var way = 0; way < TawlaPosition.Box; way++)
            steps += position.CountAt(seat, way) * (PerPawn + TawlaPosition.Box - way + Math.Max(0, TawlaPosition.LastQuarter - way));
        return steps;
    }

    /// <summary>How likely the other lands on a cell with the next throw, as far as nothing stands in the way.</summary>
    protected static double Danger(TawlaPosition position, int seat, int way)
    {
        var (other, safe) = (1 - seat, 1.0);
        for (var from = 0; from < TawlaPosition.Box - way; from++)
            if (position.HolderOf(TawlaPosition.CellAt(other, from)) == other)
                safe *= 1 - throws[TawlaPosition.Box - way - from] / 36.0;
        return 1 - safe;
    }

    /// <summary>Whether the sides still have to pass each other.</summary>
    protected static bool AreInTouch(TawlaPosition position)
    {
        int Last(int seat) => Enumerable.Range(0, TawlaPosition.Box + 1).First(way => position.CountAt(seat, way) > 0);
        return Last(0) + Last(1) < TawlaPosition.Box;
    }
}

/// <summary>Holds points in a row where the other still has to pass.</summary>
sealed class Tawla31Opponent : TawlaOpponent
{
    const double PerPawnToPass = 0.2;

    protected override double Judge(TawlaPosition position, int seat) =>
        base.Judge(position, seat) + Hindrance(position, seat) - Hindrance(position, 1 - seat);

    /// <summary>How much a seat is in the other's way.</summary>
    static double Hindrance(TawlaPosition position, int seat)
    {
        var (row, toPass, worth) = (0, 0, 0.0);
        for (var way = TawlaPosition.Box - 1; way > 0; way--)
        {
            var cell = TawlaPosition.CellAt(seat, way);
            row = position.HolderOf(cell) == seat ? row + 1 : 0;
            worth += row * toPass * PerPawnToPass;
            toPass += position.CountOf(1 - seat, cell);
        }
        return worth;
    }
}

/// <summary>Catches pawns as early on their way as it can, and leaves none of its own alone within reach.</summary>
sealed class MahbosehOpponent : TawlaOpponent
{
    const double PerHeld = 8,
        LastOnFirst = 300,
        PerPoint = 1;

    protected override double Judge(TawlaPosition position, int seat)
    {
        var worth = base.Judge(position, seat);
        for (var way = 1; way < TawlaPosition.Box; way++)
        {
            var cell = TawlaPosition.CellAt(seat, way);
            var held = MahbosehRules.HeldAt(position, cell);
            if (held == seat)
                worth -= Cost(way);
            else if (held >= 0)
                worth += Cost(TawlaPosition.Box - way);
            else if (position.HolderOf(cell) == seat)
                worth += position[cell].Count > 1 ? PerPoint : -Danger(position, seat, way) * (way == 1 ? LastOnFirst : Cost(way));
        }
        return worth;
    }

    static double Cost(int way) => PerHeld + TawlaPosition.Box - way;
}

/// <summary>Takes what it can, and builds points that keep taken pawns out.</summary>
sealed class SheeshbeeshOpponent : TawlaOpponent
{
    const int FirstOfUse = 16,
        MostOfUse = 4;
    const double PerPoint = 1.5,
        PerPointNearHome = 4,
        PerTaken = 4,
        PerTakenAndPoint = 2,
        PerIdlePawn = 0.8,
        Setback = 5;

    protected override double Judge(TawlaPosition position, int seat)
    {
        var worth = base.Judge(position, seat);
        if (!AreInTouch(position))
            return worth;
        var closed = 0;
        for (var way = 1; way < TawlaPosition.Box; way++)
        {
            var count = position.CountAt(seat, way);
            if (count == 1)
                worth -= Danger(position, seat, way) * (way + Setback);
            if (count < 2)
                continue;
            if (way >= TawlaPosition.LastQuarter)
                closed++;
            worth += (way >= FirstOfUse ? PerPointNearHome : PerPoint) - PerIdlePawn * Math.Max(0, count - MostOfUse);
        }
        return worth + position.CountAt(1 - seat, 0) * (PerTaken + PerTakenAndPoint * closed);
    }
}
