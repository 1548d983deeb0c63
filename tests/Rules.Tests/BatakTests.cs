using Quorzel.Rules.Batak;
using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Tests;

public class BatakTests
{
    // Spades are trump; seat 0 leads, seat 2 plays.
    [Theory]
    [InlineData("♥2 ♥K ♠3", "♥9 ♥T", "♥K")] // beat it
    [InlineData("♥2 ♥4 ♠3", "♥9 ♥T", "♥2 ♥4")] // or just follow
    [InlineData("♥2 ♥K ♠3", "♥9 ♠2", "♥2 ♥K")] // a trick that is trumped already
    [InlineData("♣2 ♠3 ♠J", "♥9 ♠5", "♠J")] // trump higher
    [InlineData("♣2 ♠3", "♥9 ♠5", "♠3")] // trump all the same
    [InlineData("♣2 ♦3", "♥9 ♠5", "♣2 ♦3")]
    [InlineData("♣2 ♠3", "- -", "♣2")] // no trump has fallen yet
    [InlineData("♠3 ♠5", "- -", "♠3 ♠5")]
    public void Tricks_must_be_beaten(string hand, string trick, string playable)
    {
        Card?[] onTable = [.. trick.Split(' ').Select(card => card == "-" ? null : (Card?)Card.Parse(card)), null, null];
        Card[] cards = [.. hand.Split(' ').Select(Card.Parse)];
        Assert.Equal(playable, string.Join(' ', BatakRules.Playable(cards, onTable, 0, Suit.Spades, hasTrumpFallen: false)));
    }

    [Theory]
    [InlineData(5, "5 4 4 -5")]
    [InlineData(6, "-6 4 4 -6")]
    public void Who_misses_the_bid_or_takes_nothing_pays(int bid, string scores) =>
        Assert.Equal(scores, string.Join(' ', BatakRules.Score([5, 4, 4, 0], 0, bid)));
}
