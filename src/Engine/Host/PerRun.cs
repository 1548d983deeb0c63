namespace Quorzel.Engine;

/// <summary>
/// A static value that begins afresh with each run of the engine, so that one process can run the
/// application many times, as tests do. Mutable static state belongs in one of these.
/// </summary>
public sealed class PerRun<T>(Func<T> create)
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
}
