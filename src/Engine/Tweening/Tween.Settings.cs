namespace Quorzel.Engine;

public abstract partial class Tween
{
    const int Endless = -1;

    Action? started,
        played,
        stepped,
        completed;
    double delay;
    int rounds = 1;
    bool thereAndBack,
        isUnscaled;

    internal string? Id { get; private set; }

    private protected Ease Curve { get; private set; } = Tweens.DefaultEase;

    public Tween Ease(Ease ease)
    {
        Curve = ease;
        return this;
    }

    /// <summary>Waits before it reads its start value and plays.</summary>
    public Tween After(double seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>Plays so many times, or for ever; every second time backwards if it goes there and back.</summary>
    public Tween Loop(int? times = null, bool thereAndBack = false)
    {
        rounds = times is { } count ? Math.Max(count, 1) : Endless;
        this.thereAndBack = thereAndBack;
        return this;
    }

    /// <summary>A name under which this and other tweens can be killed together.</summary>
    public Tween WithId(string id)
    {
        Id = id;
        return this;
    }

    /// <summary>Runs at any time scale.</summary>
    public Tween Unscaled()
    {
        isUnscaled = true;
        MadeAt = Now;
        return this;
    }

    /// <summary>Told at the first update, before any delay.</summary>
    public Tween OnStart(Action action)
    {
        started += action;
        return this;
    }

    /// <summary>Told when the delay is over and the value sets out.</summary>
    public Tween OnPlay(Action action)
    {
        played += action;
        return this;
    }

    /// <summary>Told in every frame, after the value was set.</summary>
    public Tween OnStep(Action action)
    {
        stepped += action;
        return this;
    }

    /// <summary>Told at the end, but not when the tween is killed before it.</summary>
    public Tween OnComplete(Action action)
    {
        completed += action;
        return this;
    }
}
