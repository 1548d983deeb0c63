/*
 * Checks the order of cards in a trick with spades as trump, and how the full pack is split into
 * playing cards and counters.
 */
using Quorzel.Rules.Cards;
using Quorzel.Rules.Omani;

namespace Quorzel.Rules.Tests;

public class OmaniTests
{
    // Spades are trump.
    [Theory]
    [InlineData("♥K ♥T ♥Q", 1)] // the ten stands above the king
    [InlineData("♥T ♥A ♣A", 1)]
    [InlineData("♥A ♠6 ♠7", 2)]
    public void The_highest_trump_takes_the_trick_or_else_the_highest_of_the_suit_led(string trick, int taker) =>
        Assert.Equal(taker, Omani61Rules.Order(Suit.Spades).Holder([.. trick.Split(' ').Select(card => (Card?)Card.Parse(card))], 0));

    /// <summary>
    /// The playing pack and both sides' counters must make up Card.Pack with nothing missing or
    /// doubled; sorting by value brings them into its order before they are compared.
    /// </summary>
    [Fact]
    public void All_cards_are_worth_120_and_the_low_ones_are_left_to_count_with()
    {
        Assert.Equal(120, Omani61Rules.Pack.Sum(Omani61Rules.ValueOf));
        Assert.Equal(
            Card.Pack,
            Omani61Rules.Pack.Concat(Omani61Rules.CountersOf(0)).Concat(Omani61Rules.CountersOf(1)).OrderBy(card => card.Value)
        );
        Assert.All([0, 1], side => Assert.Equal(Omani61Rules.Counters, Omani61Rules.CountersOf(side).Count));
    }
}
