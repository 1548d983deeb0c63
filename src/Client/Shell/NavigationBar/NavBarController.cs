using Utilities.Patterns;

namespace Quorzel;

/// <summary>The bar at the bottom with the tabs of the application.</summary>
public sealed partial class NavBarController : Singleton<NavBarController>
{
    public bool isBarActive() => false;

    public void StartNavBar() => NotYet.Say("The navigation bar");

    public void CloseNavBar() { }

    /// <summary>Puts the bar above the light boxes, until <see cref="RestoreOriginalSortingLayer"/>.</summary>
    public void ApplyLightboxSortingLayer() { }

    public void RestoreOriginalSortingLayer() { }

    /// <summary>Whether the tip on all games is still to be shown.</summary>
    public void ShowAllGamesTooltip(bool show) { }
}
