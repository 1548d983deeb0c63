using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Vavader;

namespace Quorzel.LocalServer.Tests.Tables;

/// <summary>Is over as soon as a player says so or resigns, and has ended as the test says.</summary>
sealed class DecidedGame(GameSetup setup, Func<bool> wins) : VavaderGame(setup)
{
    public override bool KnowsResigning => true;

    public override bool CanResign(int seat) => true;

    public override Outcome Act(int seat, JObject action)
    {
        if ((string?)action["action"] != "decide")
            return base.Act(seat, action);
        Resign(seat);
        return Outcome.Done;
    }

    public override void Resign(int seat) => EndWith(seat % 2 == 0 == wins() ? [31, 0] : [0, 31]);

    public static async Task Play(TestClient client, long table)
    {
        foreach (var action in new[] { "start", "decide" })
            await client.Call("engine", "update_game_state", table, new JObject { ["action"] = action });
    }
}
