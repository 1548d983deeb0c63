namespace Quorzel;

/// <summary>A state as it was published. Later dispatches do not alter the list of those who had changed it.</summary>
public readonly record struct Publication<TState>(TState State, IReadOnlyList<string> ChangedReducers);

/// <summary>Holds the state, lets the reducers apply actions to it, and publishes the outcome.</summary>
public sealed partial class Store<TState>(TState state, IReducer[]? matchers) : IStoreObject
    where TState : StateBase
{
    readonly IReducer[] matchers = matchers ?? [];
    readonly string[] names = Array.ConvertAll(matchers ?? [], reducer => reducer.GetType().FullName!);
    TState state = state;
    bool changed;

    public TState State
    {
        get => state;
        set
        {
            changed = StateChanges.Apply(state, value);
            state = value;
        }
    }

    /// <summary>Follows the untyped actions.</summary>
    public ChangeStream<Publication<TState>> Subject { get; } = new();

    /// <summary>Follows the typed actions.</summary>
    public ChangeStream<TState> StateSubject { get; } = new();

    public object? Dispatch(object? action) => dispatcher == null ? Run(action) : dispatcher(action);

    public void Dispatch<TActionType, TPayload>(IUniduxAction<TActionType, TPayload> action)
    {
        var isTaken = false;
        foreach (var reducer in matchers)
        {
            if (!reducer.IsMatchedAction(action))
                continue;
            state = (TState)reducer.ReduceAny(state, action);
            isTaken |= reducer is ITakes<TActionType>;
        }
        if (!isTaken)
            Log.Warning($"No reducer takes {typeof(TActionType).FullName}.{action.ActionType}: is it registered?");
        StateSubject.Publish(state);
    }

    /// <summary>Publishes the state as it is.</summary>
    public void ForceUpdate()
    {
        changed = false;
        var copy = (TState)state.Clone();
        copy.ChangedReducers = state.ChangedReducers;
        StateChanges.Reset(state);
        Subject.Publish(new(copy, copy.ChangedReducers));
    }

    object? Run(object? action)
    {
        var changedBy = new List<string>();
        for (var i = 0; i < matchers.Length; i++)
        {
            if (!matchers[i].IsMatchedAction(action))
                continue;
            changedBy.Add(names[i]);
            state = (TState)matchers[i].ReduceAny(state, action!);
            changed = true;
        }
        state.ChangedReducers = changedBy;
        if (changed)
            ForceUpdate();
        else
            Log.Warning($"'Store.Dispatch({action})' was failed. Maybe you forget to assign reducer.");
        return null;
    }
}
