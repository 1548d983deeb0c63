namespace Quorzel;

/// <summary>Opens a page of our site, such as the rules of competitions.</summary>
sealed class WebViewButton : Component
{
    public const string CompetitionRules = "Competition Rules";

    /// <summary>Of the site.</summary>
    public string page { get; init; } = "";

    /// <summary>An address of its own, in place of the <see cref="page"/>.</summary>
    public string? url { get; set; }

    public string title { get; set; } = "";

    public void OpenURL()
    {
        CompetitionsAnalytics.LogInAppButton("Rules", "All Competitions");
        WebView.LoadUrl(url ?? QuorzelHandlers.GetDeepLink() + page, title == CompetitionRules ? I18n.T("competitions.rules") : title);
    }
}
