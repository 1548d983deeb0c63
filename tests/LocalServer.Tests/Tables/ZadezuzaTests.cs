/*
 * Plays whole games of "Zadezuza" and "ZadezuzaComplex" and counts how often the even seats,
 * played by GoOn, beat the odd ones. Play runs one game, and Any picks a random action for an odd
 * seat from the moves its shown state offers. Each such action must be accepted, so the games also
 * check that what is offered can really be done.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class ZadezuzaTests
{
    [Theory]
    [InlineData("Zadezuza", 4)]
    [InlineData("ZadezuzaComplex", 4)]
    [InlineData("Zadezuza", 2)]
    public void Opponents_do_clearly_better_than_players_who_take_any_of_the_moves_offered(string module, int players)
    {
        var random = new Random(3);
        var games = Soak.Times(10, 40);
        // All games draw on one generator, for the setup as well as for the moves, so they differ
        // from each other but repeat from run to run.
        var won = Enumerable.Range(0, games).Count(_ => Play(module, players, random) % 2 == 0);
        Assert.InRange(won, games * 0.7, games);
    }

    /// <summary>Gives one of the winners. Odd seats play by chance.</summary>
    static int Play(string module, int players, Random random)
    {
        var game = TableGames.Make(new GameSetup(module, random, new() { ["num_players"] = players }))!;
        game.Deal();
        while (game.State != TableState.Over)
        {
            if (game.Pause is not null || game.ToAct[0] % 2 == 0)
                game.GoOn();
            else
                Assert.Equal(Outcome.Done, game.Act(game.ToAct[0], Any(game.Show(game.ToAct[0]), game.ToAct[0], random)));
            var cells = game.Show()["hs"]!["pawns"]!.Select(pawn => (int)pawn["pos"]!).ToArray();
            // After each step, no two pawns may stand on the same cell.
            Assert.Equal(cells.Length, cells.Distinct().Count());
        }
        return (int)game.Show()["final_result"]!["winners"]![0]![0]!;
    }

    /// <summary>
    /// A turn takes two actions: a card is thrown first, and then what it allows is done. "threw"
    /// tells which of them is due.
    /// </summary>
    static JObject Any(JObject state, int seat, Random random)
    {
        var actions = ((JArray)state["valid_actions"]!).ToDictionary(card => (int)card["val"]!, card => (JArray)card["actions"]!);
        if (!(bool)state["hs"]!["threw"]!)
        {
            // A card without actions is thrown only if no card in the hand has any.
            JToken[] hand = [.. state["hs"]!["stacks"]![$"stack_p_{seat}"]!["contains_new"]!],
                useful = [.. hand.Where(card => actions[(int)card["val"]!].Count > 0)];
            return new() { ["action"] = "move", ["card"] = One(useful.Length > 0 ? useful : hand)["id"] };
        }
        var action = One([.. actions[(int)state["last_thrown"]!["card"]!]]);
        // Stays null for an action without options, and then "steps" is sent as null too.
        var option = action["options"] is JArray { Count: > 0 } options ? One([.. options]) : null;
        // An option with steps that names another pawn than the action does shares the card
        // between two pawns.
        var isSplit = option?["steps"] is not null && (int)option["id"]! != (int)action["id"]!;
        // For a split the whole option goes into "steps", as it names the second pawn; otherwise
        // the option's number of steps is sent, or its id if it has none.
        return new()
        {
            ["action"] = action["action"],
            ["pawn"] = action["id"],
            ["steps"] = isSplit ? option : option?["steps"] ?? option?["id"],
        };

        JToken One(JToken[] tokens) => tokens[random.Next(tokens.Length)];
    }
}
