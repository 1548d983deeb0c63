namespace Quorzel;

/// <summary>Plays a short scene again and again.</summary>
abstract class MovingExplanation : Component
{
    /// <summary>It has been played for the first time.</summary>
    public event Action? Finished;

    /// <summary>Puts everything to its beginning, and tells what happens then.</summary>
    protected abstract Sequence Play();

    protected override void WhenEnabled() => Begin();

    void Begin()
    {
        if (IsActiveAndEnabled)
            Play().OnComplete(End);
    }

    void End()
    {
        Finished?.Invoke();
        Begin();
    }
}
