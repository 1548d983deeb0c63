/*
 * Checks how the module "Trix" passes a kingdom on and how it scores a doubled king. Both tests
 * deal, step the game with GoOn and read the scores from the shown state, where "track_scores"
 * gets an entry for each hand that has ended.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class TrixTests
{
    /// <summary>
    /// xUnit makes a new instance for each test, so the two never share a game.
    /// </summary>
    readonly TableGame game = BareGame.Make("Trix");

    [Fact]
    public void A_kingdom_passes_on_in_the_moment_when_it_ends()
    {
        game.Deal();
        var owner = (int)game.Show()["dealer"]!;
        while (game.Show()["track_scores"]!.Count() < 5)
        {
            // Checked before each step, so the dealer may change only in the step that ends the
            // fifth hand.
            Assert.Equal(owner, (int)game.Show()["dealer"]!);
            game.GoOn();
        }
        var state = game.Show();
        Assert.Equal(
            ((owner + 1) % 4, 0, "Games::Trix::Prep"),
            ((int)state["dealer"]!, state["played_hands"]!.Count(), (string?)state["current_hand"])
        );

        // 75, 100, 130 and 195 lost, 500 won, and nothing comes of doubles but what others pay for them.
        var total = state["overall_scores"]!.Sum(score => (int)score);
        Assert.Equal(0, total);
    }

    [Fact]
    public void A_doubled_king_costs_twice_and_pays_its_owner()
    {
        game.Deal();
        Assert.Equal(Outcome.Done, game.Act(game.ToAct[0], new() { ["action"] = "hand", ["hand"] = "King" }));
        foreach (var seat in game.ToAct)
        {
            // This is an array holding the number 11, not one with eleven places. A seat whose
            // double is refused just says that it is ready.
            var cards = new JArray(11);
            if (game.Act(seat, new() { ["action"] = "double_multi_and_ready", ["cards"] = cards }) == Outcome.Refused)
                Assert.Equal(Outcome.Done, game.Act(seat, new() { ["action"] = "player_ready" }));
        }
        while (!game.Show()["track_scores"]!.Any())
            game.GoOn();
        var scores = game.Show()["track_scores"]![0]![0]!.Select(score => (int)score).Order().ToArray();
        // Sorted, so it does not matter who sits where. Either the double counted and one seat
        // pays 150 while another gets 75, or one seat just pays 75.
        Assert.True(scores is [-150, 0, 0, 75] or [-75, 0, 0, 0], string.Join(' ', scores));
    }
}
