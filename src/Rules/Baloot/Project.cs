using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Baloot;

/// <summary>Cards that belong together and count by themselves: a run in one suit, or four of a kind.</summary>
/// <param name="Name">As players call it.</param>
/// <param name="Count">As much as the same count of cards.</param>
public sealed record Project(string Name, int Count, IReadOnlyList<Card> Cards)
{
    const int Nine = 7,
        Jack = 9,
        Queen = 10,
        King = 11,
        Ace = 12;

    /// <summary>King and queen of trumps in one hand.</summary>
    public static readonly Project Baloot = new("baloot", 20, []);

    int Height => Cards.Max(card => card.Rank);

    /// <summary>All in a hand, the best first. No card belongs to two of them.</summary>
    public static IReadOnlyList<Project> In(IReadOnlyCollection<Card> hand, Purchase purchase)
    {
        var rest = hand.ToList();
        var found = new List<Project>();
        while (
            Runs(rest)
                .Concat(Fours(rest, purchase.Kind))
                .Aggregate((Project?)null, (best, next) => best is null || next.IsAbove(best) ? next : best)
                is { } project
        )
        {
            found.Add(project);
            rest.RemoveAll(project.Cards.Contains);
        }
        return found;
    }

    public static bool HasBaloot(IReadOnlyCollection<Card> hand, Purchase purchase) =>
        purchase.Trump is { } trump && hand.Contains(new(trump, King)) && hand.Contains(new(trump, Queen));

    public bool IsAbove(Project other) => Count != other.Count ? Count > other.Count : Height > other.Height;

    static IEnumerable<Project> Runs(List<Card> cards)
    {
        foreach (var top in cards)
        {
            var length = 1;
            while (length < 5 && cards.Contains(new(top.Suit, top.Rank - length)))
                length++;
            if (length < 3)
                continue;
            var (name, count) = length switch
            {
                3 => ("sira", 20),
                4 => ("50", 50),
                _ => ("100", 100),
            };
            yield return new(name, count, [.. Enumerable.Range(0, length).Select(below => new Card(top.Suit, top.Rank - below))]);
        }
    }

    static IEnumerable<Project> Fours(List<Card> cards, Sheryeh kind) =>
        from rank in cards.GroupBy(card => card.Rank)
        where rank.Count() == 4 && (rank.Key > Nine || kind == Sheryeh.Tito && rank.Key == Nine)
        let worth = (kind, rank.Key) switch
        {
            (Sheryeh.Sun, Ace) => ("400", 200),
            (Sheryeh.Tito, Ace) => ("400", 400),
            (Sheryeh.Tito, Nine) => ("500", 500),
            (Sheryeh.Tito, Jack) => ("600", 600),
            _ => ("100", 100),
        }
        select new Project(worth.Item1, worth.Item2, [.. rank]);
}
