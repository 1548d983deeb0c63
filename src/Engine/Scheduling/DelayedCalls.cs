/*
 * Keeps a list of calls, each of which decides in its own Advance whether it is due. Cancelling
 * only marks a call, and the next Advance of the list drops the marked ones before it runs the
 * rest.
 */
namespace Quorzel.Engine;

/// <summary>Calls that come due on game time. They work on inactive objects too.</summary>
sealed class DelayedCalls
{
    readonly List<DelayedCall> calls = [];

    public DelayedCall Add(Action method, double after, double? every, Component? owner)
    {
        var call = new DelayedCall(method, Time.Game + after - Routine.Slack, every, owner);
        calls.Add(call);
        return call;
    }

    public void Cancel(Component owner, Action? method = null)
    {
        // Nothing is removed here, so a running method may cancel calls while Advance walks the
        // list by index.
        foreach (var call in calls)
        {
            if (ReferenceEquals(call.Owner, owner) && (method is null || call.Method == method))
                call.Cancel();
        }
    }

    public bool IsPending(Component owner, Action method)
    {
        foreach (var call in calls)
        {
            if (call.IsPending && ReferenceEquals(call.Owner, owner) && call.Method == method)
                return true;
        }
        return false;
    }

    public void Advance()
    {
        calls.RemoveAll(static call => !call.IsPending);
        // The count is taken beforehand, so calls added by a running method wait for the next
        // pass.
        for (int i = 0, count = calls.Count; i < count; i++)
            calls[i].Advance();
    }
}

sealed class DelayedCall(Action method, double due, double? every, Component? owner)
{
    readonly long madeIn = Time.Frame;

    public Action Method => method;

    public Component? Owner => owner;

    public bool IsPending { get; private set; } = true;

    public void Cancel() => IsPending = false;

    /// <summary>
    /// Never runs in the frame it was made in, even with a delay of 0. Missed periods are not all
    /// made up: due at 10 with period 1 but reached at 13.5, it runs once and is next due at 13.5,
    /// not 11.
    /// </summary>
    public void Advance()
    {
        if (!IsPending || Time.Frame == madeIn || Time.Game < due)
            return;
        // A single call is over before it runs, so that it can ask for itself again.
        if (every is { } period)
            due = Math.Max(due + period, Time.Game);
        else
            IsPending = false;
        Guard.Run(method);
    }
}
