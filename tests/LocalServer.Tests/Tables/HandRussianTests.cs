using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;
using Quorzel.Rules.Melds;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class HandRussianTests
{
    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void A_game_ends_with_an_empty_hand_or_after_three_rounds_of_passing(int players)
    {
        for (var seed = 0; seed < 5; seed++)
        {
            var game = BareGame.Make("HandRussian", seed, new() { ["num_players"] = players });
            game.Deal();
            for (var moves = 0; game.State != TableState.Over && moves < 2000; moves++)
                game.GoOn();
            var state = game.Show();
            int[] left = [.. Enumerable.Range(0, players).Select(seat => Stack(state, $"stack_p_{seat}").Count)];
            Assert.True(left.Contains(0) || (int)state["pass_count"]! == (int)state["end_pass_count"]!);
            var winners = state["final_result"]!["winners"]!.Select(winner => left[(int)winner[0]!]).Distinct();
            Assert.Equal(left.Distinct().Count() == 1 ? [] : [left.Min()], winners);
            var laid = Enumerable.Range(0, 10).Sum(row => Stack(state, $"stack_ontable_{row}").Count(card => card.Type != JTokenType.Null));
            Assert.Equal(Packs.WithoutJokers.Count, laid + left.Sum() + Stack(state, "stack_deck").Count);
        }
    }

    static JArray Stack(JObject state, string name) => (JArray)state["hs"]!["stacks"]![name]!["contains_new"]!;
}
