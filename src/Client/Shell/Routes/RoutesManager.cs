namespace Quorzel;

/// <summary>The newer router: it knows screens by routes, which may carry a number and what a link says besides.</summary>
public static partial class RoutesManager
{
    /// <summary>The side from which a screen enters.</summary>
    public enum AnimationType
    {
        LeftToRight,
        RightToLeft,
    }

    const string Splash = "Splash",
        Home = "Home";

    static readonly PerRun<VisitedRoutes> visited = new(() => new());

    static VisitedRoutes Visited => visited.Value;

    public static IReadOnlyList<Route> RouteHistory => Visited.All;

    public static Route CurrentRoute() => Visited.Current;

    public static Route? LastRoute() => RouteHistory.Count > 1 ? RouteHistory[^2] : null;

    public static Route? PopRouteHistory() => Visited.Pop();

    public static bool InLandscapeRoute() => CurrentRoute().Name == "InGameLandscape";

    public static bool InPortraitRoute() => !InLandscapeRoute();

    /// <summary>Nothing happens on the route itself, for one without a screen, or while another change is under way.</summary>
    /// <param name="force">Leaves a screen that would rather keep the player.</param>
    /// <param name="animationType">Means nothing: the side follows from the places of the tabs.</param>
    /// <param name="onCompleteCallback">Called once the screen is on display, but not if it was already.</param>
    public static void LoadRoute(
        string newRoutePath,
        bool fromBackButton = false,
        bool force = false,
        AnimationType animationType = AnimationType.RightToLeft,
        Action? onCompleteCallback = null,
        Dictionary<string, string>? parameters = null
    )
    {
        if (newRoutePath == Splash)
        {
            Reset().Forget();
            return;
        }
        var left = CurrentRoute();
        var route = new Route(newRoutePath, parameters);
        if (
            ScreenStage.IsChanging
            || newRoutePath == left.Path
            || !MayLeave(left, newRoutePath, fromBackButton, force)
            || !ScreenStage.Has(route.Name)
        )
            return;

        RoutesManagerHelper.Choose();
        var isToTable = RoutesManagerHelper.IsRouteInGameRoutes(route.Name);
        var isFromTableToTable = isToTable && RoutesManagerHelper.IsRouteInGameRoutes(left.Name);
        var isOver = QuorzelRouteRenderer.Current is { IsOver: true };
        if (isToTable || isOver)
            Visited.ForgetTables();
        Visited.Add(route);
        if (route.Name == left.Name)
        {
            ShowInPlace(route, left.Config);
            return;
        }
        var kept = Visited.Collapse();
        if (kept is not null)
            ScreenStage.Drop(name => !kept.Contains(name));
        Change(
            left,
            route,
            onCompleteCallback,
            side: left.Name == Splash || isFromTableToTable ? 0 : VisitedRoutes.SideOf(left.Name, route.Name),
            keepsLeft: !isFromTableToTable && !isOver && kept?.Contains(left.Name) != false
        );
    }

    /// <summary>Never leads back to the splash screen.</summary>
    public static void GoBackFromRoute(bool fromBackButton, bool force, Action? onCompleteCallback = null)
    {
        var left = CurrentRoute();
        if (ScreenStage.IsChanging || Visited.Previous is not { } previous || !MayLeave(left, previous.Name, fromBackButton, force))
            return;
        Visited.Pop();
        if (left.Name != previous.Name)
        {
            Change(left, previous, onCompleteCallback, side: -1, keepsLeft: left.Name == Home, isBack: true);
            return;
        }
        previous.Config = left.Config;
        previous.Load();
    }

    /// <summary>Makes the screen anew, without the number of its route. One that follows the splash screen stays as it is.</summary>
    public static void ReloadCurrentRoute()
    {
        if (Visited.Previous is not null)
            Reload();
    }

    internal static void Reload()
    {
        if (ScreenStage.IsChanging)
            return;
        var left = Visited.Pop()!;
        var route = new Route(left.Path!, left.Parameters, withNumber: false);
        Visited.Add(route);
        Change(left, route, null, side: 0, keepsLeft: false, isBack: true);
    }

    static bool MayLeave(Route left, string to, bool fromBackButton, bool force) =>
        force || left.Config.BeforeDestroyAction(left.Name, to, fromBackButton);

    static void ShowInPlace(Route route, RouteUIConfiguration configuration)
    {
        configuration.UrlParameters = route.Parameters;
        route.Config = configuration;
        route.Load();
        UniduxWrapper.Dispatch(RoutesManagementReducer.ActionType.UpdateUrlParameters, route.Parameters);
    }

    static void Change(Route left, Route route, Action? arrived, int side, bool keepsLeft, bool isBack = false)
    {
        ScreenStage.CloseAbove(() =>
        {
            LightBox.DismissAll();
            SharedEvents.DismissScreenPopups.Raise();
        });
        ScreenStage.Change(
            new(left.Name, route.Name)
            {
                Side = side,
                KeepsFrom = keepsLeft,
                // What a link has opened stays closed on the way back.
                Entering = screen => Surround(route, screen, isBack ? null : route.Parameters),
                Arrived = () =>
                {
                    Guard.Run(route.Load);
                    arrived?.Invoke();
                },
            }
        );
        OurSceneManager.Report(route.Name);
    }

    /// <summary>Has the header and the bars show what the screen wants.</summary>
    static void Surround(Route route, SceneObject screen, Dictionary<string, string>? parameters)
    {
        var renderer = QuorzelRouteRenderer.Of(screen, route.Name);
        renderer.InjectUrlParameters(parameters);
        route.Config = renderer.UIConfiguration;
        renderer.PublishRouteUIConfiguration();
    }
}
