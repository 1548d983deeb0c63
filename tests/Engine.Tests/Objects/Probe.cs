/*
 * Records the hooks of a component as "name hook" lines and lets tests inject behaviour into its
 * step and its disabling.
 */
namespace Quorzel.Engine.Tests;

/// <summary>Notes its hooks in a shared diary.</summary>
class Probe : Component
{
    /// <summary>
    /// May be null, in which case the probe stays silent and only its delegates have an effect.
    /// </summary>
    public List<string>? Diary;
    public Action<Probe>? OnStep;
    public Action<Probe>? OnDisabled;
    public Probe? Friend;

    void Note(string what) => Diary?.Add($"{Object.Name} {what}");

    protected override void WhenCreated() => Note("created");

    protected override void WhenEnabled() => Note("enabled");

    protected override void WhenStarted() => Note("started");

    protected override void Step()
    {
        // Noted before the delegate runs, so the line is there even if the delegate throws.
        Note("step");
        OnStep?.Invoke(this);
    }

    protected override void LateStep() => Note("late");

    protected override void WhenDisabled()
    {
        Note("disabled");
        OnDisabled?.Invoke(this);
    }

    protected override void WhenDestroyed() => Note("destroyed");
}
