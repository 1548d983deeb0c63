using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>What the player does at the table. A card that is played goes to its place before the server has answered.</summary>
static class DealMoves
{
    static string Me => GameStore.GetMyIndex().ToString(CultureInfo.InvariantCulture);

    /// <summary>Plays a card of the hand.</summary>
    /// <param name="move">"val" and "toStack"; of some also "color", "doubled", "force_to_pay" and "abra_kadabra".</param>
    public static void MoveCards(JObject move)
    {
        if (!GameStore.IsMyTurn() || GameStore.InState("paused"))
            return;
        var sent = new JObject
        {
            ["action"] = "move",
            ["from_name"] = "stack_p_" + Me,
            ["to_name"] = move["toStack"],
            ["card"] = move["val"],
            ["color"] = move["color"],
            ["source"] = GameStore.Source,
        };
        foreach (var name in new[] { "doubled", "force_to_pay", "abra_kadabra", "chosen_card" })
        {
            if (move[name] is { } value)
                sent[name] = value;
        }
        SendMove(sent);
    }

    /// <summary>A rent with nothing attached.</summary>
    public static void ChargeRent(JObject move) =>
        SendMove(
            new()
            {
                ["action"] = "move",
                ["to_name"] = "stack_fire",
                ["from_name"] = "p_" + Me,
                ["color"] = move["color"],
                ["card"] = move["val"],
                ["abra_kadabra"] = move["abra_kadabra"],
            }
        );

    public static void PlaceBuilding(int value, string color, bool isCopy)
    {
        var move = new JObject
        {
            ["action"] = "move",
            ["from_name"] = "p_" + Me,
            ["to_name"] = "prop_" + Me,
            ["color"] = color,
            ["card"] = value,
        };
        if (isCopy)
            move["abra_kadabra"] = true;
        SendMove(move);
    }

    /// <summary>Gives a wild property on the table another colour.</summary>
    public static void ChangeColor(JObject opts) =>
        Send(
            new()
            {
                ["action"] = DealGame.Current.Rules.Recolouring,
                ["card"] = opts["val"],
                ["color"] = opts["color"],
                ["source"] = GameStore.Source,
            }
        );

    /// <summary>Answers what the server asks, or ends the turn.</summary>
    public static void Send(JObject action)
    {
        if (
            GameStore.Read("in_action") is JObject pending
            && (bool?)pending["abra_kadabra"] == true
            && action["action"].ToText().StartsWith("choose", StringComparison.Ordinal)
        )
            action["abra_kadabra"] = true;
        DealGameUI.Instance?.Wait();
        GameStore.UpdateGameState(action);
    }

    public static void Accept(bool hasSeen = false) =>
        Send(hasSeen ? new() { ["action"] = "accept_action", ["source"] = GameStore.Source } : new() { ["action"] = "accept_action" });

    public static void Stop(int card) => Send(new() { ["action"] = "stop_action", ["stop_cards"] = card });

    /// <summary>The card that was picked as actions name it: id, value and colour.</summary>
    public static JArray CardToJArray(JToken card) => [card["id"]!, card["val"]!, card["color"].ToText()];

    static void SendMove(JObject move)
    {
        Lay(move);
        DealGameUI.Instance?.Wait();
        GameStore.UpdateGameState(move);
    }

    /// <summary>Moves the card in the state as it is known here. If the server does not agree, it sends its own.</summary>
    static void Lay(JObject move)
    {
        var isCopy = (bool?)move["abra_kadabra"] == true;
        var held = isCopy
            ? DealHand.All("abra_kadabra").FirstOrDefault()
            : GameStore.GetMyStack().FirstOrDefault(card => JToken.DeepEquals(card["val"], move["card"]));
        var to = move["to_name"].ToText() is var name && name.Contains("fire", StringComparison.Ordinal) ? DealPlays.Discards : name;
        if (held is null || GameStore.Read($"hs.stacks.{to}.contains_new") is not JArray stack)
            return;
        var laid = (JObject)held.DeepClone();
        if (to.StartsWith("prop", StringComparison.Ordinal))
            (laid["val"], laid["color"]) = (move["card"], move["color"]);
        GameStore.GetStack("stack_p_" + Me).FirstOrDefault(card => JToken.DeepEquals(card, held))?.Remove();
        stack.Add(laid);
        DealGame.Current.PlayOwnMove(to);
        GameEventManager.TriggerEvent("change:gs:hs:stacks");
    }
}
