namespace Quorzel;

public static class RoutesManagerHelper
{
    static readonly string[] inGameRoutes = ["InGame", "InGameLandscape"];

    static readonly PerRun<bool?> choice = new(() => null);

    /// <summary>Whether the server hands this player to the newer router. Once the splash screen is left, that holds until it comes again.</summary>
    public static bool ShouldUseNewRouteManager() => choice.Value ?? SignedIn.Settings is { use_new_routes_management: true };

    public static bool CurrentRouteIsGameRoute() => IsRouteInGameRoutes(RoutesManager.CurrentRoute().Name);

    public static bool IsRouteInGameRoutes(string routeName) => inGameRoutes.Contains(routeName);

    /// <summary>Whether there is a screen of that name.</summary>
    public static bool IsRoute(string? routeName) => !string.IsNullOrEmpty(routeName) && Resources.HasTemplate("Scenes/" + routeName);

    internal static void Choose() => choice.Value = ShouldUseNewRouteManager();

    internal static void ChooseAnew() => choice.Value = null;
}
