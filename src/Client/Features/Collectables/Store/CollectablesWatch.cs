namespace Quorzel.Collectables;

/// <summary>Asks the server anew when something has changed about the player's collections: once for many changes.</summary>
sealed class CollectablesWatch : Component
{
    bool isOutdated,
        isAsking;

    /// <summary>Is given what to call when the answer is there, or will not come.</summary>
    public required Action<Action> Ask { get; init; }

    protected override void WhenEnabled()
    {
        isOutdated = true;
        CollectablesReducer.On(this, _ => isOutdated = true);
    }

    protected override void Step()
    {
        if (!isOutdated || isAsking)
            return;
        (isOutdated, isAsking) = (false, true);
        Ask(() => isAsking = false);
    }
}
