namespace Quorzel.LocalServer.Log;

/// <summary>The latest requests and frames, oldest first.</summary>
public sealed class TrafficLog(bool isKept = true)
{
    const int Kept = 50_000;

    readonly Queue<TrafficEntry> entries = new();
    readonly Lock gate = new();
    TaskCompletionSource added = NewSignal();

    /// <summary>Raised for each entry, on the server's threads.</summary>
    public event Action<TrafficEntry>? Added;

    public IReadOnlyList<TrafficEntry> Entries
    {
        get
        {
            lock (gate)
                return [.. entries];
        }
    }

    /// <summary>The first entry that matches, waiting for it when there is none yet.</summary>
    public async Task<TrafficEntry> WaitFor(Func<TrafficEntry, bool> matches, CancellationToken cancel = default)
    {
        while (true)
        {
            Task next;
            lock (gate)
            {
                if (entries.FirstOrDefault(matches) is { } found)
                    return found;
                next = added.Task;
            }
            await next.WaitAsync(cancel);
        }
    }

    internal void Add(TrafficEntry entry)
    {
        if (!isKept)
            return;
        TaskCompletionSource signal;
        lock (gate)
        {
            entries.Enqueue(entry);
            if (entries.Count > Kept)
                entries.Dequeue();
            (signal, added) = (added, NewSignal());
        }
        signal.SetResult();
        Added?.Invoke(entry);
    }

    internal void AddFailure(Exception error) => Add(new(TrafficKind.Failure, 0, error.GetType().Name, 0, error.ToString()));

    static TaskCompletionSource NewSignal() => new(TaskCreationOptions.RunContinuationsAsynchronously);
}
