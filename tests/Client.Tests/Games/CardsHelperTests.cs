/*
 * Checks the static card helpers with fixed inputs: text to number and number to name, runs with a
 * wild card, and the comparison of cards. No table, scene or game state is needed.
 */
using Quorzel.Games.Cards;

namespace Quorzel.Client.Tests.Games;

public class CardsHelperTests
{
    /// <summary>
    /// Suits follow each other in steps of 13 (hearts, spades, diamonds, clubs) and the second deck
    /// adds 54: the ace of spades is 13 + 12 + 54 = 79. Joker 2 stays 53 even with deck 1.
    /// </summary>
    [Theory]
    [InlineData("10h", 0, 8, "10 Heart")]
    [InlineData("as", 1, 79, "Ace Spade")]
    [InlineData("qd", 1, 90, "Queen Diamond")]
    [InlineData("kc", 0, 50, "King Club")]
    [InlineData("3h", 1, 55, "3 Heart")]
    [InlineData("j2", 1, 53, "Joker 2")]
    public void Cards_are_written_and_named(string text, int deck, int value, string name)
    {
        Assert.Equal(value, CardsHelper.GetCardValue(text, deck));
        Assert.Equal(name, CardsHelper.GetName(new(value, 1)));
    }

    [Theory]
    [InlineData("")]
    [InlineData("h")]
    [InlineData("xh")]
    [InlineData("9x")]
    public void What_is_no_card_is_refused(string text) => Assert.Throws<FormatException>(() => CardsHelper.GetCardValue(text, 0));

    /// <summary>
    /// Rank 0 is wild but may also stand for itself, as in 0 1 2. In 6 0 4 it fills the 5 of a
    /// falling run; in 0 11 12 11 it cannot help, as the run turns back.
    /// </summary>
    [Theory]
    [InlineData("3 4 5", true)]
    [InlineData("5 4 3", true)]
    [InlineData("3 5 7", false)]
    [InlineData("3 4 4", false)]
    [InlineData("0 4 5", true)]
    [InlineData("6 0 4", true)]
    [InlineData("4 5 0", true)]
    [InlineData("0 1 2", true)]
    [InlineData("0 12", true)]
    [InlineData("0 11 12 11", false)]
    public void A_wild_two_fills_a_run(string ranks, bool isRun) =>
        Assert.Equal(isRun, CardsHelper.IsSequentialWithWildCard([.. ranks.Split(' ').Select(int.Parse)], wildCard: 0));

    [Fact]
    public void A_card_that_lacks_something_is_none_from_its_left()
    {
        var half = new CardInfo(null, 4);
        CardInfo? none = null;
        // The operator is not symmetric: a card without a value equals null from the left, but
        // null does not equal it, so swapping operands changes the result.
        Assert.True(half == none);
        Assert.False(none == half);
        Assert.True(new CardInfo(3, 4) == new CardInfo(3, 4));
        Assert.False(CardsHelper.HasChanged([new(3, 4)], [new(3, 4)]));
        // In a list the shared second number 4 is enough for a match, though the values 5 and 3
        // differ; the same entries in an array do not match. Null entries are passed over.
        Assert.True(CardsHelper.ContainsCard(new List<CardInfo?> { null, new(5, 4) }, new(3, 4)));
        Assert.False(CardsHelper.ContainsCard(new CardInfo?[] { null, new(5, 4) }, new(3, 4)));
    }
}
