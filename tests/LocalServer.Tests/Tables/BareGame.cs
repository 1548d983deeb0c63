using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

/// <summary>A game without its table.</summary>
static class BareGame
{
    /// <summary>Less than players meet, and enough to win.</summary>
    public const int Foresight = 4000;

    public static TableGame Make(string module, int seed = 1, JObject? options = null, bool isQuick = false) =>
        TableGames.Make(
            new GameSetup(module, new Random(seed), new() { ["game_options"] = options }) { Quick = isQuick, Foresight = Foresight }
        )!;

    /// <param name="seat">Whose cards are seen.</param>
    public static JObject Show(this TableGame game, int seat = 0)
    {
        var state = new JObject();
        game.Describe(state, new Viewer(seat));
        return state;
    }

    /// <summary>Does what comes next: an opponent's choice, or the end of a pause.</summary>
    public static void GoOn(this TableGame game)
    {
        if (game.Pause is not null)
            game.Continue();
        else if (Enumerable.Range(0, game.Seats).Where(seat => game.OwnPause(seat) is not null).ToList() is [var resting, ..])
            game.Continue(resting);
        else
            Assert.Equal(Outcome.Done, game.Act(game.ToAct[0], game.Choose(game.ToAct[0])));
    }
}
