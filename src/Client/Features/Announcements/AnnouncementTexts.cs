using System.Globalization;

namespace Quorzel;

/// <summary>What the server leaves open in its announcements, such as "{[LOGIN]}", is filled with the player's own.</summary>
static class AnnouncementTexts
{
    public static string ApplyUrlParams(string url) => I18n.Fill(url, Values(Uri.EscapeDataString));

    public static string ApplyTemplatingOnText(string? text) => I18n.Fill(text ?? "", Values(value => value));

    /// <summary>Seconds, and 0 where nothing ends.</summary>
    public static float TimeLeft(double endsAt) => (float)Math.Max(0, endsAt - TimeAgo.ConvertToUnixTimestamp(Time.UtcNow));

    /// <summary>True for a link of ours, which leaves the popup behind.</summary>
    public static bool Open(string url)
    {
        if (!DeepLinking.IsQuorzelURL(url))
        {
            SystemBrowser.Open(url);
            return false;
        }
        DeepLinking.GoTo(url);
        return true;
    }

    static Dictionary<string, string> Values(Func<string, string> write) =>
        new(StringComparer.Ordinal)
        {
            ["LOGIN"] = write(SignedIn.User?.login ?? ""),
            ["ID"] = (SignedIn.User?.id ?? 0).ToString(CultureInfo.InvariantCulture),
            ["NUMBER"] = write(SignedIn.User?.player_number ?? ""),
        };
}
