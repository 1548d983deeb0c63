/*
 * Hands events to VarduneWebSocket.Send, either directly or after a random draw.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel;

public static partial class QuorzelHandlers
{
    static readonly PerRun<Random> sampling = new(Randomness.Generator);

    public static void VarduneLog(string eventName, JObject? payload) => VarduneLog(new JObjectEvent(eventName, payload));

    public static void VarduneLog(AbstractEvent @event) => VarduneWebSocket.Send(@event);

    /// <summary>Sends about that part of the events.</summary>
    public static void VarduneLogWithSample(AbstractEvent @event, float sampleRate)
    {
        // NextSingle gives 0 up to but not including 1, so 0 sends nothing, 1 everything and 0.25
        // about a quarter.
        if (sampleRate > sampling.Value.NextSingle())
            VarduneLog(@event);
    }
}
