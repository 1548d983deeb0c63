namespace Quorzel;

/// <summary>Tells all listeners of a value inside the call that publishes it, in the order in which they came.</summary>
public sealed class ChangeStream<T>
{
    readonly List<Listener> listeners = [];
    int publications;

    public int ListenerCount => listeners.Count(listener => !listener.IsOver);

    public IDisposable Subscribe(Action<T> callback) => Add(new Plain(callback));

    internal Listener Add(Listener listener)
    {
        listeners.Add(listener);
        return listener;
    }

    /// <summary>Whoever comes or goes meanwhile disturbs nobody, nor does one that fails.</summary>
    internal void Publish(T value)
    {
        publications++;
        var someAreOver = false;
        for (int i = 0, count = listeners.Count; i < count; i++)
        {
            var listener = listeners[i];
            try
            {
                if (!listener.IsOver)
                    listener.Take(value);
            }
            catch (Exception exception)
            {
                Guard.Report(exception, listener.Owner);
            }
            someAreOver |= listener.IsOver;
        }
        if (--publications == 0 && someAreOver)
            listeners.RemoveAll(static listener => listener.IsOver);
    }

    /// <summary>A place in the stream. It is given up at the next publication after it is over.</summary>
    internal abstract class Listener : IDisposable
    {
        bool disposed;

        public virtual bool IsOver => disposed;

        /// <summary>Who is named if it fails.</summary>
        public abstract object? Owner { get; }

        public abstract void Take(T value);

        public void Dispose() => disposed = true;
    }

    sealed class Plain(Action<T> callback) : Listener
    {
        public override object? Owner => callback.Target;

        public override void Take(T value) => callback(value);
    }
}
