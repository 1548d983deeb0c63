namespace Quorzel.Engine;

/// <summary>What a component can <see cref="Component.Listen"/> to.</summary>
public interface IEventSource<TListener>
    where TListener : Delegate
{
    void AddListener(TListener listener);

    void RemoveListener(TListener listener);
}

/// <summary>An event kept as an object, so that copies of its owner can share it.</summary>
public abstract class SignalBase<TListener> : IEventSource<TListener>
    where TListener : Delegate
{
    private protected TListener? Listeners { get; private set; }

    public void Add(TListener listener) => Listeners = (TListener)Delegate.Combine(Listeners, listener);

    public void Remove(TListener listener) => Listeners = (TListener?)Delegate.Remove(Listeners, listener);

    public void Clear() => Listeners = null;

    void IEventSource<TListener>.AddListener(TListener listener) => Add(listener);

    void IEventSource<TListener>.RemoveListener(TListener listener) => Remove(listener);
}

/// <inheritdoc/>
public sealed class Signal : SignalBase<Action>
{
    public void Raise() => Listeners?.Invoke();
}

/// <inheritdoc/>
public sealed class Signal<T> : SignalBase<Action<T>>
{
    public void Raise(T argument) => Listeners?.Invoke(argument);
}

/// <summary>Asks whether something is allowed: each listener has a vote.</summary>
public sealed class Vote<T> : SignalBase<Func<T, bool>>
{
    public bool AllAgree(T about)
    {
        foreach (var isAllowed in Delegate.EnumerateInvocationList(Listeners))
        {
            if (!isAllowed(about))
                return false;
        }
        return true;
    }
}

/// <inheritdoc/>
public sealed class Signal<T0, T1> : SignalBase<Action<T0, T1>>
{
    public void Raise(T0 first, T1 second) => Listeners?.Invoke(first, second);
}
