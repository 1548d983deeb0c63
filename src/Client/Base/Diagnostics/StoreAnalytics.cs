namespace Quorzel;

/// <summary>What players do where tokens are spent.</summary>
public static partial class StoreAnalytics
{
    static readonly PerRun<bool> storeOpenedByDeepLink = new(() => false);

    /// <summary>The next visit tells that a link has led there.</summary>
    public static void StoreOpenedByDeepLink() => storeOpenedByDeepLink.Value = true;

    /// <param name="tabName">None for the first.</param>
    public static void LogStoreOpen(string? tabName)
    {
        Analytics.SendEvent(
            "StoreSeen",
            new() { ["tab"] = string.IsNullOrEmpty(tabName) ? "Offers" : tabName, ["byDeepLink"] = storeOpenedByDeepLink.Value }
        );
        storeOpenedByDeepLink.Value = false;
    }

    /// <param name="source">The place that wanted to spend them.</param>
    public static void LogNoEnoughTokens(string source)
    {
        Analytics.SendEvent("NoEnoughTokens", new() { ["source"] = source });
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new("no_enough_tokens_show", InterfaceEvent.ComponentType.home)));
    }
}
