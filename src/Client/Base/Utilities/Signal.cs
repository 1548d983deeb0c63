namespace Quorzel;

/// <summary>An event kept as an object, so that copies of its owner can share it.</summary>
public sealed class Signal
{
    Action? listeners;

    public void Add(Action listener) => listeners += listener;

    public void Remove(Action listener) => listeners -= listener;

    public void Clear() => listeners = null;

    public void Raise() => listeners?.Invoke();
}

/// <inheritdoc/>
public sealed class Signal<T>
{
    Action<T>? listeners;

    public void Add(Action<T> listener) => listeners += listener;

    public void Remove(Action<T> listener) => listeners -= listener;

    public void Raise(T argument) => listeners?.Invoke(argument);
}

/// <inheritdoc/>
public sealed class Signal<T0, T1>
{
    Action<T0, T1>? listeners;

    public void Add(Action<T0, T1> listener) => listeners += listener;

    public void Remove(Action<T0, T1> listener) => listeners -= listener;

    public void Raise(T0 first, T1 second) => listeners?.Invoke(first, second);
}
