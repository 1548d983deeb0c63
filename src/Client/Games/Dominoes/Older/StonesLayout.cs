using System.Numerics;

namespace Quorzel.Games.Dominoes;

/// <summary>
/// The older table's line: from the first tile one arm climbs and turns to the left, the other one descends and turns to
/// the right, and both go on in columns of set lengths. A tile is one unit wide and two long.
/// </summary>
static class StonesLayout
{
    const float Across = 1.5f,
        Along = 2;
    const int LastColumn = 6;

    public static TilePlacement[] Lay(IReadOnlyList<(int A, int B)> chain, int first)
    {
        var places = new TilePlacement[chain.Count];
        places[first] = new(Vector2.Zero, IsDouble(chain[first]));
        Run(-1);
        Run(1);
        return places;

        void Run(int step)
        {
            (int A, int B)[] arm = step < 0 ? [.. chain.Take(first).Reverse()] : [.. chain.Skip(first + 1)];
            var laid = LayArm(arm, places[first].IsLying);
            // Seen from the first tile, both arms are alike.
            for (var i = 0; i < laid.Length; i++)
                places[first + step * (i + 1)] = laid[i] with { Middle = -step * laid[i].Middle };
        }
    }

    static bool IsDouble((int A, int B) tile) => tile.A == tile.B;

    /// <summary>Up at first, then to the left, down, and so on.</summary>
    static TilePlacement[] LayArm((int A, int B)[] arm, bool isFirstLying)
    {
        var (shortTurn, longTurn) = TurnsOf([.. arm.Select(IsDouble)], isFirstLying);
        var laid = new TilePlacement[arm.Length];
        var (last, before, isUp) = (new TilePlacement(Vector2.Zero, isFirstLying), default(TilePlacement?), true);
        for (var i = 0; i < arm.Length; i++)
        {
            var number = i + 1;
            var next = last;
            if (number == shortTurn + 1 || number == longTurn + 1 || number == longTurn + LastColumn + 1)
            {
                // A double at the end of a column stands upright, so that the next tile can lie across both columns.
                if (last.IsLying && i > 0 && before is { } under)
                    laid[i - 1] = last = last with { Middle = under.Middle + new Vector2(0, (isUp ? 1 : -1) * Along), IsLying = false };
                next = new(last.Middle + new Vector2(last.IsLying ? -Along : -Across, isUp ? 0.5f : -0.5f), IsLying: true);
                isUp = !isUp;
            }
            else
            {
                var hasTurned = number == shortTurn + 2 || number == longTurn + 2 || number == longTurn + LastColumn + 2;
                var isLying = IsDouble(arm[i]) && !hasTurned;
                var rise = last.IsLying || isLying ? Across : Along;
                next = new(last.Middle + new Vector2(hasTurned ? -0.5f : 0, isUp ? rise : -rise), isLying);
            }
            laid[i] = next with { IsInverted = !isUp };
            (before, last) = (last, laid[i]);
        }
        return laid;
    }

    /// <summary>After how many tiles an arm turns for the first and for the second time. Doubles, which lie across, take less room.</summary>
    static (int First, int Second) TurnsOf(bool[] isLying, bool isFirstLying)
    {
        bool HasAny(int from, int to) => isLying.Skip(from - 1).Take(to - from + 1).Any(lying => lying);
        var first = isFirstLying || isLying.Length < 2 || HasAny(1, 2) ? 3 : 2;
        var second = isFirstLying
            ? isLying.Length < 9 || !HasAny(1, 2) || HasAny(5, 9)
                ? 10
                : 9
            : first == 2
                ? isLying.Length >= 10 && isLying.Skip(3).Take(5).Count(lying => lying) == 2
                    ? 10
                    : 9
                : isLying.Length < 9 || HasAny(5, 9)
                    ? 10
                    : 9;
        return (first, second + first - 3);
    }
}
