namespace Quorzel;

public static class WebView
{
    /// <summary>Shows a web page. On a desktop that is the browser's work, and the title is the page's own.</summary>
    public static void LoadUrl(string? url, string title) => SystemBrowser.Open(url);
}
