using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

/// <summary>A game without its table.</summary>
static class BareGame
{
    public static TableGame Make(string module, int seed = 1, JObject? options = null) =>
        TableGames.Make(new GameSetup(module, new Random(seed), new() { ["game_options"] = options }))!;

    public static JObject Show(this TableGame game)
    {
        var state = new JObject();
        game.Describe(state, new Viewer(0));
        return state;
    }

    /// <summary>Does what comes next: an opponent's choice, or the end of a pause.</summary>
    public static void GoOn(this TableGame game)
    {
        if (game.Pause is not null) game.Continue();
        else Assert.Equal(Outcome.Done, game.Act(game.ToAct[0], game.Choose(game.ToAct[0])));
    }
}
