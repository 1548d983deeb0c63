using System.Collections.Specialized;

namespace Quorzel;

/// <summary>Opens links, from wherever they come.</summary>
public static partial class DeepLinking
{
    static readonly PerRun<NameValueCollection> lastParams = new(() => []);

    /// <summary>The query of the last link of ours.</summary>
    public static NameValueCollection lastDeepLinkParams => lastParams.Value;

    /// <summary>A screen, popup or action for a link of ours; the browser for any other. It waits until home is up.</summary>
    public static void GoTo(string? url) => NotYet.Say("Opening links");

    /// <summary>Home is up: opens the link that waits, if any.</summary>
    public static void CheckDeepLinks() { }
}
