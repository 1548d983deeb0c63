/*
 * Checks the meld rules of five games on cards written as text, from the worth of one meld to the
 * best split of a whole hand. Each test picks its rules by name from one table, turns text into
 * cards through Read and compares the answer. The search test adds up its result with WorthOf, so
 * it can be relied on only while the first test passes. In the text, a mark after the rank adds 54
 * for the second deck, while * is card 52 and ** card 53.
 */
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.Rules.Tests;

public class MeldTests
{
    /// <summary>
    /// Keyed by text because attribute arguments must be constants and cannot hold a rules object.
    /// The tests share these instances, so a rule that kept state between calls would make one row
    /// depend on another.
    /// </summary>
    static readonly Dictionary<string, MeldRules> games = new()
    {
        ["hand"] = new HandRules(),
        ["concan"] = new HandRules { HasDeclared = true },
        ["banakil"] = new BanakilRules(),
        ["biriba"] = new BiribaRules(),
        ["shayeb"] = new ShayebRules(),
    };

    /// <summary>
    /// Zero stands for no meld, and halves compare exactly as doubles. In banakil ♥3 ♠2 ♥5 gives
    /// 0.5 + 2 + 0.5 = 3, the two counting for itself, whereas in hand * ♥5 ♥6 gives 4 + 5 + 6 =
    /// 15.
    /// </summary>
    [Theory]
    [InlineData("hand", "♥5 ♥6 ♥7", 18)]
    [InlineData("hand", "♥Q ♥K ♥A", 31)]
    [InlineData("hand", "♥3 ♥2 ♥A", 16)] // downwards too
    [InlineData("hand", "♥K ♥A ♥2", 0)]
    [InlineData("hand", "♥5 ♥7 ♥6", 0)]
    [InlineData("hand", "* ♥5 ♥6", 15)] // the joker counts as what it stands for
    [InlineData("hand", "♥5 ♥6 *", 18)]
    [InlineData("hand", "♥5 ♠5 ♦5 ♣5", 20)]
    [InlineData("hand", "♥5 ♠5 ♦5 ♣5 *", 0)]
    [InlineData("hand", "♥5 ♥5' ♦5", 0)]
    [InlineData("hand", "♥5 * **", 0)]
    [InlineData("hand", "♥5 ♥6", 0)]
    [InlineData("hand", "♥2 ♥3 ♥4 ♥5 * ♥7 ♥8 ** ♥T", 0)]
    [InlineData("concan", "♥2 ♥3 ♥4 ♥5 * ♥7 ♥8 ** ♥T", 54)] // but for a long run of whoever has declared
    [InlineData("concan", "♥2 ♥3 * ** ♥6", 0)]
    [InlineData("banakil", "♥3 ♥4 ♥5", 1.5)]
    [InlineData("banakil", "♥A ♥K ♥Q", 3)]
    [InlineData("banakil", "♥2 ♥3 ♥4", 0)]
    [InlineData("banakil", "♥A ♥2 ♥3", 0)]
    [InlineData("banakil", "* ♥3 ♥4", 0)]
    [InlineData("banakil", "♥3 ♠2 ♥5", 3)]
    [InlineData("banakil", "* ♠2 ♥5", 6.5)]
    [InlineData("banakil", "♥A * ♠2", 7)] // an ace can begin a run downwards
    [InlineData("banakil", "♥3 ♠3 ♣3", 1.5)]
    [InlineData("banakil", "♥A ♠A *", 6)]
    [InlineData("banakil", "♥A ♠A ♦2", 0)]
    [InlineData("banakil", "♥7 ♠7 ♣7", 0)]
    [InlineData("banakil", "♥3 ♥4 ♥5 ♥6 ♥7 ♥8 ♥9 ♥T ♥J ♥Q ♥K ♥A", 10)]
    [InlineData("biriba", "♠A ♠2 ♠3", 3.5)] // a two in its own place
    [InlineData("biriba", "♠2 ♥3 ♥4", 3)] // another stands for it
    [InlineData("biriba", "* ♥3 ♥4", 5)]
    [InlineData("biriba", "* ♥5 ♥7", 0)]
    [InlineData("biriba", "* ♣2 ♥4 ♥5", 0)]
    [InlineData("biriba", "♦K ♦A ♦2", 0)]
    [InlineData("biriba", "♥7 ♠7 ♣7", 0)]
    [InlineData("shayeb", "♥7 ♠7", 2)]
    [InlineData("shayeb", "♥7 *", 2)]
    [InlineData("shayeb", "* **", 0)]
    [InlineData("shayeb", "♥7 ♠7 ♣7", 0)]
    public void Cards_are_worth_something_where_they_make_a_meld(string game, string cards, double worth) =>
        Assert.Equal(worth, games[game].WorthOf(Read(cards)));

    /// <summary>
    /// Seven cards from ♥2 to ♥8 come out as three and four, since a cut after the fifth would
    /// leave two, too few for a meld.
    /// </summary>
    [Theory]
    [InlineData("hand", "♥4 ♥5 ♥6 ♥7 ♠7 ♦7", "♥4 ♥5 ♥6 ♥7")] // each as long as it can be, and no second thoughts
    [InlineData("hand", "♠2 ♥5 ♥6 ♥7 ♣9 ♦9 ♠9", "♥5 ♥6 ♥7|♣9 ♦9 ♠9")]
    [InlineData("hand", "♥2 ♥3 ♥4 ♥5 ♥6 ♥7 ♥8", "♥2 ♥3 ♥4|♥5 ♥6 ♥7 ♥8")] // more than five are cut
    [InlineData("shayeb", "♥Q ♠Q ♣Q ♥5", "♥Q ♠Q")]
    public void Melds_are_found_as_the_cards_lie(string game, string row, string melds)
    {
        var cards = Read(row);
        Assert.Equal(melds, string.Join('|', games[game].FindIn(cards, longest: 5).Select(range => string.Join(' ', cards[range]))));
    }

    /// <summary>
    /// The place is an index into the meld, or -1 for a refused card. The first row is dropped at 3
    /// and still goes to 0, so the cards count before the drop. Only the row with place 1 frees a
    /// joker, and the second assertion relies on that.
    /// </summary>
    [Theory]
    [InlineData("♥4 ♥5 ♥6", "♥3", 3, 0)]
    [InlineData("♥4 * ♥6", "♥7", 0, 3)]
    [InlineData("♥4 * ♥6", "♥5", 0, 1)] // takes the joker's place
    [InlineData("♥4 ♥5 ♥6", "♥8", 3, -1)]
    [InlineData("♥5 ♠5 *", "♦5", 0, 0)]
    public void A_card_is_laid_off_where_it_fits(string meld, string card, int dropped, int place)
    {
        var found = games["hand"].LayOff(Read(meld), Read(card)[0], dropped);
        Assert.Equal(place, found?.Place ?? -1);
        Assert.Equal(place == 1, found?.Freed is not null);
    }

    [Theory]
    [InlineData("♥4 ♥5 ♥6", "♥7", 0, "♥4 ♥5 ♥6 ♥7", false)]
    [InlineData("♥5 * ♥7", "♥6", 3, "♥5 ♥6 ♥7", false)]
    [InlineData("* ♥5 ♥6", "♥8", 3, "♥5 ♥6 * ♥8", true)] // the joker changes ends
    [InlineData("♥4 ♠2 ♥6", "♥5", 3, "♥4 ♥5 ♥6 ♠2", true)] // the two moves on, to either end
    [InlineData("♥3 ♠2 ♥5", "♥4", 0, "♥3 ♥4 ♥5 ♠2", false)] // but never where a two would lie
    [InlineData("♥5 ♥6 ♥7", "♠2", 0, "♠2 ♥5 ♥6 ♥7", true)]
    [InlineData("♥5 * ♥7", "♠2", 3, "♥5 * ♥7 ♠2", true)]
    [InlineData("♥A ♠A ♣A", "♦2", 0, "", false)]
    [InlineData("♥A ♠A *", "♣A", 0, "♥A ♠A ♣A", false)] // sets have no ends
    public void In_banakil_wild_cards_make_room(string meld, string card, int dropped, string longer, bool hasChoice)
    {
        var found = games["banakil"].LayOff(Read(meld), Read(card)[0], dropped);
        Assert.Equal(longer.Length == 0 ? [] : Read(longer), found?.Meld ?? []);
        // For a refused card the fallback compares the card with itself, so only the assertion
        // above decides.
        Assert.Equal(Read(card)[0], found?.Meld[found.Place] ?? Read(card)[0]);
        Assert.Equal(hasChoice, games["banakil"].HasChoice(Read(meld), Read(card)[0]));
    }

    /// <summary>
    /// In the first row three sevens (21) and ♣8 ♣9 ♣T (27) make 48; ♥5 ♥6 ♥7 (18) would break the
    /// sevens and leave 45.
    /// </summary>
    [Theory]
    [InlineData("hand", "♥7 ♣8 ♥5 ♠7 ♦7 ♥6 ♣9 ♣T", 48)] // ♥5 ♥6 ♥7 would bring less
    [InlineData("hand", "♥7 ♥7' ♥8 ♥8' ♥9 ♥9' ♠2", 48)]
    [InlineData("hand", "♥A ♠A ♥K * ♣4", 33)]
    [InlineData("banakil", "♥3 ♥5 ♠2 ♣A ♦A *", 9)]
    [InlineData("shayeb", "♥3 ♥5 ♠3 ♣A * ♦5", 6)]
    public void The_best_melds_are_found_in_any_order(string game, string hand, double worth)
    {
        var cards = Read(hand);
        var melds = new MeldSearch(games[game]).FindBest(cards);
        Assert.Equal(worth, melds.Sum(games[game].WorthOf));
        // No card may be made up and none used twice. ♥7 and ♥7' differ by deck, so both may
        // appear.
        Assert.All(melds.SelectMany(meld => meld), card => Assert.Contains(card, cards));
        Assert.Distinct(melds.SelectMany(meld => meld));
    }

    [Fact]
    public void Forty_cards_are_looked_through_in_time()
    {
        var random = new Random(5);
        var pack = Packs.WithTwoJokers.ToArray();
        random.Shuffle(pack);
        // Processor time leaves out waiting, but it is that of the whole process, so work on other
        // threads adds to it.
        var before = Environment.CpuUsage.TotalTime;
        Assert.NotEmpty(new MeldSearch(games["banakil"]).FindBest(pack[..40]));
        Assert.InRange((Environment.CpuUsage.TotalTime - before).TotalSeconds, 0, 15);
    }

    /// <summary>A dash marks the second deck, stars are jokers.</summary>
    static Card[] Read(string cards) =>
        [
            .. cards
                .Split(' ')
                .Select(text =>
                    text[0] == '*' ? new Card(51 + text.Length) : new Card(Card.Parse(text).Value + (text.Length > 2 ? 54 : 0))
                ),
        ];
}
