using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Vavader;

namespace Quorzel.LocalServer.Tests.Tables;

/// <summary>Is over as soon as a player resigns, and has ended as the test says.</summary>
sealed class DecidedGame(GameSetup setup, Func<bool> wins) : VavaderGame(setup)
{
    public override bool KnowsResigning => true;

    public override bool CanResign(int seat) => true;

    public override void Resign(int seat) => EndWith(seat % 2 == 0 == wins() ? [31, 0] : [0, 31]);

    public static async Task Play(TestClient client, long table)
    {
        foreach (var action in new[] { "start", "resign" })
            await client.Call("engine", "update_game_state", table, new Newtonsoft.Json.Linq.JObject { ["action"] = action });
    }
}
