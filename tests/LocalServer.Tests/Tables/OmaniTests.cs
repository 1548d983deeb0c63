using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class OmaniTests
{
    [Fact]
    public void After_each_trick_everybody_draws_and_the_trump_card_comes_last_and_stays_open()
    {
        var game = Begin();
        var trump = Stack(game, "stack_trump").Single();
        Assert.Equal(17, Stack(game, "stack_deck").Count);
        while (Stack(game, "stack_trump").Count > 0)
            game.GoOn();
        Assert.Equal([trump], Enumerable.Range(0, 6).SelectMany(seat => Stack(game, $"stack_pv_{seat}")));
        Assert.All(Enumerable.Range(0, 6), seat =>
            Assert.Equal(3, Stack(game, $"stack_p_{seat}").Count + Stack(game, $"stack_pv_{seat}").Count)
        );
        Assert.Empty(game.Show()["amwal"]!.SelectMany(cards => cards));
    }

    [Fact]
    public void Whoever_has_61_lays_off_a_counter_and_has_won_with_two_left()
    {
        var game = Begin();
        int[] counters = [8, 8];
        while (game.State != TableState.Over)
        {
            while (game.State == TableState.Playing)
                game.GoOn();
            var points = game.Show()["eats"]!.Select(taken => (int)taken).ToArray();
            Assert.Equal(120, points.Sum());
            var even = points.Where((_, seat) => seat % 2 == 0).Sum();
            if (even != 60)
                counters[even > 60 ? 0 : 1]--;
            Assert.Equal(counters, new[] { 0, 1 }.Select(side => Stack(game, $"stack_excluded_{side}").Count));
            Assert.Equal(counters.Contains(2) ? 8 : 5.5, game.Pause!.Value.TotalSeconds);
            while (game.State is not (TableState.Playing or TableState.Over))
                game.GoOn();
        }
        Assert.Contains(2, counters);
        Assert.All(game.Show()["final_result"]!["winners"]!, winner => Assert.Equal(Array.IndexOf(counters, 2), (int)winner[0]! % 2));
    }

    static TableGame Begin()
    {
        var game = BareGame.Make("Omani61");
        game.Deal();
        while (game.State != TableState.Playing)
            game.GoOn();
        return game;
    }

    static List<int> Stack(TableGame game, string name) =>
        [.. (game.Show()["hs"]!["stacks"]![name]?["contains_new"] ?? new JArray()).Select(card => (int)card["id"]!)];
}
