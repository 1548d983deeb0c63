/*
 * Redraws both headers each time the route's configuration in the store changes, taking a missing
 * configuration for one without a header. The subscription leaves out its first call, so being
 * enabled alone changes neither of them.
 */
namespace Quorzel.Shared.UI.Generic;

/// <summary>Shows the header that fits the screen: upright, wide, or none.</summary>
public sealed class HeaderUIController : Component
{
    public SceneObject? portraitHeader;
    public SceneObject? landscapeHeader;

    public void Render(bool showHeader)
    {
        portraitHeader.OrNull()?.SetActive(showHeader && RoutesManager.InPortraitRoute());
        landscapeHeader.OrNull()?.SetActive(showHeader && RoutesManager.InLandscapeRoute());
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.SubscribeToField(
            this,
            static state => state.GetState<RoutesManagementState>().RouteConfig,
            configuration => Render(configuration?.ShowHeader == true),
            skipInitialTrigger: true
        );
}
