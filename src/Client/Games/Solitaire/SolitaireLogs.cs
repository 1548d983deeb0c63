/*
 * Pairs an event name, given to the base class, with its JSON data.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel;

public sealed class SolitaireLogs(string eventName, JObject data) : AbstractEvent(eventName)
{
    public JObject Data = data;
}
