namespace Quorzel;

/// <summary>
/// Base of reducers for typed actions. It matches whatever is dispatched, so each untyped action counts it among
/// those that changed the state: subscribers of such a module by name rely on that.
/// </summary>
public abstract class TypedReducer<TModuleAction> : ReducerBase<State, object>, ITakes<TModuleAction>
    where TModuleAction : struct, Enum
{
    public sealed override State Reduce<TActionType, TPayload>(State state, IUniduxAction<TActionType, TPayload> action)
    {
        if (action.ActionType is TModuleAction own)
            Apply(state, own, action.Payload);
        return state;
    }

    protected abstract void Apply(State state, TModuleAction type, object? payload);
}

/// <summary>Whoever is offered all actions, but does something for these only.</summary>
interface ITakes<TModuleAction>;
