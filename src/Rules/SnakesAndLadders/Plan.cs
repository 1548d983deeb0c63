namespace Quorzel.Rules.SnakesAndLadders;

/// <summary>
/// What lies on the blocks of one game. Ladders stand upright, nothing crosses a snake, and no block has more than one
/// thing to do with any of them.
/// </summary>
public sealed class Plan
{
    const int MostTries = 400,
        HighestClimb = 3,
        LongestRun = 4;

    readonly Random random;
    readonly HashSet<int> taken = [];

    /// <summary>Places of the grid that a snake or a ladder covers.</summary>
    readonly HashSet<(int Row, int Column)> covered = [];

    /// <summary>Snakes hang between two columns, and ladders reach almost as far: by the left column, where they do.</summary>
    readonly HashSet<(int Row, int Column)> hanging = [],
        beside = [];

    readonly List<Obstacle> obstacles = [];

    public Plan(int count, Random random)
    {
        (Count, this.random) = (count, random);
        taken.UnionWith([1, count]);
        foreach (
            var (kind, share) in new[]
            {
                (ObstacleKind.Snake, 12),
                (ObstacleKind.Ladder, 14),
                (ObstacleKind.Trap, 25),
                (ObstacleKind.Spike, 20),
                (ObstacleKind.Bouncer, 20),
                (ObstacleKind.LootBox, 11),
            }
        )
        {
            for (var left = count / share; left > 0; left--)
                Place(kind);
        }
        Raised = Enumerable.Range(2, count - 2).Where(block => !taken.Contains(block) && random.Next(7) == 0).ToHashSet();
    }

    /// <summary>The blocks. Who reaches the last one has won.</summary>
    public int Count { get; }

    public IReadOnlyList<Obstacle> Obstacles => obstacles;

    /// <summary>Blocks that lie a little higher than their neighbours.</summary>
    public IReadOnlySet<int> Raised { get; }

    public Obstacle? On(int block) =>
        obstacles.Find(obstacle => obstacle.From == block) is { Kind: not ObstacleKind.None } found ? found : null;

    /// <summary>The places that a snake's body covers: along the row below its head, and down to above its tail.</summary>
    public static IEnumerable<(int Row, int Column)> BodyOf(int head, int tail)
    {
        var (top, from, to) = (Blocks.GridRowOf(head) - 1, Blocks.ColumnOf(head), Blocks.ColumnOf(tail));
        for (var column = from; column != to; column += Math.Sign(to - from))
            yield return (top, column);
        for (var row = top; row > Blocks.GridRowOf(tail); row--)
            yield return (row, to);
    }

    /// <summary>Where the body hangs down, between a column and the next. Straight below its head, it may be on either side.</summary>
    public static IEnumerable<(int Row, int Column)> HangingOf(int head, int tail)
    {
        var (from, to) = (Blocks.ColumnOf(head), Blocks.ColumnOf(tail));
        for (var row = Blocks.GridRowOf(head) - 1; row > Blocks.GridRowOf(tail); row--)
        {
            if (to <= from)
                yield return (row, to - 1);
            if (to >= from)
                yield return (row, to);
        }
    }

    void Place(ObstacleKind kind)
    {
        for (var tries = 0; tries < MostTries; tries++)
        {
            var from = random.Next(2, Count);
            if (Aim(kind, from) is not { } to || !IsFree(from) || (to != 0 && !IsFree(to)) || to == Count)
                continue;
            (int, int)[] way = kind switch
            {
                ObstacleKind.Snake => [.. BodyOf(from, to)],
                ObstacleKind.Ladder => [.. BodyOf(to, from), (Blocks.GridRowOf(to), Blocks.ColumnOf(to))],
                ObstacleKind.Trap => [.. BodyOf(from, to)],
                _ => [],
            };
            var passed = way.Select(place => place.Item1 % Blocks.GridRows == 0 ? Blocks.At(place.Item1 / Blocks.GridRows, place.Item2) : 0)
                .Where(block => block != 0 && block != to)
                .ToArray();
            (int, int)[] hangs = kind switch
            {
                ObstacleKind.Snake => [.. HangingOf(from, to)],
                ObstacleKind.Ladder => [.. HangingOf(to, from)],
                _ => [],
            };
            if (
                covered.Overlaps(way)
                || taken.Overlaps(passed)
                || hanging.Overlaps(hangs)
                || (kind == ObstacleKind.Snake && beside.Overlaps(hangs))
            )
                continue;
            (kind == ObstacleKind.Snake ? hanging : beside).UnionWith(hangs);
            covered.UnionWith(way);
            taken.UnionWith([from, to, .. passed]);
            obstacles.Add(new(kind, obstacles.Count + 1, from, to));
            return;
        }
    }

    bool IsFree(int block) => !taken.Contains(block) && !covered.Contains((Blocks.GridRowOf(block), Blocks.ColumnOf(block)));

    /// <summary>Where such a thing on that block could lead; null for nowhere.</summary>
    int? Aim(ObstacleKind kind, int from)
    {
        var (row, column) = (Blocks.RowOf(from), Blocks.ColumnOf(from));
        var to = kind switch
        {
            ObstacleKind.LootBox => -1,
            ObstacleKind.Ladder => Blocks.At(row + random.Next(1, HighestClimb + 1), column),
            ObstacleKind.Trap => row > 0 ? Blocks.At(row - 1, column) : 0,
            ObstacleKind.Snake => row > 0
                ? Blocks.At(row - random.Next(1, Math.Min(row, HighestClimb) + 1), column + random.Next(-LongestRun, LongestRun + 1))
                : 0,
            ObstacleKind.Spike => from - random.Next(2, 5),
            _ => from + random.Next(2, 5),
        };
        return to == -1 && kind == ObstacleKind.LootBox ? 0
            : to > 0 && to < Count ? to
            : null;
    }
}
