using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class FishingTests
{
    [Theory]
    [InlineData("Basra", 52)]
    [InlineData("Ronda", 40)]
    public void Every_card_is_taken_and_flies_to_its_taker(string module, int pack)
    {
        var game = BareGame.Make(module);
        var flown = new HashSet<int>();
        game.Deal();
        while (game.State is TableState.Dealing or TableState.Playing)
        {
            game.GoOn();
            foreach (
                var flight in game.TakeAnnouncements()
                    .Select(entry => entry.Command)
                    .Where(command => (string?)command[0] == "flushCertainCards")
            )
                Assert.All(flight[3]!, card => Assert.True(flown.Add((int)card["val"]!)));
        }
        Assert.Equal(pack, flown.Count);
        Assert.Equal(pack, game.Show()["hs"]!["num_eaten"]!.Sum(count => (int)count));
        Assert.All(game.Show()["hs"]!["stacks"]!.Values(), pile => Assert.Empty(pile["contains_new"]!));
    }

    [Theory]
    [InlineData("Basra")]
    [InlineData("Ronda")]
    public void Opponents_do_clearly_better_than_chance(string module)
    {
        var random = new Random(3);
        var won = 0;
        for (var i = 0; i < 60; i++)
        {
            var game = BareGame.Make(module, seed: i);
            game.Deal();
            while (game.State != TableState.Over)
            {
                if (game.Pause is null && game.ToAct[0] == 1 && Cards(game, "stack_p_1") is var hand)
                    Play(game, 1, hand[random.Next(hand.Length)]);
                else
                    game.GoOn();
            }
            if ((int)game.Show()["final_result"]!["winners"]![0]![0]! == 0)
                won++;
        }
        Assert.InRange(won, 45, 60);
    }

    [Fact]
    public void Blows_are_returned_up_to_ten()
    {
        var game = Lay("♥5 ♦5 ♣Q", "♠5 ♣5 ♣J");
        foreach (var card in new[] { "♠5", "♥5", "♣5", "♦5" })
        {
            Play(game, game.ToAct[0], Card.Parse(card).Value);
            if (game.Pause is not null)
                game.Continue();
        }
        Assert.Equal((1, 5, 10), (Points("darba", 0), Points("khamsa", 1), Points("ashra", 0)));
        // All four went to whoever had the last word.
        Assert.Equal([4, 0], game.Show()["hs"]!["num_eaten"]!.Select(count => (int)count));

        int Points(string category, int seat) => (int)game.Show()["track_scores"]![category]![seat]!;
    }

    [Theory]
    [InlineData("♥5 ♦5 ♣Q", "♠6 ♣6 ♣J", 0, 2, "4,5")] // the higher pair has the points of both
    [InlineData("♥5 ♦5 ♣Q", "♠5 ♣5 ♣J", 1, 1, "4,4")]
    [InlineData("♥5 ♦5 ♣Q", "♠6 ♣7 ♣J", 1, 0, ",")]
    public void Pairs_are_compared_once_they_have_been_played(string first, string second, int points, int others, string told)
    {
        var game = Lay(first, second);
        Assert.Equal(",", Told());
        while (Cards(game, "stack_p_0").Length + Cards(game, "stack_p_1").Length > 0)
            game.GoOn();
        Assert.Equal([points, others], game.Show()["track_scores"]!["ronda"]!.Select(won => (int)won));
        Assert.Equal(told, Told());

        string Told() => string.Join(',', game.Show()["last_ronda"]!);
    }

    /// <summary>A hand of Ronda in which seat 1 begins.</summary>
    static TableGame Lay(string first, string second)
    {
        var game = (CardGame)BareGame.Make("Ronda");
        game.Deal();
        game.Continue();
        Assert.True(
            game.Lay(
                new Dictionary<string, Card[]>
                {
                    ["stack_p_0"] = Read(first),
                    ["stack_p_1"] = Read(second),
                    ["stack_t_0"] = Read("♥A ♥2"),
                }
            )
        );
        return game;
    }

    static Card[] Read(string cards) => [.. cards.Split(' ').Select(Card.Parse)];

    static int[] Cards(TableGame game, string pile)
    {
        var state = new JObject();
        game.Describe(state, new Viewer(Viewer.Recording));
        return [.. state["hs"]!["stacks"]![pile]!["contains_new"]!.Select(card => (int)card["val"]!)];
    }

    static void Play(TableGame game, int seat, int card) =>
        Assert.Equal(Outcome.Done, game.Act(seat, new() { ["action"] = "move", ["card"] = card }));
}
