namespace Quorzel;

/// <summary>What players do where tokens are spent.</summary>
public static partial class StoreAnalytics
{
    /// <param name="source">The place that wanted to spend them.</param>
    public static void LogNoEnoughTokens(string source)
    {
        Analytics.SendEvent("NoEnoughTokens", new() { ["source"] = source });
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new("no_enough_tokens_show", InterfaceEvent.ComponentType.home)));
    }
}
