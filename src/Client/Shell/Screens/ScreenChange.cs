namespace Quorzel;

/// <summary>A change of screen, as a router has decided it.</summary>
sealed record ScreenChange(string From, string To)
{
    /// <summary>The side that the new screen enters from: 1 where the text leads to, −1 where it begins. 0 shows it at once.</summary>
    public int Side { get; init; }

    /// <summary>The screen left stays as it is, to be come back to.</summary>
    public bool KeepsFrom { get; init; }

    /// <summary>Called with the new screen, which is awake but not yet seen.</summary>
    public Action<SceneObject>? Entering { get; init; }

    /// <summary>Called once the new screen is on display.</summary>
    public Action? Arrived { get; init; }
}
