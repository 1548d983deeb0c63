namespace Quorzel;

/// <summary>What lies below every request: the server's address, headers and cookies, and the way to the monitoring service.</summary>
public static partial class QuorzelHandlers
{
    /// <summary>Where the stand-in server listens when it runs by itself.</summary>
    const string UsualServer = "http://localhost:5080";

    static readonly PerRun<string> webUrl = new(() => UsualServer);
    static readonly PerRun<string> activeWebUrl = new(() => "");

    /// <summary>The server, without a closing slash.</summary>
    public static string WEB_URL
    {
        get => webUrl.Value;
        set
        {
            webUrl.Value = value;
            ResetWebURLConfiguration();
        }
    }

    /// <summary>The server with the language that it should speak; closes with a slash.</summary>
    public static string GetActiveWebURL()
    {
        if (!IsWebUrlConfigured())
            ConfigureActiveWebUrl();
        return activeWebUrl.Value;
    }

    public static bool IsWebUrlConfigured() => activeWebUrl.Value != "";

    public static void ConfigureActiveWebUrl()
    {
        webUrl.Value = StorageHelper.ReadStorage(StorageHelper.WebURL, WEB_URL);
        activeWebUrl.Value = $"{WEB_URL}/{I18n.Locale()}/";
    }

    /// <summary>The language or the server is another one.</summary>
    public static void ResetWebURLConfiguration() => activeWebUrl.Value = "";

    public static bool IsStaging() =>
        WEB_URL.Contains("test", StringComparison.Ordinal)
        || WEB_URL.Contains("aws-staging", StringComparison.Ordinal)
        || WEB_URL.Contains("preprod", StringComparison.Ordinal);

    public static bool IsLocally() => WEB_URL.Contains("localhost", StringComparison.Ordinal);

    static bool IsOurServer(Uri address) => new Uri(WEB_URL) is var server && address.Host == server.Host && IsAsSafe(address, server);

    /// <summary>A web address that does not give up the encryption of the other.</summary>
    static bool IsAsSafe(Uri address, Uri other) =>
        address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && other.Scheme == Uri.UriSchemeHttp);

    /// <summary>Where the pictures lie that records name by their path alone; closes with a slash.</summary>
    public static string GetContentLink() => new Uri(WEB_URL).IsLoopback ? GetActiveWebURL() : Publisher.Current.Content;

    /// <summary>The web site in the player's language; closes with a slash. A server on this machine has pages of its own.</summary>
    public static string GetDeepLink() =>
        new Uri(WEB_URL).IsLoopback ? GetActiveWebURL() + "pages/" : $"{Publisher.Current.WebSite}{I18n.Locale()}/";
}
