using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

/// <summary>Effects for cards that are played at the right moment.</summary>
public sealed class MomentTests
{
    const int AceOfTrumps = 8300,
        Bought = 8301,
        KingOfHearts = 8320;

    [Theory]
    [InlineData("Vavader", AceOfTrumps, true)]
    [InlineData("Vavader", Bought, false)]
    [InlineData("Vavader", KingOfHearts, false)]
    [InlineData("Trix", KingOfHearts, true)]
    public void Only_a_moment_that_one_has_goes_with_the_card_it_is_for(string module, int moment, bool isSeen)
    {
        var game = BareGame.Make(module);
        game.Deal();
        while (true)
        {
            game.TakeAnnouncements();
            var seat = game.ToAct.FirstOrDefault(-1);
            if (
                seat >= 0
                && game.Pause is null
                && game.Show(seat)["moment_triggers"]!.FirstOrDefault(trigger => (string?)trigger["type"] != "trump_on_suit") is { } trigger
            )
            {
                Assert.Empty(game.Show((seat + 1) % 4)["moment_triggers"]!);
                Assert.Equal(
                    Outcome.Done,
                    game.Act(
                        seat,
                        new()
                        {
                            ["action"] = "move",
                            ["card"] = trigger["card"]!["val"],
                            ["moment_id"] = moment,
                        }
                    )
                );
                var seen = game.TakeAnnouncements()
                    .Where(static entry => (string?)entry.Command[0] == "playAnimation")
                    .Select(static entry => entry.Command[3])
                    .ToList();
                Assert.Equal(isSeen, seen is [JObject announced] && JToken.DeepEquals(announced["card_id"], trigger["card"]!["id"]));
                return;
            }
            game.GoOn();
        }
    }
}
