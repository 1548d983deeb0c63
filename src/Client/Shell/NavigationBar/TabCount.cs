namespace Quorzel;

/// <summary>Counts what waits behind a tab of the navigation bar. The tab shows the sum of all its counts.</summary>
public abstract class TabCount : HubEntry
{
    /// <summary>The tab's screen, such as "Store".</summary>
    public abstract string Tab { get; }

    public abstract int Count { get; }
}
