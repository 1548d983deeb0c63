/*
 * Checks the Baloot rules through short text: a rule name and cards written as suit and rank are
 * turned into a Duties value, and what it allows or calls a breach is compared with the expected
 * text. Projects and hand scores are checked with the purchase taken from the same value. Duty and
 * Parse do this reading for the theories, so a new case is normally one more data row. The three
 * purchases are readonly and shared by all cases.
 */
using Quorzel.Rules.Baloot;
using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Tests;

public class BalootTests
{
    /// <summary>
    /// Only hokm names a suit, so in the hokm rows spades are trump and hearts, diamonds and clubs
    /// are plain.
    /// </summary>
    static readonly Purchase sun = new(Sheryeh.Sun),
        hokm = new(Sheryeh.Hokm, Suit.Spades),
        tito = new(Sheryeh.Tito);

    /// <summary>
    /// The trick is written in the order of play, so its length tells whose card is the partner's:
    /// of two cards it is the first, of three the second. With ♥7 ♥K ♥8 the partner's king wins
    /// already and nobody follows, so a trump is not forced.
    /// </summary>
    [Theory]
    [InlineData("sun", "♠A ♥7", "♥K", "♥7")]
    [InlineData("sun", "♠A ♣7", "♥K", "♠A ♣7")]
    [InlineData("hokm", "♠7 ♣7", "", "♠7 ♣7")]
    [InlineData("hokm closed", "♠7 ♣7", "", "♣7")]
    [InlineData("hokm closed", "♠7 ♠8", "", "♠7 ♠8")]
    [InlineData("hokm", "♠7 ♠9 ♣7", "♠A", "♠9")] // the nine goes over the ace
    [InlineData("hokm", "♠7 ♠8 ♣7", "♠A", "♠7 ♠8")]
    [InlineData("hokm", "♠7 ♣7", "♥K", "♠7")] // trump if void
    [InlineData("hokm", "♠7 ♣7", "♥K ♥7", "♠7")] // the partner's king is not sure to win
    [InlineData("hokm ikka", "♠7 ♣7", "♥K ♥7", "♠7 ♣7")]
    [InlineData("hokm", "♠7 ♣7", "♥A ♥7", "♠7 ♣7")]
    [InlineData("hokm", "♠7 ♣7", "♥7 ♥K ♥8", "♠7 ♣7")]
    [InlineData("hokm", "♠J ♠8 ♣7", "♥7 ♥8 ♠Q", "♠J")] // go over the trump
    [InlineData("hokm", "♠7 ♠8 ♣7", "♥7 ♥8 ♠Q", "♠7 ♠8 ♣7")]
    [InlineData("tito", "♥9 ♥8 ♠J", "♥K", "♥9")]
    [InlineData("tito", "♥9 ♥8 ♠J", "♥J ♥A", "♥9 ♥8")]
    [InlineData("tito", "♥8 ♥7 ♠J", "♥K", "♥8 ♥7")]
    public void What_may_be_played(string rules, string hand, string trick, string playable) =>
        Assert.Equal(playable, string.Join(' ', Duty(rules, trick).Playable(Parse(hand))));

    /// <summary>
    /// The card held proves the breach: ♠A on ♥K is wrong in sun only because ♥7 was still in the
    /// hand. In the last row the player did trump, so holding ♣A proves nothing.
    /// </summary>
    [Theory]
    [InlineData("sun", "♥K", "♠A", "♥7", Breach.DidNotFollow)]
    [InlineData("hokm", "♥K", "♣A", "♠7", Breach.DidNotTrump)]
    [InlineData("hokm", "♠K", "♠7", "♠A", Breach.DidNotGoOver)]
    [InlineData("hokm closed", "", "♠7", "♣7", Breach.LedTrump)]
    [InlineData("hokm", "♥K", "♠7", "♣A", null)]
    public void Two_cards_prove_a_breach(string rules, string trick, string played, string held, Breach? breach) =>
        Assert.Equal(breach, Duty(rules, trick).BreachBy(Card.Parse(played), Card.Parse(held)));

    /// <summary>
    /// A card counts in one project only: four aces use up ♥A, so ♥K ♥Q ♥J remain as a sira and not
    /// as a longer run.
    /// </summary>
    [Theory]
    [InlineData("sun", "♥7 ♥8 ♥9 ♠K ♠Q ♠J ♠T ♣7", "50 sira")]
    [InlineData("sun", "♥A ♠A ♦A ♣A ♥K ♥Q ♥J ♥7", "400 sira")]
    [InlineData("hokm", "♥A ♠A ♦A ♣A ♥K ♥Q ♥J ♥7", "100 sira")]
    [InlineData("hokm", "♥7 ♥8 ♥9 ♥T ♥J ♥Q ♥K ♥A", "100 sira")]
    [InlineData("hokm", "♥9 ♠9 ♦9 ♣9 ♥K ♥J ♠K ♠7", "")]
    [InlineData("tito", "♥9 ♠9 ♦9 ♣9 ♥J ♠J ♦J ♣J", "600 500")]
    public void Projects_are_found(string rules, string hand, string names) =>
        Assert.Equal(names, string.Join(' ', Project.In(Parse(hand), Duty(rules, "").Purchase).Select(project => project.Name)));

    /// <summary>
    /// The buyer is side 0 and the count is his. A lost or multiplied hand goes to one side whole:
    /// in hokm 70 against 92 fails, and 16 times 4 gives the other side 64.
    /// </summary>
    [Theory]
    [InlineData("sun", 1, 65, "13 13", true)]
    [InlineData("sun", 1, 87, "18 8", true)]
    [InlineData("sun", 1, 60, "0 26", false)]
    [InlineData("hokm", 1, 86, "8 8", true)] // a six each: the buyer gives way
    [InlineData("hokm", 2, 90, "32 0", true)]
    [InlineData("hokm", 4, 70, "0 64", false)]
    [InlineData("hokm", HandScore.Qahwa, 90, "152 0", true)]
    [InlineData("tito", 1, 134, "14 12", true)]
    public void Points_are_shared_or_lost(string rules, int multiplier, int count, string scores, bool isMade)
    {
        var purchase = Duty(rules, "").Purchase;
        var score = HandScore.Of(
            purchase,
            0,
            multiplier,
            [count, purchase.Total - count],
            [
                [],
                [],
            ],
            null
        );
        Assert.Equal((scores, isMade), (string.Join(' ', score.Scores), score.IsMade));
    }

    [Fact]
    public void Projects_go_to_the_winner_except_king_and_queen()
    {
        // The buyer has 60 of 162 and loses, so side 1 gets 16 and 2 more for its sira, while the
        // 2 for Baloot stay with side 0.
        var sira = Project.In(Parse("♥7 ♥8 ♥9"), hokm)[0];
        Assert.Equal(
            [2, 18],
            HandScore
                .Of(
                    hokm,
                    0,
                    1,
                    [60, 102],
                    [
                        [Project.Baloot],
                        [sira],
                    ],
                    null
                )
                .Scores
        );
        // Now the loser holds the sira, and its 2 points still go to the winner.
        Assert.Equal(
            [0, 18],
            HandScore
                .Of(
                    hokm,
                    0,
                    1,
                    [60, 102],
                    [
                        [sira],
                        [],
                    ],
                    null
                )
                .Scores
        );
        // The last argument names the side that took everything, here side 0 against buyer 1,
        // which brings 44 instead of the usual 26.
        Assert.Equal(
            [44, 0],
            HandScore
                .Of(
                    sun,
                    1,
                    1,
                    [130, 0],
                    [
                        [],
                        [],
                    ],
                    0
                )
                .Scores
        );
    }

    /// <summary>
    /// Only the first letter chooses the purchase, and any letter but s and h means tito, so a
    /// misspelt name does not fail here.
    /// </summary>
    static Duties Duty(string rules, string trick) =>
        new(
            rules[0] == 's' ? sun
                : rules[0] == 'h' ? hokm
                : tito,
            Parse(trick),
            rules.EndsWith("closed", StringComparison.Ordinal),
            rules.EndsWith("ikka", StringComparison.Ordinal)
        );

    /// <summary>
    /// Dropping empty entries makes an empty text an empty array, which stands for a trick nobody
    /// has led to.
    /// </summary>
    static Card[] Parse(string cards) => [.. cards.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Card.Parse)];
}
