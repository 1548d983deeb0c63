namespace Quorzel;

/// <summary>The newer router's way: the routes that can be gone back to, and with them which screens are kept.</summary>
sealed class VisitedRoutes
{
    const string Splash = "Splash",
        Home = "Home";

    readonly List<Route> routes = [Route.Splash()];

    /// <summary>The tabs, as they lie in the bar.</summary>
    public static IReadOnlyList<string> OrderedNavbarScenes { get; } = ["Store", "AllGames", Home, "Clubs", "AllEvents"];

    public IReadOnlyList<Route> All => routes;

    public Route Current => routes[^1];

    /// <summary>The splash screen is none that one goes back to.</summary>
    public Route? Previous => routes.Count > 1 && routes[^2].Name != Splash ? routes[^2] : null;

    public void Add(Route route) => routes.Add(route);

    public Route? Pop()
    {
        var last = routes.LastOrDefault();
        if (last is not null)
            routes.RemoveAt(routes.Count - 1);
        return last;
    }

    /// <summary>There is only one table at a time: no way leads back to the one before, nor to one whose game is over.</summary>
    public void ForgetTables() => routes.RemoveAll(route => RoutesManagerHelper.IsRouteInGameRoutes(route.Name));

    /// <summary>Home, and after it any other tab, is where the way begins again.</summary>
    /// <returns>The only names that are still on the way; none if all are.</returns>
    public IReadOnlyList<string>? Collapse()
    {
        if (!OrderedNavbarScenes.Contains(Current.Name))
            return null;
        string[] kept = [Splash, Home, Current.Name];
        routes.RemoveAll(route => !kept.Contains(route.Name));
        return kept;
    }

    /// <summary>Puts home below what a link has opened before home was there.</summary>
    public void BeginWithHome()
    {
        if (!routes.Exists(route => route.Name == Home))
            routes.Insert(routes.FindLastIndex(route => route.Name == Splash) + 1, new Route(Home, null));
    }

    /// <summary>Tabs enter from their side of the bar; any other screen lies before the first.</summary>
    public static int SideOf(string from, string to) => PlaceOf(from) < PlaceOf(to) ? 1 : -1;

    static int PlaceOf(string name) => OrderedNavbarScenes.ToList().IndexOf(name);
}
