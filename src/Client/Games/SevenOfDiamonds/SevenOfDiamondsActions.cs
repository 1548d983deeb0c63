/*
 * Sends the player's answer to the doubling question to the game state as a single action, either
 * to raise or to pass.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel;

static class SevenOfDiamondsActions
{
    public static void Double() => Send("double");

    public static void PassOnDoubling() => Send("pass_double");

    static void Send(string action) => GameStore.UpdateGameState(new JObject { ["action"] = action });
}
