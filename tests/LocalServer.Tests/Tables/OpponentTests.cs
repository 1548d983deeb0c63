using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;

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
    public void Opponents_play_as_a_beginner_should(string hand, string trick, int leader, string expected)
    {
        Card?[] onTable = [.. trick.Split(' ').Select(text => text == "-" ? null : (Card?)Parse(text)), null];
        Assert.Equal(Parse(expected), Beginner.Choose([.. hand.Split(' ').Select(Parse)], onTable, 3, leader, Suit.Spades));
    }

    [Fact]
    public void Opponents_bid_what_they_can_mostly_keep()
    {
        var random = new Random(5);
        var contracts = new List<(int Bid, bool Made)>();
        Assert.True(TableGames.TryGet("Vavader", out var make));
        while (contracts.Count < 500)
        {
            var game = make(new GameSetup("Vavader", random));
            game.Deal();
            while (game.State != TableState.Over)
            {
                if (game.Pause is not null) game.Continue();
                else Assert.Equal(Outcome.Done, game.Act(game.ToAct[0], game.Choose(game.ToAct[0])));
            }
            var state = new JObject();
            game.Describe(state, 0);
            contracts.AddRange(state["track_scores"]!.Select(hand => ((int)hand[2]!, (bool)hand[3]!)));
        }
        Assert.InRange(contracts.Average(contract => contract.Made ? 1.0 : 0), 0.6, 0.9);
        Assert.InRange(contracts.Average(contract => contract.Bid), 7.2, 9);
    }

    static Card Parse(string text) => Card.Pack.Single(card => card.ToString() == text);
}
