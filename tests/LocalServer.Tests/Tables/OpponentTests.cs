using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Leekha;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class OpponentTests
{
    // Seat 3 is to play, seat 1 is the partner, spades are trump.
    [Theory]
    [InlineData("♥K ♥J ♥3", "♥5 ♥Q ♥T", 0, "♥3")] // the partner's queen is good
    [InlineData("♥A ♥J ♥3", "♥5 ♥2 ♥T", 0, "♥J")] // win cheaply
    [InlineData("♥9 ♥4 ♥3", "♥5 ♥2 ♥T", 0, "♥3")] // lost: throw low
    [InlineData("♠2 ♠A ♣3", "♥5 ♥2 ♥T", 0, "♠2")] // a small trump will do
    [InlineData("♠2 ♣A ♣4", "♥5 ♥K ♥T", 0, "♣4")] // spare the trump for a trick that needs it
    [InlineData("♥A ♥J ♥3", "- - ♥T", 2, "♥A")] // others are still to come: make sure
    [InlineData("♥K ♣A ♣4 ♠3", "- - -", 3, "♣A")] // cash an ace
    public void Opponents_who_want_tricks_play_as_a_beginner_should(string hand, string trick, int leader, string expected) =>
        Assert.Equal(expected, Choose(new Beginner(new Trick(Suit.Spades), Aim.Take), hand, trick, leader));

    // As above, but without trumps; hearts, ♠Q and ♦T cost.
    [Theory]
    [InlineData("♠J ♠K ♠3", "♠A ♠2 ♠5", 0, "♠K")] // as high as it goes without taking the trick
    [InlineData("♠Q ♠J ♠3", "♠A ♠2 ♠5", 0, "♠Q")] // the worst card on whoever takes the trick
    [InlineData("♠Q ♠J ♠3", "♠2 ♠A ♠5", 0, "♠J")] // but not on the partner
    [InlineData("♦K ♦J", "♦3 ♦2 ♦5", 0, "♦K")] // takes it anyway, with the highest
    [InlineData("♠A ♠2 ♥A", "- - -", 3, "♠2")] // leads low
    public void Opponents_who_avoid_tricks_stay_below(string hand, string trick, int leader, string expected) =>
        Assert.Equal(expected, Choose(new Beginner(new Trick(), Aim.Avoid) { Cost = Penalties.Of }, hand, trick, leader));

    [Theory]
    [InlineData(1, "♥A")]
    [InlineData(0, "♥J")]
    public void Opponents_who_want_so_many_tricks_take_no_more(int missing, string expected) =>
        Assert.Equal(expected, Choose(new Beginner(new Trick(), Aim.Exactly(missing)), "♥A ♥J ♥3", "- - ♥Q", 2));

    [Theory]
    [InlineData("Vavader")]
    [InlineData("TarneebEgyptian")]
    public void Opponents_bid_what_they_can_mostly_keep(string module)
    {
        var hands = HandsOf(module);
        Assert.InRange(hands.Average(hand => (bool)hand.First(part => part.Type == JTokenType.Boolean) ? 1.0 : 0), 0.6, 0.9);
        Assert.InRange(hands.Average(hand => (int)hand[2]!), 7.2, 9);
    }

    [Theory]
    [InlineData("TarneebSyrian41")]
    [InlineData("Tarneeb400")]
    public void Opponents_who_bid_for_themselves_mostly_keep_it(string module)
    {
        var scores = HandsOf(module).SelectMany(hand => hand[0]!).Select(score => (int)score).ToList();
        Assert.InRange(scores.Average(score => score > 0 ? 1.0 : 0), 0.6, 0.9);
    }

    public static TheoryData<string> GamesOfCards => [.. TableGames.Modules.Where(module => BareGame.Make(module) is TrickGame)];

    [Theory]
    [MemberData(nameof(GamesOfCards))]
    public void Opponents_do_clearly_better_than_chance(string module)
    {
        var random = new Random(3);
        var winners = Enumerable.Range(0, 40).SelectMany(_ => Play(module, random, chance: [1, 3])["final_result"]!["winners"]!).ToList();
        Assert.InRange(winners.Average(winner => (int)winner[0]! % 2 == 0 ? 1.0 : 0), 0.7, 1);
    }

    static List<JToken> HandsOf(string module)
    {
        var random = new Random(5);
        return [.. Enumerable.Range(0, 40).SelectMany(_ => Play(module, random, chance: [])["track_scores"]!)];
    }

    /// <summary>Plays a whole game, and shows its end.</summary>
    /// <param name="chance">The seats that play any allowed card.</param>
    static JObject Play(string module, Random random, int[] chance)
    {
        var game = TableGames.Make(new GameSetup(module, random))!;
        game.Deal();
        while (game.State != TableState.Over)
        {
            if (game.State == TableState.Playing && game.Pause is null && chance.Contains(game.ToAct[0]))
            {
                var seat = game.ToAct[0];
                var tricks = (TrickGame)game;
                var cards = tricks.HandOf(seat).ToArray();
                random.Shuffle(cards);
                if (!cards.Any(card => game.Act(seat, tricks.MoveOf(seat, card)) == Outcome.Done))
                    game.GoOn();
            }
            else
            {
                game.GoOn();
            }
        }
        return game.Show();
    }

    static string Choose(Beginner beginner, string hand, string trick, int leader)
    {
        Card?[] onTable = [.. trick.Split(' ').Select(text => text == "-" ? null : (Card?)Card.Parse(text)), null];
        Card[] cards = [.. hand.Split(' ').Select(Card.Parse)];
        return beginner.Choose(cards, cards, onTable, 3, leader).ToString();
    }
}
