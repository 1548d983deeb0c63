using System.Collections.Specialized;

namespace Quorzel;

/// <summary>Opens links, from wherever they come.</summary>
public static partial class DeepLinking
{
    sealed class Run
    {
        public string? Waiting;
        public bool CanLoad,
            IsHeld;
        public NameValueCollection LastParams = [];
    }

    static readonly PerRun<Run> run = new(() => new());

    /// <summary>The query of the last link of ours.</summary>
    public static NameValueCollection lastDeepLinkParams => run.Value.LastParams;

    /// <summary>The player is asked something that comes before any link that waits.</summary>
    public static bool IsHeld
    {
        get => run.Value.IsHeld;
        set => run.Value.IsHeld = value;
    }

    /// <summary>A screen, popup or action for a link of ours; the browser for any other. It waits until home is up, and only the last one does.</summary>
    public static void GoTo(string? url)
    {
        Analytics.Log("LinkPressed: " + WithoutQuery(url));
        if (TryLoadRoute(url ?? ""))
            return;
        if (!run.Value.CanLoad)
        {
            run.Value.Waiting = url;
            return;
        }
        run.Value.Waiting = null;
        url = ToWebAddress(url ?? "");
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            return;
        if (GetScene(url) is null)
            WebView.LoadUrl(url, "");
    }

    /// <summary>The address as it may stand in a log: a query can hold a password.</summary>
    public static string WithoutQuery(string? url) => url?.Split('?')[0] ?? "";

    /// <summary>Home is up: opens the link that waits, if any.</summary>
    public static void CheckDeepLinks()
    {
        run.Value.CanLoad = true;
        if (!string.IsNullOrEmpty(run.Value.Waiting))
            GoTo(run.Value.Waiting);
    }

    /// <summary>Does what a link of ours stands for, and gives it back; none for any other link.</summary>
    public static string? GetScene(string url)
    {
        var address = new Uri(url);
        run.Value.LastParams = ParseQueryString(address.Query);
        if (!IsQuorzelURL(url))
            return null;
        if (IsAdjustURL(url))
        {
            if (GetQuorzelAdjustURL(url) is not { } meant)
                return url;
            address = meant;
            run.Value.LastParams = ParseQueryString(address.Query);
        }
        Route(address.AbsolutePath, run.Value.LastParams);
        return url;
    }

    public static void Route(string path, NameValueCollection queries) => AppInit.routes?.ExecCallback(path, queries);

    /// <summary>Nothing is decoded, and a piece without exactly one "=" has no value.</summary>
    public static NameValueCollection ParseQueryString(string text)
    {
        var queries = new NameValueCollection();
        foreach (var piece in text[(text.IndexOf('?') + 1)..].Split('&'))
        {
            var parts = piece.Split('=');
            queries.Add(parts[0], parts.Length == 2 ? parts[1] : "");
        }
        return queries;
    }
}
