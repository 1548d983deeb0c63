using Quorzel.Rules.Cards;
using Quorzel.Rules.Fishing;

namespace Quorzel.Rules.Tests;

public class FishingTests
{
    [Theory]
    [InlineData("♥5", "♠5 ♦K ♣5", "♠5 ♣5", false)] // all that are equal
    [InlineData("♥9", "♠9 ♦4 ♣5 ♠K", "♠9 ♦4 ♣5", false)] // and what adds up
    [InlineData("♥9", "♦A ♣3 ♠5 ♥6", "♦A ♣3 ♠5", false)] // rather three cards than two
    [InlineData("♥T", "♦3 ♣7 ♠4 ♥6 ♦2", "♦3 ♣7 ♠4 ♥6", false)]
    [InlineData("♥8", "♣2 ♠6 ♦2", "♣2 ♠6", false)] // rather the card that counts
    [InlineData("♥Q", "♦Q ♣5 ♠6", "♦Q", false)] // pictures are no numbers
    [InlineData("♥K", "♦Q", "", false)]
    [InlineData("♥K", "♦K", "♦K", true)]
    [InlineData("♥6", "♦A ♣5 ♠2 ♥4", "♦A ♣5 ♠2 ♥4", true)]
    [InlineData("♥J", "♦A ♣K", "♦A ♣K", false)] // a jack takes all, but makes no basra
    [InlineData("♦7", "♦A ♣9", "♦A ♣9", true)] // the seven of diamonds does, with ten at most
    [InlineData("♦7", "♦A ♣9 ♠2", "♦A ♣9 ♠2", false)]
    [InlineData("♦7", "♣K", "♣K", false)]
    [InlineData("♥J", "", "", false)]
    public void A_card_takes_its_equals_and_what_adds_up_to_it(string played, string table, string taken, bool isBasra)
    {
        var (card, cards) = (Card.Parse(played), Read(table));
        var found = BasraRules.Taken(card, cards);
        Assert.Equal(taken.Split(' ').Order(), string.Join(' ', found).Split(' ').Order());
        Assert.Equal(isBasra, BasraRules.IsBasra(card, cards, found));
    }

    [Fact]
    public void A_pack_of_basra_is_worth_thirteen_and_thirty_for_most_cards()
    {
        Assert.Equal(13, Card.Pack.Sum(BasraRules.WorthOf));
        Assert.Equal([0, 30], new[] { 26, 27 }.Select(BasraRules.PointsForMost));
    }

    [Theory]
    [InlineData("♥5", "♠5 ♦6 ♣7 ♠T ♥Q", "♠5 ♦6 ♣7 ♠T")] // no eight and nine in between
    [InlineData("♥A", "♠A ♦2 ♣4", "♠A ♦2")]
    [InlineData("♥Q", "♠Q ♦A", "♠Q")]
    [InlineData("♥5", "♦6", "")]
    public void In_ronda_a_card_takes_its_equal_and_those_that_follow(string played, string table, string taken) =>
        Assert.Equal(taken, string.Join(' ', RondaRules.Taken(Card.Parse(played), Read(table))));

    [Fact]
    public void Ronda_has_forty_cards() => Assert.Equal(40, RondaRules.Pack.Count);

    static Card[] Read(string cards) => [.. cards.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Card.Parse)];
}
