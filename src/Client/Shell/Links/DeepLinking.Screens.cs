namespace Quorzel;

// Links that the newer router follows by itself.
public static partial class DeepLinking
{
    /// <summary>These open only for some players, or open something besides: the table of links knows.</summary>
    static readonly string[] askedFirst =
    [
        "divisions",
        "DivisionsLobby",
        "collectable_items",
        "CollectableItems",
        "pool_collectable_items",
        "PoolCollectableItems",
        "devices",
    ];

    /// <summary>Opens the screen that a link of ours names, even before home is up. False for all other links.</summary>
    static bool TryLoadRoute(string link)
    {
        // Without a table no link is followed.
        if (!RoutesManagerHelper.ShouldUseNewRouteManager() || AppInit.routes is null)
            return false;
        var url = ToWebAddress(link);
        var address =
            IsAdjustURL(url) ? GetQuorzelAdjustURL(url)
            : IsQuorzelURL(url) ? new Uri(url)
            : null;
        if (address is null || !IsQuorzelURL(address.AbsoluteUri) || askedFirst.Contains(address.Segments[^1].TrimEnd('/')))
            return false;
        var screen = RouteNameParser.GetRouteName(RouteNameParser.GetRouteNameFromUrl(address.AbsoluteUri));
        if (!RoutesManagerHelper.IsRoute(screen))
            return false;
        if (screen == OurSceneManager.GetActiveScene() && !ScreenStack.IsGame(screen))
            Routes.Uncover();
        try
        {
            RoutesManager.LoadRouteFromUrl(address.AbsoluteUri);
        }
        catch (ArgumentException)
        {
            // It says something twice, which the table bears.
            return false;
        }
        run.Value.CanLoad = true;
        return true;
    }
}
