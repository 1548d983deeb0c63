[assembly: AtLoad<Quorzel.RoutesManagementReducer>]

namespace Quorzel;

public abstract class RoutesManagementReducer : IAtLoad
{
    public enum ActionType
    {
        SetSplashResetState,
        UpdateActiveRouteName,
        SetRouteUIConfig,
        UpdateRouteTitle,
        UpdateUrlParameters,
    }

    public static void RegisterReducer() => UniduxWrapper.RegisterReducer(new Reducer());

    static void IAtLoad.AtLoad() => RegisterReducer();

    public sealed class Reducer : TypedReducer<ActionType>
    {
        protected override void Apply(State state, ActionType type, object? payload)
        {
            var routes = state.GetState<RoutesManagementState>();
            switch (type)
            {
                case ActionType.SetSplashResetState:
                    routes.IsSplashReseting = payload is true;
                    break;
                case ActionType.SetRouteUIConfig:
                    routes.RouteConfig = payload as RouteUIConfiguration;
                    break;
                // A new configuration lets those who watch it notice.
                case ActionType.UpdateRouteTitle when routes.RouteConfig != null:
                    routes.RouteConfig = routes.RouteConfig.ShallowClone();
                    routes.RouteConfig.Title = payload as string ?? "";
                    break;
                case ActionType.UpdateUrlParameters when routes.RouteConfig != null:
                    routes.RouteConfig = routes.RouteConfig.ShallowClone();
                    routes.RouteConfig.UrlParameters = payload as Dictionary<string, string>;
                    break;
            }
        }
    }
}
