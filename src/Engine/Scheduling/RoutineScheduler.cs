namespace Quorzel.Engine;

/// <summary>All running routines. Those due in the same frame resume in the order they were started.</summary>
sealed class RoutineScheduler
{
    readonly List<Routine> routines = [];

    public Routine Start(IEnumerator<Wait> steps, string? tag, Component? owner)
    {
        var routine = new Routine(steps, tag, owner);
        routines.Add(routine);
        routine.Begin();
        return routine;
    }

    public void Stop(string tag)
    {
        for (var i = 0; i < routines.Count; i++)
        {
            if (routines[i].Tag == tag)
                routines[i].Stop();
        }
    }

    public void StopAllOf(Component owner)
    {
        for (var i = 0; i < routines.Count; i++)
        {
            if (ReferenceEquals(routines[i].Owner, owner))
                routines[i].Stop();
        }
    }

    public void Advance()
    {
        routines.RemoveAll(static routine => !routine.IsRunning);
        Resume(atEndOfFrame: false);
    }

    /// <summary>Resumes those that wait for the end of the frame, after layout.</summary>
    public void EndFrame() => Resume(atEndOfFrame: true);

    void Resume(bool atEndOfFrame)
    {
        // What is started meanwhile has had its turn.
        for (int i = 0, count = routines.Count; i < count; i++)
            routines[i].Advance(atEndOfFrame);
    }
}
