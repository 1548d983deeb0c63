namespace Quorzel.Engine;

/// <summary>The handle of a piece of code that runs across frames. Yield or await it to wait for its end.</summary>
public sealed class Routine
{
    /// <summary>Forgives the rounding of many small frames.</summary>
    internal const double Slack = 1e-6;

    readonly IEnumerator<Wait> steps;
    Wait wait;
    double due;
    long waitingSince = -1;
    long resumedIn = -1;
    bool isInside;

    internal Routine(IEnumerator<Wait> steps, string? tag, Component? owner)
    {
        this.steps = steps;
        Tag = tag;
        Owner = owner;
    }

    public bool IsRunning { get; private set; } = true;

    internal string? Tag { get; }

    internal Component? Owner { get; }

    /// <summary>Ends the routine where it waits. One that stops itself finishes its stretch.</summary>
    public void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        if (!isInside)
            Close();
    }

    public Wait.Awaiter GetAwaiter() => ((Wait)this).GetAwaiter();

    /// <summary>Runs up to the first wait.</summary>
    internal void Begin() => RunStretch();

    /// <summary>Resumes the routine if what it waits for has come.</summary>
    internal void Advance(bool atEndOfFrame)
    {
        if (!IsRunning || resumedIn == Time.Frame || atEndOfFrame != (wait.What == Wait.Kind.EndOfFrame))
            return;
        if (!atEndOfFrame && waitingSince == Time.Frame)
            return;
        try
        {
            if (!wait.IsOver(due))
                return;
        }
        catch (Exception exception)
        {
            Guard.Report(exception, steps);
            Stop();
            return;
        }
        resumedIn = Time.Frame;
        RunStretch();
    }

    void RunStretch()
    {
        isInside = true;
        var goesOn = false;
        try
        {
            goesOn = steps.MoveNext();
        }
        catch (Exception exception)
        {
            Guard.Report(exception, steps);
        }
        isInside = false;
        if (!goesOn || !IsRunning)
        {
            IsRunning = false;
            Close();
            return;
        }
        wait = steps.Current;
        waitingSince = Time.Frame;
        due = (wait.What == Wait.Kind.Unscaled ? Time.Unscaled : Time.Game) + wait.Length - Slack;
    }

    /// <summary>Runs the `finally` blocks around the point where it stands.</summary>
    void Close()
    {
        try
        {
            steps.Dispose();
        }
        catch (Exception exception)
        {
            Guard.Report(exception, steps);
        }
    }
}
