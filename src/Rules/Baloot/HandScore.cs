namespace Quorzel.Rules.Baloot;

/// <summary>What a hand brings both sides.</summary>
/// <param name="Counts">Cards, the last trick and projects.</param>
/// <param name="IsMade">Whether the side that had to has at least as much as the other.</param>
public sealed record HandScore(IReadOnlyList<int> Counts, IReadOnlyList<int> Scores, bool IsMade)
{
    public const int Game = 152;

    /// <summary>The stake that decides the game.</summary>
    public const int Qahwa = 0;

    /// <param name="judged">The side that has promised more: who bought the hand, or who raised the stake last.</param>
    /// <param name="cards">The count of each side's cards, with the last trick.</param>
    /// <param name="projects">Of each side, those that count.</param>
    /// <param name="sweeper">The side that took every trick, if one did.</param>
    public static HandScore Of(
        Purchase purchase,
        int judged,
        int multiplier,
        IReadOnlyList<int> cards,
        IReadOnlyList<IReadOnlyList<Project>> projects,
        int? sweeper
    )
    {
        int[] counts = [.. cards.Select((count, side) => count + projects[side].Sum(project => project.Count))];
        var isMade = sweeper is { } all ? all == judged : counts[judged] >= counts[1 - judged];
        if (multiplier == 1 && isMade && sweeper is null)
        {
            var others = purchase.ScoreOf(cards[1 - judged]);
            return new(counts, Sides(side => (side == judged ? purchase.Whole - others : others) + projects[side].Sum(Worth)), true);
        }
        return new(
            counts,
            WonBy(purchase, isMade ? judged : 1 - judged, multiplier, projects, sweeper is null ? purchase.Whole : purchase.Sweep),
            isMade
        );

        int Worth(Project project) => purchase.ScoreOf(project.Count);
    }

    /// <summary>One side takes all. Only king and queen of trumps stay with whoever held them.</summary>
    public static IReadOnlyList<int> WonBy(
        Purchase purchase,
        int winner,
        int multiplier,
        IReadOnlyList<IReadOnlyList<Project>> projects,
        int points
    )
    {
        if (multiplier == Qahwa)
            return Sides(side => side == winner ? Game : 0);
        var won =
            points
            + projects.SelectMany(own => own).Where(project => project != Project.Baloot).Sum(project => purchase.ScoreOf(project.Count));
        return Sides(side =>
            (side == winner ? won * multiplier : 0)
            + projects[side].Count(project => project == Project.Baloot) * purchase.ScoreOf(Project.Baloot.Count)
        );
    }

    static int[] Sides(Func<int, int> score) => [score(0), score(1)];
}
