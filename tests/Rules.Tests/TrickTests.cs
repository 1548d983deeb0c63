/*
 * Checks how cards are numbered, which of them may be played to a trick, and who holds it. Parse
 * reads hands from text, with x for card 52 and X for card 53, the jokers. Cards of a trick are
 * listed by seat, not in the order they were played, so Holder also needs the seat that led.
 */
using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Tests;

public class TrickTests
{
    /// <summary>
    /// A value is 54 for each deck, 13 for each suit and then the rank: 25 is 13 + 12, the last
    /// spade, and 80 is 54 + 26, the first diamond of the second deck.
    /// </summary>
    [Theory]
    [InlineData(0, 0, Suit.Hearts, 0)]
    [InlineData(25, 0, Suit.Spades, 12)]
    [InlineData(54 + 26, 1, Suit.Diamonds, 0)]
    [InlineData(53, 0, Suit.Jokers, 1)]
    public void Values_name_deck_suit_and_rank(int value, int deck, Suit suit, int rank)
    {
        var card = new Card(value);
        Assert.Equal((deck, suit, rank), (card.Deck, card.Suit, card.Rank));
        Assert.Equal(card, new Card(suit, rank, deck));
    }

    [Theory]
    [InlineData("♥2 ♥A ♠K", "♥9", "♥2 ♥A")]
    [InlineData("♥2 ♥A ♠K", "♣9", "♥2 ♥A ♠K")]
    [InlineData("♥2 ♥A ♠K", null, "♥2 ♥A ♠K")]
    [InlineData("♥2 X ♠K", "♦9", "X")] // jokers are trumps
    public void Suit_must_be_followed_if_it_can_be(string hand, string? led, string playable) =>
        Assert.Equal(Parse(playable), new Trick(Suit.Diamonds).Playable(Parse(hand), led is null ? null : Parse(led)[0]));

    // Seat 1 leads.
    [Theory]
    [InlineData("♥A ♥3 ♥K ♥9", null, 0)]
    [InlineData("♠A ♥3 ♠K ♥2", null, 1)]
    [InlineData("♠2 ♥3 ♥A ♠5", Suit.Spades, 3)]
    [InlineData("♥A ♣3 ♣K ♥K", Suit.Spades, 2)]
    [InlineData("♠A ♥3 x ♠5", Suit.Spades, 2)]
    public void Highest_trump_or_else_highest_of_the_suit_led_wins(string cards, Suit? trump, int winner) =>
        Assert.Equal(winner, new Trick(trump).Holder([.. Parse(cards).Select(card => (Card?)card)], 1));

    [Fact]
    public void A_game_may_rank_its_cards_anew()
    {
        // Both orders go from lowest to highest, so the ten stands above the king in plain suits,
        // and the jack and nine lead the trumps.
        var order = new Trick(Suit.Spades) { Plain = "789JQKTA", Trumps = "78QKTA9J" };
        Assert.Equal(
            ["♠J", "♠9", "♠A", "♥A", "♥T", "♥K"],
            Parse("♥K ♥A ♠A ♥T ♠9 ♠J").OrderByDescending(card => (card.Suit == Suit.Spades, order.Height(card))).Select(card => $"{card}")
        );
    }

    static Card[] Parse(string cards) =>
        [
            .. cards
                .Split(' ')
                .Select(text =>
                    text switch
                    {
                        "x" => new Card(52),
                        "X" => new Card(53),
                        _ => Card.Parse(text),
                    }
                ),
        ];
}
