using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>What the newer router needs to know of tables: which game it is, and that the way back leads out of the game.</summary>
abstract class BaseInGameRouteRenderer : QuorzelRouteRenderer
{
    readonly RouteUIConfiguration routeUIConfiguration = new()
    {
        ShowBackArrow = false,
        ShowMenuButton = false,
        ShowNotificationButton = false,
        ShowSocialButton = false,
        ShowRecordingButton = false,
        ShowInfoBar = false,
        ShowAvatarInsideInfoBar = false,
        ShowNavbar = false,
    };

    public override RouteUIConfiguration UIConfiguration
    {
        get
        {
            routeUIConfiguration.Name = RouteName;
            return routeUIConfiguration;
        }
    }

    protected abstract string RouteName { get; }

    public override void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters)
    {
        if (moduleId is { } game)
            UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGoToGame, new JObject { ["gameID"] = game });
        if (parameters?.TryGetValue("password", out var password) == true)
            UniduxWrapper.Dispatch(GameListReducer.ActionType.SetGamePassword, password);
        // Once, however often the route is loaded.
        SharedEvents.ReloadGame.Remove(ReloadGame);
        SharedEvents.ReloadGame.Add(ReloadGame);
    }

    public override bool ShouldLeaveRoute(string from, string to, bool fromBackButton)
    {
        if (fromBackButton)
            GamesHelper.LeaveGame();
        return !fromBackButton;
    }

    public static void ReloadGame() => GameStore.ReloadGame(fromRecording: false);

    protected override void WhenDestroyed() => SharedEvents.ReloadGame.Remove(ReloadGame);
}

sealed class InGameRouteRenderer : BaseInGameRouteRenderer
{
    protected override string RouteName => "InGame";
}

sealed class InGameLandscapeRouteRenderer : BaseInGameRouteRenderer
{
    protected override string RouteName => "InGameLandscape";
}
