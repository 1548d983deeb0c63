using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>What players of Shayeb do, and what the state lets them do.</summary>
public static class ShayebActions
{
    public static bool AllPlayersPassed => GameStore.Read("passed") is not JArray passed || passed.All(static has => (bool)has);

    /// <summary>Whoever is to move has not drawn a card yet.</summary>
    public static bool MustDraw => GameStore.Read("took_card") is JValue { Value: false };

    public static void TakeCard() => Send(new() { ["action"] = "take_card" });

    public static void Pass() => Send(new() { ["action"] = "pass" });

    /// <param name="pairs">Each as the ids of its cards. In the first part that ends the turn.</param>
    public static void DiscardAndPass(JArray pairs) =>
        Send(new() { ["action"] = AllPlayersPassed ? "discard" : "discard_and_pass", ["cards"] = pairs });

    static void Send(JObject action) => GameStore.UpdateGameState(action);
}
