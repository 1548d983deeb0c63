using System.Text.RegularExpressions;

namespace Quorzel;

public static partial class DeepLinking
{
    const string OwnScheme = "quorzel://";

    static string SiteHost => Publisher.Current.Site;

    static string WebHost => "www." + SiteHost;

    internal static string SiteRoot => Publisher.Current.WebSite + "en/";

    /// <summary>Its links carry the real address behind their host.</summary>
    static string ShortLinkHost => "go." + SiteHost;

    public static bool IsQuorzelURL(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address)
        && (address.Host == SiteHost || address.Host == WebHost || address.Host == ShortLinkHost);

    public static bool IsAdjustURL(string url) => Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Host == ShortLinkHost;

    /// <summary>What a short link stands for; none when it names no other address.</summary>
    public static Uri? GetQuorzelAdjustURL(string url) =>
        Uri.TryCreate(url.Replace("/" + ShortLinkHost, "", StringComparison.Ordinal), UriKind.Absolute, out var address) ? address : null;

    /// <summary>The page of our web site that a link with our own scheme, such as "quorzel://clubs/5", stands for.</summary>
    public static string ToWebAddress(string link)
    {
        if (!link.StartsWith(OwnScheme, StringComparison.Ordinal))
            return link;
        var rest = link.Split(OwnScheme)[1];
        if (rest.StartsWith("https://" + WebHost, StringComparison.Ordinal))
            return rest;
        return rest.StartsWith(WebHost, StringComparison.Ordinal) ? "https://" + rest : SiteRoot + rest;
    }

    /// <summary>The whole text is a secure web address.</summary>
    public static bool IsAUrlMessage(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme == Uri.UriSchemeHttps;

    /// <summary>There is a secure web address somewhere in the text.</summary>
    public static bool HasALink(string? text) => !string.IsNullOrEmpty(text) && UrlPattern().IsMatch(text);

    [GeneratedRegex(
        @"https:\/\/(www\.)?[-a-zA-Z0-9@:%._\+~#=]{1,256}\.[a-zA-Z0-9()]{1,6}\b([-a-zA-Z0-9()@:%_\+.~#?&//=]*)",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant
    )]
    private static partial Regex UrlPattern();
}
