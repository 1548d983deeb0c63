namespace Quorzel.Interface;

/// <summary>
/// The rule for all hints: one at a time, none while a popup or question lies above it, and those that nobody has asked for go at
/// the next press.
/// </summary>
static class HintTurn
{
    static readonly PerRun<List<SceneObject>> questions = new(() => []);
    static readonly PerRun<(Component? Hint, double Since)> current = new(() => default);

    /// <summary>The current hint was there when the player pressed. A press while it comes in was begun before anybody saw it.</summary>
    public static bool IsPressed => Pointer.WentDown && Time.SinceStart - current.Value.Since >= Theme.Motion.PopupIn;

    /// <summary>To be asked before the hint is seen, and as long as it is.</summary>
    public static bool IsFor(Component hint) =>
        (current.Value.Hint.OrNull() is not { Object.IsActive: true } other || other == hint)
        && (questions.Value.Count == 0 || hint.Object.IsChildOf(questions.Value[^1]));

    public static void Begin(Component hint) => current.Value = (hint, Time.SinceStart);

    public static void End(Component hint)
    {
        if (current.Value.Hint == hint)
            current.Value = default;
    }

    /// <summary>On popups, and on whatever else wants an answer before anything is explained.</summary>
    public sealed class Pause : Component
    {
        protected override void WhenEnabled() => questions.Value.Add(Object);

        protected override void WhenDisabled() => questions.Value.Remove(Object);
    }
}
