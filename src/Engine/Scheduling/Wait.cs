using System.Runtime.CompilerServices;

namespace Quorzel.Engine;

/// <summary>
/// What a routine yields, and what a task can await, to go on later on the main thread.
/// It always ends in a later frame, except <see cref="EndOfFrame"/>. For work on another thread await `Task.Run`.
/// </summary>
public readonly struct Wait
{
    internal enum Kind : byte
    {
        NextFrame,
        Game,
        Unscaled,
        EndOfFrame,
        Condition,
        Routine,
    }

    readonly object? subject;

    Wait(Kind what, double length = 0, object? subject = null)
    {
        What = what;
        Length = length;
        this.subject = subject;
    }

    internal Kind What { get; }

    internal double Length { get; }

    public static Wait NextFrame => default;

    /// <summary>After this frame's layout, or the next one's for a routine that was already resumed in this frame.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    /// <summary>Seconds of game time.</summary>
    public static Wait Seconds(double seconds) => new(Kind.Game, seconds);

    /// <summary>Seconds that pass at any time scale.</summary>
    public static Wait UnscaledSeconds(double seconds) => new(Kind.Unscaled, seconds);

    /// <summary>Tests the condition once in every frame, from the next one on.</summary>
    public static Wait Until(Func<bool> condition) => new(Kind.Condition, subject: condition);

    /// <summary>Until the routine has ended, failed or been stopped.</summary>
    public static implicit operator Wait(Routine routine) => new(Kind.Routine, subject: routine);

    internal bool IsOver(double due) =>
        What switch
        {
            Kind.Game => Time.Game >= due,
            Kind.Unscaled => Time.Unscaled >= due,
            Kind.Condition => ((Func<bool>)subject!)(),
            Kind.Routine => !((Routine)subject!).IsRunning,
            _ => true,
        };

    public Awaiter GetAwaiter() => new(this);

    public readonly struct Awaiter(Wait wait) : INotifyCompletion
    {
        public bool IsCompleted => false;

        public void GetResult() { }

        public void OnCompleted(Action continuation) => Routines.Start(Then(wait, continuation));

        static IEnumerator<Wait> Then(Wait wait, Action continuation)
        {
            yield return wait;
            continuation();
        }
    }
}
