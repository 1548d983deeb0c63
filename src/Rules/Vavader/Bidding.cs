namespace Quorzel.Rules.Vavader;

/// <summary>Who may say what while the contract is bid for.</summary>
public static class Bidding
{
    public const int Lowest = 7;
    public const int Highest = 13;

    const int LowestBelowHighest = 10;

    /// <param name="standing">The bid to go over, 0 when there is none.</param>
    public static bool MayBid(int bid, int standing) =>
        bid is >= Lowest and <= Highest && bid > standing && (bid < Highest || standing >= LowestBelowHighest);

    /// <summary>The last to speak must bid if nobody has.</summary>
    public static bool MayPass(int standing, int finished, int players) => standing > 0 || finished < players - 1;
}
