/*
 * Sends inventory events to the log, each marked with the my_items component type.
 */
namespace Quorzel.MyItems;

static class MyItemsAnalytics
{
    public static void LogEvent(string eventName, Dictionary<string, string?>? data = null) =>
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new(eventName, InterfaceEvent.ComponentType.my_items, data)));
}
