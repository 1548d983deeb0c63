/*
 * Describes home to the router, with the navigation bar but without back arrow or menu button, and
 * reports home as loaded when its route loads, whatever the module or parameters.
 */
namespace Quorzel.Home;

/// <summary>Home as the newer router sees it.</summary>
sealed class HomeRouteRenderer : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = "Home",
            ShowBackArrow = false,
            ShowMenuButton = false,
            ShowAvatarInsideInfoBar = false,
            ShowNavbar = true,
            SharesHeader = true,
        };

    public override void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters) => HomeUI.ReportLoaded();
}
