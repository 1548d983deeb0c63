[assembly: BeforeFirstScene<Quorzel.RoutesManagementState>]

namespace Quorzel;

public sealed class RoutesManagementState : Slice<RoutesManagementState>
{
    /// <summary>The router is on its way back to the splash screen.</summary>
    public bool IsSplashReseting;

    /// <summary>Of the screen being shown.</summary>
    public RouteUIConfiguration? RouteConfig = new();

    internal override bool BelongsToAccount => false;
}
