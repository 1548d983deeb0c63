/*
 * Checks what may be played in Leekha and how penalties are counted.
 */
using Quorzel.Rules.Cards;
using Quorzel.Rules.Leekha;

namespace Quorzel.Rules.Tests;

public class LeekhaTests
{
    /// <summary>
    /// A null lead means the player leads and is free. The queen and the ten are forced only when
    /// the hand has no card of the led suit.
    /// </summary>
    [Theory]
    [InlineData("♠Q ♦T ♥3 ♣2", "♣9", "♣2")]
    [InlineData("♠Q ♦T ♥3", "♣9", "♠Q ♦T")]
    [InlineData("♠K ♥3", "♣9", "♠K ♥3")]
    [InlineData("♠Q ♥3", null, "♠Q ♥3")]
    public void Who_cannot_follow_sheds_the_queen_or_the_ten(string hand, string? led, string playable) =>
        Assert.Equal(playable, string.Join(' ', Penalties.Playable(Parse(hand), led is null ? null : Card.Parse(led))));

    /// <summary>
    /// Thirteen hearts at 1, the queen at 13 and the ten at 10.
    /// </summary>
    [Fact]
    public void A_deal_is_worth_36() => Assert.Equal(36, Card.Pack.Sum(Penalties.Of));

    /// <summary>
    /// In the last row the doubled queen was not taken, so only 10 + 1 count.
    /// </summary>
    [Theory]
    [InlineData("", "", false, -10)]
    [InlineData("", "♠Q", true, -20)]
    [InlineData("♠Q ♥2 ♥3 ♥4", "♠Q ♦T", true, 64)]
    [InlineData("♦T ♥2 ♣A", "♠Q", false, 11)]
    public void Doubles_and_announcements_count_in_Sbeetiya(string taken, string doubled, bool hasAnnounced, int cost) =>
        Assert.Equal(cost, SbeetiyaScore.Of(Parse(taken), Parse(doubled), hasAnnounced));

    static Card[] Parse(string cards) => [.. cards.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Card.Parse)];
}
