namespace Quorzel;

/// <summary>What routers ask of a screen.</summary>
public interface IQuorzelRouteRenderer
{
    RouteUIConfiguration UIConfiguration { get; }

    /// <summary>False keeps the player here.</summary>
    bool ShouldLeaveRoute(string from, string to, bool fromBackButton);

    /// <summary>Shows what the route is about. Called again when the same screen is to show something else.</summary>
    /// <param name="parameters">What a link says besides.</param>
    void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters);
}

/// <summary>
/// Lies on each screen, and says what stands around it. While the older router is in use it is switched off: nothing is
/// loaded by route, and nobody asks whether the screen may be left.
/// </summary>
public abstract class QuorzelRouteRenderer : Component, IQuorzelRouteRenderer
{
    static readonly PerRun<QuorzelRouteRenderer?> current = new(() => null);

    /// <summary>Of the screen's entry among what the back key leaves.</summary>
    string routeId = "";

    /// <summary>Of the screen on display, or on its way there; none at the splash screen.</summary>
    [ReturnsAlive]
    internal static QuorzelRouteRenderer? Current => current.Value.OrNull();

    public virtual RouteUIConfiguration UIConfiguration { get; } = new();

    /// <summary>Told to the server with the screen's name: the id of what the screen shows, or 0.</summary>
    public virtual long PlaceId => LocationHelper.GetPathID(UniduxWrapper.State, OurSceneManager.GetActiveScene());

    /// <summary>What it shows is at its end, and the player has seen that: once he goes on, no way leads back here.</summary>
    public virtual bool IsOver => false;

    /// <summary>Where the way back leads, if not to the screen before. For the older router.</summary>
    public virtual string? LeadsBackTo => null;

    /// <summary>What is shown there, by its id; 0 if that needs none.</summary>
    public virtual long LeadsBackToId => 0;

    /// <summary>A press on the title leaves the screen. For the older router.</summary>
    public virtual bool IsLeftByTitle => true;

    /// <summary>It lies on its side, and fills any window that does so, too.</summary>
    public virtual bool FillsWideWindow => false;

    /// <summary>As it is shown: the term "route.…", or what screens of that name are called.</summary>
    protected virtual string Title =>
        "route." + UIConfiguration.Name.ToLowerInvariant() is var term && I18n.TermExists(term)
            ? I18n.T(term, HeaderTitle.LettersInLine)
            : I18n.Written(HeaderTitle.GetSceneName(), HeaderTitle.LettersInLine);

    /// <summary>The player wants to go back. For the older router.</summary>
    public virtual void Leave() => OurSceneManager.GetBack();

    public virtual bool ShouldLeaveRoute(string from, string to, bool fromBackButton) => true;

    public virtual void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters) { }

    public void InjectUrlParameters(Dictionary<string, string>? parameters) => UIConfiguration.UrlParameters = parameters;

    /// <summary>Has the header and the bars show what the screen wants.</summary>
    public void PublishRouteUIConfiguration()
    {
        current.Value = this;
        UIConfiguration.Title = Title;
        // The same one again would be no change to those who watch it.
        UniduxWrapper.Dispatch(RoutesManagementReducer.ActionType.SetRouteUIConfig, UIConfiguration.ShallowClone());
    }

    /// <summary>What the screen shows is called otherwise now.</summary>
    internal void RenewTitle()
    {
        var title = Title;
        // Before it has come, the header belongs to another.
        if (Current != this || UIConfiguration.Title == title)
            return;
        UIConfiguration.Title = title;
        UniduxWrapper.Dispatch(RoutesManagementReducer.ActionType.UpdateRouteTitle, title);
        OurSceneManager.GetActiveHeaderTitle()?.LoadSceneTitle();
    }

    /// <summary>The screen's own; one that has none is framed as its name tells.</summary>
    internal static QuorzelRouteRenderer Of(SceneObject screen, string name) =>
        screen.Get<QuorzelRouteRenderer>() ?? screen.Add(new PlainRouteRenderer(name));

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
        routeId = $"{configuration.Name}_{Guid.NewGuid().ToString()[..8]}";
        BackButtonManager.PushAction(fromBackButton => RoutesManager.GoBackFromRoute(fromBackButton, force: false), routeId);
    }

    protected override void WhenDisabled() => BackButtonManager.RemoveAction(routeId);
}
