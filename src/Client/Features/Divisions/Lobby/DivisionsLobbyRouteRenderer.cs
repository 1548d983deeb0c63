using Quorzel.Home;

[assembly: AtLoad<Quorzel.Divisions.DivisionLinks>]

namespace Quorzel.Divisions;

/// <summary>The lobby brings all that stands around it. A route may name the game.</summary>
sealed class DivisionsLobbyRouteRenderer : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = "Divisions",
            ShowHeader = false,
            ShowInfoBar = false,
            ShowNavbar = false,
            ShowBackArrow = false,
            ShowMenuButton = false,
            ShowNotificationButton = false,
            ShowSocialButton = false,
        };

    public override void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters) =>
        Choose(parameters?.GetValueOrDefault("gameModule"));

    /// <summary>A game without a division is ignored.</summary>
    internal static bool Choose(string? game)
    {
        if (string.IsNullOrEmpty(game) || !Helper.IsGameModuleHaveDivision(game))
            return false;
        HomeHub.SetCurrentGame(game);
        return true;
    }
}

abstract class DivisionLinks : IAtLoad
{
    public static void AtLoad()
    {
        Routes.Answer("divisions", (_, _) =>
        {
            if (Helper.IsGameModuleHaveDivision(null))
                OurSceneManager.GoToScene("DivisionsLobby");
        });
        Routes.Answer("divisions/:game_module", (_, game) =>
        {
            if (DivisionsLobbyRouteRenderer.Choose(StringHelpers.SnakeToCamel(game ?? "")))
                OurSceneManager.GoToScene("DivisionsLobby");
        });
    }
}
