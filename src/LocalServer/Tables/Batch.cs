using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tables;

/// <summary>
/// What differs between two states, as commands for a client's copy. Clients watch exact paths: a change is
/// written whole at the top level, or one level below "hs", and never deeper.
/// </summary>
static class Batch
{
    const string Hand = "hs";

    // A client guesses at these when it plays a card, so they come along whenever cards moved.
    static readonly string[] TurnOfHand = ["player_turn"];
    static readonly string[] TurnOfTable = ["timeouts"];

    public static List<JToken> Between(JObject before, JObject after)
    {
        var (handBefore, hand) = (before[Hand] as JObject ?? [], after[Hand] as JObject ?? []);
        var cardsMoved = !JToken.DeepEquals(handBefore["stacks"], hand["stacks"]);
        return
        [
            .. Changes([Hand], handBefore, hand, cardsMoved ? TurnOfHand : []),
            .. Changes([], before, after, cardsMoved ? TurnOfTable : []),
        ];
    }

    static IEnumerable<JToken> Changes(string[] path, JObject before, JObject after, string[] always) =>
        from name in after.Properties().Select(property => property.Name).Union(before.Properties().Select(property => property.Name))
        where name != Hand && (always.Contains(name) || !JToken.DeepEquals(before[name], after[name]))
        select new JArray("change", path.Append(name).ToJson(), after[name] ?? JValue.CreateNull());
}
