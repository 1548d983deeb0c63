namespace Quorzel;

/// <summary>What the newer router asks of a screen.</summary>
public interface IQuorzelRouteRenderer
{
    RouteUIConfiguration UIConfiguration { get; }

    /// <summary>False keeps the player here.</summary>
    bool ShouldLeaveRoute(string from, string to, bool fromBackButton);

    /// <summary>Shows what the route is about. Called again when the same screen is to show something else.</summary>
    /// <param name="parameters">What a link says besides.</param>
    void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters);
}

/// <summary>Lies on each screen, and is switched off while the older router is in use.</summary>
public abstract class QuorzelRouteRenderer : Component, IQuorzelRouteRenderer
{
    /// <summary>Of the screen's entry among what the back key leaves.</summary>
    string routeId = "";

    public virtual RouteUIConfiguration UIConfiguration { get; } = new();

    public virtual bool ShouldLeaveRoute(string from, string to, bool fromBackButton) => true;

    public virtual void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters) { }

    public void InjectUrlParameters(Dictionary<string, string>? parameters) => UIConfiguration.UrlParameters = parameters;

    public void PublishRouteUIConfiguration() => UniduxWrapper.Dispatch(RoutesManagementReducer.ActionType.SetRouteUIConfig, UIConfiguration);

    protected override void WhenEnabled()
    {
        if (!RoutesManagerHelper.ShouldUseNewRouteManager())
        {
            Enabled = false;
            return;
        }
        var configuration = UIConfiguration;
        configuration.OnRouteLoad = OnRouteLoad;
        configuration.BeforeDestroyAction = ShouldLeaveRoute;
        configuration.Title = I18n.T("route." + configuration.Name.ToLowerInvariant());
        routeId = $"{configuration.Name}_{Guid.NewGuid().ToString()[..8]}";
        BackButtonManager.PushAction(fromBackButton => RoutesManager.GoBackFromRoute(fromBackButton, force: false), routeId);
    }

    protected override void WhenDisabled() => BackButtonManager.RemoveAction(routeId);
}
