namespace Quorzel.Rules.Tawla;

/// <summary>What one die does.</summary>
public readonly record struct TawlaStep(int From, int To, int Die);

/// <summary>What one pawn may do with one die or several.</summary>
public sealed record TawlaMove(IReadOnlyList<TawlaStep> Steps)
{
    public int From => Steps[0].From;

    public int To => Steps[^1].To;
}

public enum TawlaEnd
{
    None,
    AllHome,
    FirstQuarterFilled,
    Imprisoned,
}

/// <summary>
/// What all games of the family have in common: both dice are played if that is possible, or else the higher one; doubles
/// count four times; pawns leave the board once all are in the last quarter.
/// </summary>
public abstract class TawlaRules
{
    /// <param name="isQuick">With five pawns each; the others lie in the boxes.</param>
    public virtual TawlaPosition Begin(bool isQuick) => TawlaPosition.ForBoth((1, isQuick ? 5 : TawlaPosition.PawnsEach));

    /// <summary>The dice that a throw gives to play.</summary>
    public static IReadOnlyList<int> Values(int one, int other) => one == other ? [one, one, one, one] : [one, other];

    /// <summary>Single steps with which as much of the dice as possible can be played.</summary>
    public IReadOnlyList<TawlaStep> Steps(TawlaPosition position, int seat, IReadOnlyList<int> dice)
    {
        var steps = dice.Distinct().SelectMany(die => StepsWith(position, seat, die)).ToList();
        if (dice.Count < 2 || steps.Count == 0)
            return steps;
        int[] lengths = [.. steps.Select(step => 1 + Longest(Play(position, seat, step), seat, Without(dice, step.Die)))];
        var longest = lengths.Max();
        List<TawlaStep> fitting = [.. steps.Where((_, i) => lengths[i] == longest)];
        if (longest > 1)
            return fitting;
        var highest = fitting.Max(step => step.Die);
        return [.. fitting.Where(step => step.Die == highest)];
    }

    /// <summary>All that may be done: by each pawn's place and its destination once, with several dice last.</summary>
    public IReadOnlyList<TawlaMove> Moves(TawlaPosition position, int seat, IReadOnlyList<int> dice)
    {
        var moves = new List<TawlaMove>();
        var ends = Steps(position, seat, dice).OrderBy(step => step.Die).Select(step => new TawlaMove([step])).ToList();
        while (ends.Count > 0)
        {
            var added = new List<TawlaMove>();
            foreach (var move in ends)
            {
                if (moves.Any(known => known.From == move.From && known.To == move.To))
                    continue;
                moves.Add(move);
                added.Add(move);
            }
            ends = [.. added.SelectMany(move => Further(position, seat, dice, move))];
        }
        return moves;
    }

    public TawlaPosition Play(TawlaPosition position, int seat, TawlaStep step) =>
        position.Move(step.From, step.To, takes: Takes && step.To is > 0 and < TawlaPosition.Box && position.HolderOf(step.To) == 1 - seat);

    /// <summary>How the game has ended with the last step of a seat, which has won then.</summary>
    public virtual TawlaEnd EndFor(TawlaPosition position, int seat) =>
        position.CountAt(seat, TawlaPosition.Box) == TawlaPosition.PawnsEach ? TawlaEnd.AllHome : TawlaEnd.None;

    /// <summary>All positions that a seat can reach with its dice, and the first step there; none if it can't move.</summary>
    public IReadOnlyList<(TawlaStep First, TawlaPosition End)> Ends(TawlaPosition position, int seat, IReadOnlyList<int> dice)
    {
        List<(TawlaStep First, TawlaPosition End, IReadOnlyList<int> Left)> open =
        [
            .. Steps(position, seat, dice).Select(step => (step, Play(position, seat, step), Without(dice, step.Die))),
        ];
        var ends = new List<(TawlaStep, TawlaPosition)>();
        while (open.Count > 0)
        {
            var next = new List<(TawlaStep, TawlaPosition, IReadOnlyList<int>)>();
            foreach (var (first, reached, left) in open.DistinctBy(item => (item.End.Shape(), item.Left.Sum())))
            {
                var steps = left.Count == 0 || EndFor(reached, seat) != TawlaEnd.None ? [] : Steps(reached, seat, left);
                if (steps.Count == 0)
                    ends.Add((first, reached));
                foreach (var step in steps)
                    next.Add((first, Play(reached, seat, step), Without(left, step.Die)));
            }
            open = next;
        }
        return ends;
    }

    public static IReadOnlyList<int> Without(IReadOnlyList<int> dice, int used)
    {
        var left = dice.ToList();
        left.Remove(used);
        return left;
    }

    /// <summary>Pawns that are landed on leave the board.</summary>
    protected virtual bool Takes => false;

    /// <summary>The pawns on a point keep others away.</summary>
    protected abstract bool MayLand(TawlaPosition position, int seat, int cell);

    /// <summary>Whether a seat may move the pawn on top there at all, whatever the dice show.</summary>
    protected virtual bool MayLeave(TawlaPosition position, int seat, int way) => true;

    IEnumerable<TawlaStep> StepsWith(TawlaPosition position, int seat, int die)
    {
        for (var way = 0; way < TawlaPosition.Box; way++)
        {
            var from = TawlaPosition.CellAt(seat, way);
            if (position.HolderOf(from) != seat || !MayLeave(position, seat, way))
                continue;
            var end = Math.Min(way + die, TawlaPosition.Box);
            var to = TawlaPosition.CellAt(seat, end);
            if (end == TawlaPosition.Box ? MayGoHome(position, seat, way, die) : MayLand(position, seat, to))
                yield return new(from, to, die);
        }
    }

    /// <summary>By exact count, or with more if no other pawn is farther away.</summary>
    static bool MayGoHome(TawlaPosition position, int seat, int way, int die)
    {
        for (var other = 0; other < (way + die == TawlaPosition.Box ? TawlaPosition.LastQuarter : way); other++)
            if (position.CountAt(seat, other) > 0)
                return false;
        return way >= TawlaPosition.LastQuarter;
    }

    int Longest(TawlaPosition position, int seat, IReadOnlyList<int> dice)
    {
        var longest = 0;
        foreach (var die in dice.Distinct())
        {
            var left = Without(dice, die);
            foreach (var step in StepsWith(position, seat, die))
            {
                longest = Math.Max(longest, 1 + Longest(Play(position, seat, step), seat, left));
                if (longest == dice.Count)
                    return longest;
            }
        }
        return longest;
    }

    IEnumerable<TawlaMove> Further(TawlaPosition position, int seat, IReadOnlyList<int> dice, TawlaMove move)
    {
        foreach (var step in move.Steps)
        {
            position = Play(position, seat, step);
            dice = Without(dice, step.Die);
        }
        if (move.To is <= 0 or >= TawlaPosition.Box || dice.Count == 0)
            return [];
        return Steps(position, seat, dice).Where(step => step.From == move.To).Select(step => new TawlaMove([.. move.Steps, step]));
    }
}
