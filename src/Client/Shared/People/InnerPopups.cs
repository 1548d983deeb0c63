namespace Quorzel;

/// <summary>What a player's page opens inside itself where it lies wide. Upright it has no place for that, and popups stand above all.</summary>
public sealed class InnerPopups
{
    public Transform? Parent { get; init; }

    /// <summary>Where things show how they look.</summary>
    public Transform? Previews { get; init; }

    public Action<SceneObject>? Shown { get; init; }

    public Action? Closed { get; init; }

    /// <summary>Set by a popup that closes step by step, as long as it is open.</summary>
    public Action? Back { get; set; }
}
