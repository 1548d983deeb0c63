using Newtonsoft.Json.Linq;

namespace Quorzel;

public static partial class QuorzelHandlers
{
    public static void VarduneLog(string eventName, JObject? payload) => VarduneLog(new JObjectEvent(eventName, payload));

    public static void VarduneLog(AbstractEvent @event) => VarduneWebSocket.Send(@event);
}
