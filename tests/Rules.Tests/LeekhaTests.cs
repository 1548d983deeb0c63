using Quorzel.Rules.Cards;
using Quorzel.Rules.Leekha;

namespace Quorzel.Rules.Tests;

public class LeekhaTests
{
    [Theory]
    [InlineData("♠Q ♦T ♥3 ♣2", "♣9", "♣2")]
    [InlineData("♠Q ♦T ♥3", "♣9", "♠Q ♦T")]
    [InlineData("♠K ♥3", "♣9", "♠K ♥3")]
    [InlineData("♠Q ♥3", null, "♠Q ♥3")]
    public void Who_cannot_follow_sheds_the_queen_or_the_ten(string hand, string? led, string playable) =>
        Assert.Equal(playable, string.Join(' ', Penalties.Playable([.. hand.Split(' ').Select(Card.Parse)], led is null ? null : Card.Parse(led))));

    [Fact]
    public void A_deal_is_worth_36() => Assert.Equal(36, Card.Pack.Sum(Penalties.Of));
}
