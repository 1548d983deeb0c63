namespace Quorzel.Rules.Vavader;

/// <summary>The variants in which everybody bids for himself, once.</summary>
/// <param name="DoubleFrom">The bid from which on all counts double.</param>
/// <param name="LeavesOut">A bid that nobody makes.</param>
public sealed record OwnBid(int DoubleFrom, int? LeavesOut = null)
{
    public const int Highest = 13;

    /// <summary>With fewer tricks bid in all, the cards are dealt anew.</summary>
    public const int LeastInAll = 11;

    /// <summary>Whoever has won much must bid higher.</summary>
    public static int Lowest(int score) => Math.Clamp(score / 10, 2, Highest);

    public bool MayBid(int bid, int score) => bid >= Lowest(score) && bid <= Highest && bid != LeavesOut;

    public int Score(int bid, int taken) => (taken >= bid ? bid : -bid) * (bid >= DoubleFrom ? 2 : 1);
}
