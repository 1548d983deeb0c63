using System.Globalization;
using System.Text.RegularExpressions;

namespace Quorzel;

/// <summary>Takes routes and links apart: a name, a number if it has one, and what a link says besides.</summary>
public static partial class RouteNameParser
{
    static readonly Dictionary<string, string> linkDictionary = new(StringComparer.Ordinal)
    {
        ["home"] = "Home",
        ["clubs"] = "Clubs",
        ["competitions"] = "AllCompetitions",
        ["settings"] = "Settings",
        ["profile"] = "Profile",
        ["notifications"] = "Notifications",
        ["messages"] = "Messages",
        ["games"] = "AllGames",
        ["tournaments"] = "Tournaments",
        ["events"] = "Events",
        ["store"] = "Store",
        ["divisions"] = "DivisionsLobby",
        ["devices"] = "Settings",
        ["game_events"] = "AllEvents",
        ["competition_road"] = "InTreasureHunt",
        ["uitest"] = "Tests",
        ["collectable_items"] = "CollectableItems",
        ["pool_collectable_items"] = "PoolCollectableItems",
        ["rumbles"] = "Zirovav",
    };

    /// <summary>Empty for what is no route.</summary>
    public static string GetRouteName(string? routePath) => RouteRegex().Match(routePath ?? "").Groups[1].Value;

    public static long? GetModuleId(string? routePath) =>
        long.TryParse(RouteRegex().Match(routePath ?? "").Groups[2].Value, CultureInfo.InvariantCulture, out var id) ? id : null;

    /// <summary>The route that a page of our web site stands for; none if its path cannot be one.</summary>
    public static string? GetRouteNameFromUrl(string? url)
    {
        if (string.IsNullOrEmpty(url) || Reduce(url) is not { Success: true } link)
            return null;
        var (name, number) = (link.Groups[1].Value, link.Groups[2].Value);
        if (number == "")
            return linkDictionary.GetValueOrDefault(name, name);
        return name switch
            {
                "competitions" => "InCompetitionNew",
                "clubs" => "InClubNew",
                "game_events" => "InEvent",
                "games" => "InGame",
                _ => linkDictionary.GetValueOrDefault(name, name),
            }
            + "/"
            + number;
    }

    /// <summary>Nothing is decoded.</summary>
    /// <exception cref="ArgumentException">A key stands there twice.</exception>
    public static Dictionary<string, string> GetParameters(string? url) =>
        Reduce(url ?? "")
            .Groups[3]
            .Value.TrimStart('?')
            .Split('&')
            .Where(piece => !string.IsNullOrWhiteSpace(piece))
            .Select(piece => piece.Split('='))
            .ToDictionary(pair => pair[0], pair => pair[1], StringComparer.Ordinal);

    static Match Reduce(string url) => RouteRegex().Match(Locale().Replace(Host().Replace(url, ""), "").TrimEnd('/'));

    [GeneratedRegex(@"^([a-zA-Z_]+)(?:\/(\d+))?(\?\w+=[^&]*(&\w+=[^&]*)*)?$")]
    private static partial Regex RouteRegex();

    [GeneratedRegex(@"^.*:\/\/[^\/]+\/?")]
    private static partial Regex Host();

    [GeneratedRegex("^(en|ar)/", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Locale();
}
