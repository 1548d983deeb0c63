namespace Quorzel.Engine;

public abstract partial class Component
{
    bool hasRoutines,
        hasCalls;

    /// <summary>Starts a routine that ends when this component's object is deactivated or destroyed.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps, string? tag = null)
    {
        if (!Object.IsActive || IsDestroyed)
        {
            Log.Warning($"{Name} is not active: its {GetType().Name} started a routine in vain");
            var stillborn = new Routine(steps, tag, this);
            stillborn.Stop();
            return stillborn;
        }
        hasRoutines = true;
        return GameHost.Current.Routines.Start(steps, tag, this);
    }

    /// <summary>
    /// Calls one of the component's methods after some seconds of game time, and then again and again if a period
    /// is given. Goes on while the object is inactive; ends with the component.
    /// </summary>
    public void CallLater(Action method, double after, double? every = null)
    {
        if (IsDestroyed)
            return;
        hasCalls = true;
        GameHost.Current.Calls.Add(method, after, every, this);
    }

    /// <summary>Takes back all delayed calls of the method.</summary>
    public void CancelCalls(Action method) => GameHost.Current.Calls.Cancel(this, method);

    public bool IsCallPending(Action method) => GameHost.Current.Calls.IsPending(this, method);

    internal void StopRoutines()
    {
        if (!hasRoutines)
            return;
        hasRoutines = false;
        GameHost.Current.Routines.StopAllOf(this);
    }

    void EndSchedule()
    {
        StopRoutines();
        if (hasCalls)
            GameHost.Current.Calls.Cancel(this);
    }
}
