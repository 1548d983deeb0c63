namespace Quorzel;

public static class RoutesManagerHelper
{
    static readonly string[] inGameRoutes = ["InGame", "InGameLandscape"];

    /// <summary>Whether the server hands this player to the newer router.</summary>
    public static bool ShouldUseNewRouteManager()
    {
        if (SignedIn.Settings is { use_new_routes_management: true })
            NotYet.Say("The newer router");
        return false;
    }

    public static bool IsRouteInGameRoutes(string routeName) => inGameRoutes.Contains(routeName);

    /// <summary>Whether there is a screen of that name.</summary>
    public static bool IsRoute(string routeName) => Resources.HasTemplate("Scenes/" + routeName);
}
