namespace Quorzel;

/// <summary>
/// Does one thing at a time to the table: batches with their waits, flights of a taken trick, a dropped card. Each
/// piece of work begins when those queued before it have ended, failed or been stopped.
/// </summary>
public static class GameQueue
{
    static readonly PerRun<List<Work>> queue = new(() => []),
        delayed = new(() => []);

    /// <summary>A place in the queue.</summary>
    sealed class Work
    {
        public Routine? Routine;
    }

    /// <summary>Nothing is under way or waits for its turn.</summary>
    public static bool Empty() => queue.Value.Count == 0;

    /// <summary>Nothing is to come later either.</summary>
    public static bool IsAtRest => Empty() && delayed.Value.Count == 0;

    public static void Enqueue(IEnumerator<Wait> task) => Start(AtTable(task), 0);

    public static void Enqueue(Action callback) => Start(AtTable(callback), 0);

    /// <summary>Takes its place only when the delay is over, behind all that was queued meanwhile.</summary>
    /// <param name="delay">In seconds.</param>
    public static void EnqueueAfterDelay(IEnumerator<Wait> task, float delay) => Start(AtTable(task), delay);

    public static void EnqueueAfterDelay(Action callback, float delay) => Start(AtTable(callback), delay);

    /// <summary>Drops all work: what is under way, what waits, and what was to come later.</summary>
    public static void EmptyQueue()
    {
        Work[] dropped = [.. queue.Value, .. delayed.Value];
        queue.Value.Clear();
        delayed.Value.Clear();
        foreach (var work in dropped)
            work.Routine?.Stop();
    }

    static void Start(IEnumerator<Wait> task, float delay)
    {
        var work = new Work();
        work.Routine = Routines.Start(Run(work, task, delay), GameStore.GAME_COROUTINES);
    }

    static IEnumerator<Wait> Run(Work work, IEnumerator<Wait> task, float delay)
    {
        try
        {
            if (delay > 0)
            {
                delayed.Value.Add(work);
                yield return Wait.Seconds(delay);
                delayed.Value.Remove(work);
            }
            queue.Value.Add(work);
            while (queue.Value[0] != work)
                yield return Wait.NextFrame;
            // The queue may be emptied by the work itself.
            while (task.MoveNext() && queue.Value.Contains(work))
                yield return task.Current;
        }
        finally
        {
            task.Dispose();
            queue.Value.Remove(work);
            delayed.Value.Remove(work);
        }
    }

    static IEnumerator<Wait> AtTable(IEnumerator<Wait> task)
    {
        using (task)
        {
            // What follows builds on this one, so it holds its place until the queue is emptied.
            if (!GameStore.IsTableOnScreen())
                yield return Wait.Until(static () => false);
            while (task.MoveNext())
                yield return task.Current;
        }
    }

    static IEnumerator<Wait> AtTable(Action callback)
    {
        if (GameStore.IsTableOnScreen())
            callback();
        yield break;
    }
}
