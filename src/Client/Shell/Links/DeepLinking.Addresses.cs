using System.Text.RegularExpressions;

namespace Quorzel;

public static partial class DeepLinking
{
    const string SiteHost = "quorzel.com";
    const string WebHost = "www." + SiteHost;
    const string ShortLinkHost = "go." + SiteHost;

    public static bool IsQuorzelURL(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Host is SiteHost or WebHost or ShortLinkHost;

    /// <summary>The whole text is a secure web address.</summary>
    public static bool IsAUrlMessage(string text) => Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme == Uri.UriSchemeHttps;

    /// <summary>There is a secure web address somewhere in the text.</summary>
    public static bool HasALink(string? text) => !string.IsNullOrEmpty(text) && UrlPattern().IsMatch(text);

    [GeneratedRegex(@"https:\/\/(www\.)?[-a-zA-Z0-9@:%._\+~#=]{1,256}\.[a-zA-Z0-9()]{1,6}\b([-a-zA-Z0-9()@:%_\+.~#?&//=]*)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex UrlPattern();
}
