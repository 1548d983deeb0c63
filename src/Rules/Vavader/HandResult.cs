namespace Quorzel.Rules.Vavader;

/// <summary>What one hand brings each team. Seats 0 and 2 play against 1 and 3.</summary>
public sealed record HandResult(int Bidder, int Bid, IReadOnlyList<int> Scores, bool Made)
{
    /// <summary>A kept contract scores its tricks; a broken one costs the bid and gives the others theirs.</summary>
    /// <param name="tricks">The tricks that each seat took.</param>
    public static HandResult Of(int bidder, int bid, IReadOnlyList<int> tricks)
    {
        var team = bidder % 2;
        var taken = tricks[team] + tricks[team + 2];
        var made = taken >= bid;
        var scores = new int[2];
        scores[team] = made ? taken : -bid;
        scores[1 - team] = made ? 0 : tricks.Sum() - taken;
        return new(bidder, bid, scores, made);
    }
}
