/*
 * Checks the bidding and scoring of Vavader, both where two sides play for one contract and where
 * each player bids alone.
 */
using Quorzel.Rules.Vavader;

namespace Quorzel.Rules.Tests;

public class VavaderTests
{
    /// <summary>
    /// A bid starts at 7, must beat the standing one and ends at 13, which itself needs at least 10
    /// standing.
    /// </summary>
    [Theory]
    [InlineData(6, 0, false)]
    [InlineData(7, 0, true)]
    [InlineData(8, 8, false)]
    [InlineData(9, 8, true)]
    [InlineData(13, 9, false)]
    [InlineData(13, 10, true)]
    [InlineData(14, 13, false)]
    public void Bids_go_up_and_thirteen_only_over_ten(int bid, int standing, bool allowed) =>
        Assert.Equal(allowed, Bidding.MayBid(bid, standing));

    [Theory]
    [InlineData(0, 2, true)]
    [InlineData(0, 3, false)]
    [InlineData(7, 3, true)]
    public void The_last_to_speak_must_bid_if_nobody_has(int standing, int finished, bool allowed) =>
        Assert.Equal(allowed, Bidding.MayPass(standing, finished, players: 4));

    /// <summary>
    /// Seats 0 and 2 play against 1 and 3. In the first row seat 1's side takes 4 + 4 = 8 and
    /// scores them all, not just the 7 it bid; in the second 8 miss the bid of 9, which costs 9,
    /// while the others keep their 5.
    /// </summary>
    [Theory]
    [InlineData(1, 7, new[] { 2, 4, 3, 4 }, new[] { 0, 8 }, true)]
    [InlineData(1, 9, new[] { 2, 4, 3, 4 }, new[] { 5, -9 }, false)]
    [InlineData(2, 8, new[] { 3, 2, 5, 3 }, new[] { 8, 0 }, true)]
    public void A_kept_contract_scores_and_a_broken_one_costs(int bidder, int bid, int[] tricks, int[] scores, bool made)
    {
        var result = HandResult.Of(bidder, bid, tricks);
        Assert.Equal(scores, result.Scores);
        Assert.Equal(made, result.Made);
    }

    [Theory]
    [InlineData(2, 0, true)]
    [InlineData(2, 30, false)]
    [InlineData(4, 45, true)]
    [InlineData(6, 0, false)]
    [InlineData(14, 0, false)]
    public void Own_bids_rise_with_the_score(int bid, int score, bool expected) =>
        Assert.Equal(expected, new OwnBid(DoubleFrom: 7, LeavesOut: 6).MayBid(bid, score));

    /// <summary>
    /// Extra tricks bring nothing: a bid of 3 with 5 taken scores 3. From 7 on both gain and loss
    /// are doubled.
    /// </summary>
    [Theory]
    [InlineData(3, 5, 3)]
    [InlineData(3, 2, -3)]
    [InlineData(7, 7, 14)]
    [InlineData(7, 6, -14)]
    public void Own_bids_are_won_or_lost_whole(int bid, int taken, int score) =>
        Assert.Equal(score, new OwnBid(DoubleFrom: 7).Score(bid, taken));

    /// <summary>
    /// The numbers give the lowest bid left for each suit, from the lowest suit to the highest.
    /// Suit 0 comes third there, so over its 9 only the last two may still say 9. Suit -1 is the
    /// highest, and 14 is out of reach.
    /// </summary>
    [Theory]
    [InlineData(0, 4, "7 7 7 7 7")]
    [InlineData(9, 0, "10 10 10 9 9")]
    [InlineData(9, -1, "10 10 10 10 10")]
    [InlineData(13, 1, "14 14 14 14 13")]
    public void Among_equal_bids_the_later_suit_is_higher(int bid, int suit, string lowest) =>
        Assert.Equal(lowest, string.Join(' ', SuitBidding.Lowest(bid, suit)));
}
