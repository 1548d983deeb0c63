namespace Quorzel.NewEdge.GameState;

/// <summary>Calls that table components have put off to the next frame, all made by one routine.</summary>
static class NextFrameCalls
{
    static readonly PerRun<Lists> lists = new(() => new());

    sealed class Lists
    {
        public readonly List<(Component Owner, Action Call)> First = [],
            Then = [];
        public bool IsScheduled;
    }

    public static void Add(Component owner, Action call, bool withPriority)
    {
        var waiting = lists.Value;
        (withPriority ? waiting.First : waiting.Then).Add((owner, call));
        if (waiting.IsScheduled)
            return;
        waiting.IsScheduled = true;
        Routines.Start(CallNextFrame(waiting));
    }

    /// <summary>Drops the calls of one component.</summary>
    public static void Forget(Component owner)
    {
        lists.Value.First.RemoveAll(call => ReferenceEquals(call.Owner, owner));
        lists.Value.Then.RemoveAll(call => ReferenceEquals(call.Owner, owner));
    }

    static IEnumerator<Wait> CallNextFrame(Lists waiting)
    {
        yield return Wait.NextFrame;
        // What is put off meanwhile waits for the frame after.
        (Component Owner, Action Call)[] due = [.. waiting.First, .. waiting.Then];
        waiting.First.Clear();
        waiting.Then.Clear();
        waiting.IsScheduled = false;
        foreach (var (owner, call) in due)
        {
            if (owner != null)
                Guard.Run(call);
        }
    }
}
