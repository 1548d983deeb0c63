namespace Quorzel.Engine;

/// <summary>
/// A change that plays over time. It begins by itself in the frame it was made in; the calls that shape it are
/// chained to the one that makes it: `card.MoveTo(place, 0.3f).Ease(Ease.OutCubic).After(0.1f)`.
/// </summary>
public abstract partial class Tween
{
    enum Stage
    {
        Made,
        Delayed,
        Playing,
        Completed,
        Killed,
    }

    Stage stage;
    bool hasBegun,
        isClosing;
    int round;

    public bool IsRunning => stage < Stage.Completed;

    internal bool IsComplete => stage == Stage.Completed;

    /// <summary>Seconds of one round.</summary>
    internal double Duration { get; private protected set; }

    /// <summary>Seconds from the making to the end.</summary>
    internal double Length => delay + (rounds == Endless ? double.PositiveInfinity : Duration * rounds);

    /// <summary>The sequence that plays this tween.</summary>
    internal Sequence? Parent { get; set; }

    internal double MadeAt { get; private set; } = Time.Game;

    internal double Now => isUnscaled ? Time.Unscaled : Time.Game;

    /// <summary>Whether there is nothing left to change, because all that it changes is destroyed.</summary>
    internal abstract bool HasLostTarget { get; }

    /// <summary>Ends the tween: the value stays and nothing is called, or else the end is shown and completion told.</summary>
    public void Kill(bool complete = false)
    {
        if (!IsRunning || isClosing)
            return;
        isClosing = true;
        if (complete && !double.IsInfinity(Length) && !HasLostTarget)
            AdvanceTo(Length);
        if (IsRunning)
            stage = Stage.Killed;
        isClosing = false;
    }

    /// <summary>Kills this tween or parts of it, if it has the id or changes the target.</summary>
    internal abstract void KillAllOf(object idOrTarget, bool complete);

    /// <summary>Moves on to a time counted from the making. What fails in it ends this tween only.</summary>
    internal void AdvanceTo(double time)
    {
        try
        {
            if (!IsRunning)
                return;
            if (HasLostTarget)
                stage = Stage.Killed;
            else
                Play(time - delay);
        }
        catch (Exception exception)
        {
            Guard.Report(exception, this);
            stage = Stage.Killed;
        }
    }

    /// <summary>Shows silently how things stood at an earlier time.</summary>
    internal void GoBackTo(double time)
    {
        if (stage is Stage.Made or Stage.Killed || HasLostTarget || (time > 0 && time >= Length))
            return;
        if (!hasBegun)
        {
            stage = Stage.Made;
            return;
        }
        time = Math.Max(time - delay, 0);
        round = Duration > 0 ? (int)Math.Min(time / Duration, rounds - 1) : 0;
        var within = time - round * Duration;
        Show(GoesBack ? Duration - within : within, back: true);
        stage = time > 0 ? Stage.Playing : Stage.Made;
    }

    /// <summary>Reads the values from which the tween sets out.</summary>
    private protected abstract void Begin();

    /// <summary>Shows a moment of a round, counted from the round's beginning.</summary>
    private protected abstract void Show(double moment, bool back);

    bool GoesBack => thereAndBack && round % 2 == 1;

    void Play(double time)
    {
        if (stage == Stage.Made)
        {
            stage = Stage.Delayed;
            Tell(started);
        }
        if (stage == Stage.Delayed && time >= -Routine.Slack)
        {
            if (!hasBegun)
                Begin();
            hasBegun = true;
            round = 0;
            stage = Stage.Playing;
            Tell(played);
        }
        if (stage != Stage.Playing)
            return;

        var isOver = Duration <= 0 || (rounds != Endless && time >= Duration * rounds - Routine.Slack);
        var current = isOver ? Math.Max(rounds, 1) - 1 : (int)(Math.Max(time, 0) / Duration);
        while (round < current && stage == Stage.Playing)
            EndRound();
        var within = isOver ? Duration : Math.Max(time, 0) - round * Duration;
        Show(GoesBack ? Duration - within : within, GoesBack);
        if (stage == Stage.Playing)
            Tell(stepped);
        if (!isOver || stage != Stage.Playing)
            return;
        stage = Stage.Completed;
        Tell(completed);
    }

    void EndRound()
    {
        Show(GoesBack ? 0 : Duration, GoesBack);
        if (!thereAndBack)
            Show(0, back: true);
        round++;
    }

    static void Tell(Action? listener)
    {
        if (listener is not null)
            Guard.Run(listener);
    }
}
