namespace Quorzel.Rules.Vavader;

/// <summary>Bids that name a number of tricks and what will be trump. Among equal numbers the later suit is higher.</summary>
public static class SuitBidding
{
    /// <summary>No trump.</summary>
    public const int Sun = -1;

    /// <summary>Clubs, diamonds, hearts, spades, sun.</summary>
    public static readonly IReadOnlyList<int> Suits = [3, 2, 0, 1, Sun];

    /// <summary>The fewest tricks that go over the standing bid, for each suit in their order.</summary>
    /// <param name="bid">0 when there is none.</param>
    public static IReadOnlyList<int> Lowest(int bid, int suit, int lowest = Bidding.Lowest) =>
        [
            .. Suits.Select(
                (_, place) =>
                    bid == 0 ? lowest
                    : place > PlaceOf(suit) ? bid
                    : bid + 1
            ),
        ];

    public static bool MayBid(int bid, int suit, int standing, int standingSuit, int lowest = Bidding.Lowest) =>
        Suits.Contains(suit) && bid <= Bidding.Highest && bid >= Lowest(standing, standingSuit, lowest)[PlaceOf(suit)];

    public static int PlaceOf(int suit) => Suits.TakeWhile(other => other != suit).Count();
}
