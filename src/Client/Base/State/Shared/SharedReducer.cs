[assembly: AtLoad<Quorzel.Shared.SharedReducers.SharedReducer>]

namespace Quorzel.Shared.SharedReducers;

public abstract class SharedReducer : IAtLoad
{
    public enum ActionType
    {
        SetSceneManagerLoadingState,
        UpdateChangingOrientation,
    }

    public static void RegisterReducer() => UniduxWrapper.RegisterReducer(new Reducer());

    static void IAtLoad.AtLoad() => RegisterReducer();

    public sealed class Reducer : TypedReducer<ActionType>
    {
        protected override void Apply(State state, ActionType type, object? payload)
        {
            var shared = state.GetState<SharedState>();
            switch (type)
            {
                case ActionType.SetSceneManagerLoadingState when payload is bool loading:
                    shared.IsSceneManagerLoading = loading;
                    break;
                case ActionType.UpdateChangingOrientation:
                    shared.ChangingOrientation = payload is true;
                    break;
            }
        }
    }
}
