using Newtonsoft.Json.Linq;

namespace Quorzel;

static class UnoActions
{
    public static void Send(JObject action) => GameStore.UpdateGameState(action);

    public static void Draw() => Send(new() { ["action"] = "draw_card" });

    /// <summary>Keeps the card that was drawn, or goes on after what has befallen the player.</summary>
    public static void Pass() => Send(new() { ["action"] = "pass" });

    public static void Uno() => Send(new() { ["action"] = "uno" });

    /// <summary>Of somebody who did not call uno.</summary>
    public static void CatchPlayer() => Send(new() { ["action"] = "uno", ["catch_player"] = true });

    /// <summary>Takes all cards of a penalty that has grown.</summary>
    public static void AcceptDrawChallenge() => Send(new() { ["action"] = "accept" });
}
