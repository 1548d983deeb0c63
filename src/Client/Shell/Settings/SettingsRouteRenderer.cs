namespace Quorzel.Shared.UI.Settings;

/// <summary>The settings as the newer router sees them.</summary>
sealed class SettingsRouteRenderer : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } =
        new() { Name = "Settings", ShowBackArrow = true, ShowMenuButton = false, ShowInfoBar = false, ShowNavbar = false };
}
