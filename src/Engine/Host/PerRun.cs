namespace Quorzel.Engine;

/// <summary>
/// A static value that begins afresh with each run of the engine, so that one process can run the
/// application many times, as tests do. Mutable static state belongs in one of these.
/// </summary>
public sealed class PerRun<T>(Func<T> create) : PerRun
{
    int run = -1;
    T value = default!;

    public T Value
    {
        get
        {
            if (run != GameHost.Run)
            {
                run = GameHost.Run;
                value = create();
            }
            return value;
        }
        set
        {
            run = GameHost.Run;
            this.value = value;
        }
    }

    private protected override void ForgetIfDestroyed()
    {
        if (value is EngineObject { IsDestroyed: true })
            (run, value) = (-1, default!);
    }
}

/// <summary>All of them together.</summary>
public abstract class PerRun
{
    static readonly List<PerRun> all = [];

    private protected PerRun()
    {
        lock (all)
            all.Add(this);
    }

    /// <summary>What is destroyed equals null already, but would keep in memory all that it knew: of a table, the whole screen.</summary>
    internal static void ForgetDestroyed()
    {
        lock (all)
            all.ForEach(static held => held.ForgetIfDestroyed());
    }

    private protected abstract void ForgetIfDestroyed();
}
