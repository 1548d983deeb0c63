namespace Quorzel.Collectables;

/// <summary>Pages that explain the collectables. Their addresses stand in the texts, since they may differ by language.</summary>
static class CollectablePages
{
    public static void Open(string term)
    {
        if (Uri.TryCreate(new Uri(QuorzelHandlers.GetDeepLink()), I18n.TFixer(term), out var address))
            WebView.LoadUrl(address.AbsoluteUri, "");
    }
}
