namespace Quorzel.Shared.UI.Chat;

/// <summary>The social view gives way to a search, and comes back.</summary>
static class SocialViewEventsManager
{
    static readonly PerRun<(Signal Begins, Signal Ends)> search = new(() => (new(), new()));

    public static Signal ActivateSearchMode => search.Value.Begins;

    public static Signal DeactivateSearchMode => search.Value.Ends;
}
