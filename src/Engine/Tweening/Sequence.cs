namespace Quorzel.Engine;

/// <summary>
/// Tweens and calls on one time line. It holds its own tweens: killing by target ends those of the target, and the
/// sequence goes on with the rest.
/// </summary>
public sealed class Sequence : Tween
{
    readonly List<Part> parts = [];
    double lastStart;
    bool isShowing;

    internal Sequence() { }

    /// <summary>Plays the tween after all that the sequence holds so far.</summary>
    public Sequence Append(Tween tween)
    {
        lastStart = Duration;
        return Insert(Duration, tween);
    }

    /// <summary>Plays the tween together with the one appended last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    public Sequence Insert(double at, Tween tween)
    {
        if (double.IsInfinity(tween.Length))
            throw new ArgumentException("A sequence cannot hold a tween without an end");
        tween.Parent = this;
        Add(new Part(at, tween, null), at + tween.Length);
        return this;
    }

    public Sequence Interval(double seconds)
    {
        Duration += seconds;
        return this;
    }

    public Sequence Call(Action action) => Call(Duration, action);

    public Sequence Call(double at, Action action)
    {
        Add(new Part(at, null, action), at);
        return this;
    }

    internal override bool HasLostTarget
    {
        get
        {
            var lost = false;
            foreach (var part in parts)
            {
                if (part.Tween is not { } tween)
                    continue;
                if (!tween.HasLostTarget)
                    return false;
                lost |= !tween.IsComplete;
            }
            return lost;
        }
    }

    internal override void KillAllOf(object idOrTarget, bool complete)
    {
        if (idOrTarget is string id && id == Id)
        {
            Kill(complete);
            return;
        }
        // A call of the sequence clears the way for the tweens that follow it.
        if (isShowing && idOrTarget is not string)
            return;
        for (var i = 0; i < parts.Count; i++)
            parts[i].Tween?.KillAllOf(idOrTarget, complete);
    }

    private protected override void Begin() { }

    private protected override void Show(double moment, bool back)
    {
        isShowing = true;
        if (back)
            GoBack(moment);
        else
            PlayUpTo(moment);
        isShowing = false;
    }

    void PlayUpTo(double moment)
    {
        for (var i = 0; i < parts.Count && IsRunning; i++)
        {
            var part = parts[i];
            if (part.At > moment + Routine.Slack)
                return;
            part.Tween?.AdvanceTo(moment - part.At);
            if (part.Action is null || part.WasCalled)
                continue;
            part.WasCalled = true;
            Guard.Run(part.Action);
        }
    }

    void GoBack(double moment)
    {
        for (var i = parts.Count - 1; i >= 0; i--)
        {
            var part = parts[i];
            part.Tween?.GoBackTo(moment - part.At);
            part.WasCalled &= part.At < moment;
        }
    }

    void Add(Part part, double end)
    {
        var place = parts.Count;
        while (place > 0 && parts[place - 1].At > part.At)
            place--;
        parts.Insert(place, part);
        Duration = Math.Max(Duration, end);
    }

    sealed class Part(double at, Tween? tween, Action? action)
    {
        public double At => at;
        public Tween? Tween => tween;
        public Action? Action => action;
        public bool WasCalled { get; set; }
    }
}
