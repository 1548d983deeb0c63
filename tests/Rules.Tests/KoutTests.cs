/*
 * Checks which cards may be played in Kout, how large the pack is and how the trumps rank. Cards
 * are written as plain numbers, where 13 to 25 are the spades.
 */
using Quorzel.Rules.Cards;
using Quorzel.Rules.Kout;

namespace Quorzel.Rules.Tests;

/// <summary>
/// A joker counts as a trump when it is led: on 52 the hand 3 20 53 must play 20, and without a
/// trump all is free. To lead one, a bid of 8 allows 52 only and a bid of 9 both.
/// </summary>
public sealed class KoutTests
{
    // Spades are trump; 52 and 53 are the jokers.
    [Theory]
    [InlineData("3 20 52 53", null, 8, "", "3 20 52")]
    [InlineData("3 20 52 53", null, 9, "", "3 20 52 53")]
    [InlineData("3 20 52 53", null, 7, "22 23 24", "3 20")]
    [InlineData("3 20 52 53", null, 0, "22 23 24 25", "3 20 52 53")]
    [InlineData("52 53", null, 0, "", "52 53")]
    [InlineData("3 20 53", 8, 0, "", "3 53")]
    [InlineData("20 53", 8, 0, "", "20 53")]
    [InlineData("3 20 53", 52, 0, "", "20")]
    [InlineData("3 53", 52, 0, "", "3 53")]
    public void Jokers_follow_freely_but_are_led_only_by_high_bidders_or_after_the_trumps(
        string hand,
        int? led,
        int bid,
        string played,
        string playable
    ) =>
        Assert.Equal(
            Cards(playable),
            KoutRules.Playable(Cards(hand), led is { } value ? new Card(value) : null, Suit.Spades, bid, Cards(played))
        );

    /// <summary>
    /// Distinct makes a doubled card fail: nine cards for 4 or 6 players are 36 or 54.
    /// </summary>
    [Theory]
    [InlineData(4, 36)]
    [InlineData(6, 54)]
    public void Everybody_gets_nine_cards(int players, int cards) => Assert.Equal(cards, KoutRules.Pack(players).Distinct().Count());

    [Fact]
    public void The_small_joker_stands_below_the_ace_of_trumps()
    {
        // Sorting first by being trump puts ace 12 of another suit last, and both jokers must
        // report spades as their suit.
        var order = KoutRules.Order(Suit.Spades, 4);
        Assert.Equal(
            [53, 25, 52, 24, 12],
            new[] { 12, 24, 25, 52, 53 }
                .Select(value => new Card(value))
                .OrderByDescending(card => (order.SuitOf(card) == Suit.Spades, order.Height(card)))
                .Select(card => card.Value)
        );
    }

    static Card[] Cards(string values) =>
        [
            .. values
                .Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(value => new Card(int.Parse(value, System.Globalization.CultureInfo.InvariantCulture))),
        ];
}
