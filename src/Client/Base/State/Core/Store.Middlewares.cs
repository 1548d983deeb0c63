namespace Quorzel;

/// <summary>The store as those see it who do not know the class of its state.</summary>
public interface IStoreObject
{
    object ObjectState { get; set; }
    Type StateType { get; }
}

/// <summary>Given the store, wraps one way to dispatch into another.</summary>
public delegate Func<Func<object?, object?>, Func<object?, object?>> Middleware(IStoreObject store);

public sealed partial class Store<TState>
{
    Func<object?, object?>? dispatcher;

    object IStoreObject.ObjectState
    {
        get => State;
        set => State = (TState)value;
    }

    Type IStoreObject.StateType => typeof(TState);

    /// <summary>Replaces the chain that untyped actions pass through. The first one given is the outermost.</summary>
    public void ApplyMiddlewares(params Middleware[] middlewares)
    {
        dispatcher = Run;
        foreach (var middleware in middlewares.Reverse())
            dispatcher = middleware(this)(dispatcher);
    }
}
