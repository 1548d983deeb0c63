using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class MeldTests
{
    [Theory]
    [InlineData("Handgame", 106)]
    [InlineData("HandPartner", 106)]
    [InlineData("HandDavov", 106)]
    [InlineData("HandDavovPartnerNew", 106)]
    [InlineData("Concan", 106)]
    [InlineData("Banakil", 106)]
    [InlineData("Biriba", 108)]
    [InlineData("Shayeb", 49)]
    public void No_card_is_lost_or_doubled(string module, int pack)
    {
        var game = BareGame.Make(module);
        game.Deal();
        for (var move = 0; game.State != TableState.Over; move++)
        {
            game.GoOn();
            var cards = game.Show()["hs"]!["stacks"]!.Values().SelectMany(pile => pile["contains_new"]!).Select(card => (int)card["id"]!).ToArray();
            Assert.Equal(pack, cards.Length);
            Assert.Distinct(cards);
            Assert.InRange(move, 0, 5000);
        }
    }

    /// <summary>The others lay down what there is, but draw only from the deck and burn any card.</summary>
    [Theory]
    [InlineData("Handgame")]
    [InlineData("Banakil")]
    [InlineData("Biriba")]
    public void Opponents_do_clearly_better_than_chance(string module)
    {
        var random = new Random(3);
        var (won, games) = (0, Soak.Times(12, 30));
        for (var i = 0; i < games; i++)
        {
            var game = BareGame.Make(module, seed: i, options: new() { ["num_players"] = 2 }, isQuick: module == "Biriba");
            game.Deal();
            while (game.State != TableState.Over)
            {
                if (game.Pause is null && game.ToAct[0] is var seat && seat % 2 == 1 && game.Choose(seat) is var action && (string?)action["action"] is "move" or "take_from_tf" or "take_fire")
                {
                    var hand = game.Show(seat)["hs"]!["stacks"]![$"stack_p_{seat}"]!["contains_new"]!;
                    action = (string?)action["to_name"] != "stack_table_fire" ? new() { ["action"] = "take_card" } : action;
                    if (action["card"] is not null) action["card"] = hand[random.Next(hand.Count())]![module == "Banakil" ? "id" : "val"];
                    if (game.Act(seat, action) == Outcome.Done) continue;
                }
                game.GoOn();
            }
            if (game.Show()["final_result"]!["winners"]!.Any(winner => (int)winner[0]! == 0)) won++;
        }
        Assert.InRange(won, games * 0.75, games);
    }
}
