namespace Quorzel.Engine;

/// <summary>A motion of an animator's object: a tween, or a sequence that also calls methods at set moments.</summary>
public delegate Tween Clip(Animator animator);

/// <summary>
/// Plays clips by named values. Of its states the first whose value holds plays, from the moment it holds until
/// another does; a trigger plays its clip once, beside the state.
/// </summary>
public sealed class Animator : Component
{
    readonly Dictionary<string, int> values = [];
    readonly HashSet<string> triggered = [];
    AnimatorState? state;
    Tween? stateClip,
        triggerClip;

    /// <summary>In the order in which they are tried.</summary>
    public List<AnimatorState> States { get; set; } = [];

    public Dictionary<string, Clip> Triggers { get; set; } = [];

    public int GetInteger(string name) => values.GetValueOrDefault(name);

    public void SetInteger(string name, int value)
    {
        values[name] = value;
        Play();
    }

    public bool GetBool(string name) => GetInteger(name) != 0;

    public void SetBool(string name, bool value) => SetInteger(name, value ? 1 : 0);

    /// <summary>Whether the trigger still waits for its clip, as it does while the object is hidden.</summary>
    public bool GetTrigger(string name) => triggered.Contains(name);

    public void SetTrigger(string name)
    {
        triggered.Add(name);
        Play();
    }

    protected override void WhenEnabled() => Play();

    protected override void WhenDisabled()
    {
        stateClip?.Kill();
        triggerClip?.Kill();
        state = null;
    }

    void Play()
    {
        if (!IsActiveAndEnabled)
            return;
        var next = States.Find(item => item.Name is null || GetInteger(item.Name) == item.Value);
        if (next != state)
        {
            state = next;
            stateClip?.Kill();
            stateClip = next?.Clip(this);
        }
        foreach (var (name, clip) in Triggers)
        {
            if (!triggered.Remove(name))
                continue;
            triggerClip?.Kill();
            triggerClip = clip(this);
        }
    }
}

/// <summary>What an animator plays while a value holds, or while no earlier state does.</summary>
public sealed record AnimatorState(string? Name, int Value, Clip Clip) : ICopyable
{
    public AnimatorState(string name, bool value, Clip clip)
        : this(name, value ? 1 : 0, clip) { }

    public AnimatorState(Clip clip)
        : this(null, 0, clip) { }

    object ICopyable.Copy(ObjectCopier copier) => this with { Clip = (Clip)copier.Copy(Clip)! };
}
