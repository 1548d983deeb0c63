using System.Collections;

namespace Quorzel.Engine;

/// <summary>
/// An event of a widget, with two lists of listeners. Those that a template binds, `Clicked = { Close }`, belong to
/// the widget and are copied with it; those added later by <see cref="AddListener"/> are not.
/// </summary>
public abstract class UiEventBase<TListener> : IEnumerable<TListener>, IEventSource<TListener>, ICopyable
    where TListener : Delegate
{
    // Replaced and never changed, so that listeners may come and go while they are called.
    TListener[] bound = [],
        added = [];

    /// <summary>Binds a listener as part of a template, from its initialiser.</summary>
    public void Add(TListener listener) => bound = [.. bound, listener];

    public void AddListener(TListener listener) => added = [.. added, listener];

    public void RemoveListener(TListener listener)
    {
        var last = Array.LastIndexOf(added, listener);
        if (last >= 0)
            added = [.. added[..last], .. added[(last + 1)..]];
    }

    /// <summary>Removes the listeners added later; the template's stay. To lose both, give the widget a new event.</summary>
    public void RemoveAll() => added = [];

    public IEnumerator<TListener> GetEnumerator() => bound.Concat(added).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    object ICopyable.Copy(ObjectCopier copier)
    {
        var copy = (UiEventBase<TListener>)MemberwiseClone();
        copy.bound = (TListener[])copier.Copy(bound)!;
        copy.added = [];
        return copy;
    }

    private protected (TListener[] Bound, TListener[] Added) Listeners => (bound, added);
}

/// <inheritdoc/>
public sealed class UiEvent : UiEventBase<Action>
{
    public void Raise()
    {
        var (bound, added) = Listeners;
        foreach (var listener in bound)
            Guard.Run(listener);
        foreach (var listener in added)
            Guard.Run(listener);
    }
}

/// <inheritdoc/>
public sealed class UiEvent<T> : UiEventBase<Action<T>>
{
    public void Raise(T argument)
    {
        var (bound, added) = Listeners;
        foreach (var listener in bound)
            Guard.Run(listener, argument);
        foreach (var listener in added)
            Guard.Run(listener, argument);
    }
}
