using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>What players do where tokens are spent.</summary>
public static partial class StoreAnalytics
{
    static readonly PerRun<bool> storeOpenedByDeepLink = new(() => false);

    /// <summary>The next visit tells that a link has led there.</summary>
    public static void StoreOpenedByDeepLink() => storeOpenedByDeepLink.Value = true;

    /// <param name="tabName">None for the first.</param>
    /// <param name="innerTabName">The section that is to open there, if any.</param>
    public static void LogStoreOpen(string? tabName, string? innerTabName = null)
    {
        var seen = new JObject { ["tab"] = string.IsNullOrEmpty(tabName) ? "Offers" : tabName };
        if (innerTabName is not (null or "" or "default"))
            seen["innerTab"] = innerTabName;
        seen["byDeepLink"] = storeOpenedByDeepLink.Value;
        Analytics.SendEvent("StoreSeen", seen);
        storeOpenedByDeepLink.Value = false;
    }

    /// <param name="source">The place that wanted to spend them.</param>
    public static void LogNoEnoughTokens(string source)
    {
        Analytics.SendEvent("NoEnoughTokens", new() { ["source"] = source });
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new("no_enough_tokens_show", InterfaceEvent.ComponentType.home)));
    }
}
