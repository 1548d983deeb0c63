namespace Quorzel;

/// <summary>The root state: one slice for each feature.</summary>
public sealed class State : StateBase
{
    public Dictionary<Type, StateElement> StateClasses { get; private init; } = [];

    /// <exception cref="KeyNotFoundException">The slice was never registered.</exception>
    public T GetState<T>()
        where T : StateElement => (T)StateClasses[typeof(T)];

    public void SetState<T>(T? slice)
        where T : StateElement
    {
        if (slice != null)
            StateClasses[typeof(T)] = slice;
    }

    /// <summary>Keeps a slice that is there already.</summary>
    public void RegisterState<T>()
        where T : StateElement, new() => StateClasses.TryAdd(typeof(T), new T());

    /// <summary>Begins every slice afresh that belongs to the account.</summary>
    public void ForgetAccount()
    {
        foreach (var (type, slice) in StateClasses.ToList())
        {
            if (slice.BelongsToAccount)
                StateClasses[type] = slice.Afresh();
        }
    }

    /// <summary>Reducers change slices in place, so the state that is published is the state itself.</summary>
    public override object Clone() => this;

    public State ShallowClone() => (State)MemberwiseClone();
}
