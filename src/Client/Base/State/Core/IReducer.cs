/*
 * Lets a dispatcher treat reducers alike, whatever state and action types they work on: it asks
 * IsMatchedAction, then calls ReduceAny, which ReducerBase casts and passes on to the typed
 * Reduce.
 */
namespace Quorzel;

/// <summary>Applies the actions of one module to the state. Both paths offer every action to every reducer.</summary>
public interface IReducer
{
    bool IsMatchedAction(object? action);

    object ReduceAny(object state, object action);

    object ReduceAny<TActionType, TPayload>(object state, IUniduxAction<TActionType, TPayload> action);
}

public abstract class ReducerBase<TState, TAction> : IReducer
    where TState : class
    where TAction : class
{
    public virtual TState Reduce(TState state, TAction action) => state;

    /// <summary>
    /// A reducer that is to take typed actions must override this; the untyped overload returns the
    /// state unchanged by default.
    /// </summary>
    public virtual TState Reduce<TActionType, TPayload>(TState state, IUniduxAction<TActionType, TPayload> action) =>
        throw new NotImplementedException();

    /// <summary>
    /// The casts throw on a foreign state or action, so IsMatchedAction has to be asked first; it
    /// also turns down null.
    /// </summary>
    public virtual object ReduceAny(object state, object action) => Reduce((TState)state, (TAction)action);

    public virtual object ReduceAny<TActionType, TPayload>(object state, IUniduxAction<TActionType, TPayload> action) =>
        Reduce((TState)state, action);

    public virtual bool IsMatchedAction(object? action) => action is TAction;
}
