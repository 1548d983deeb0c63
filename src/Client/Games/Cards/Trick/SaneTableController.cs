namespace Quorzel;

/// <summary>The middle of the table, where a trick gathers and from where it flies to its taker.</summary>
public sealed partial class SaneTableController : Component
{
    /// <summary>No trick is about to be taken: the next card may come.</summary>
    public bool CanDrop { get; private set; } = true;

    /// <summary>Where the card of a place lies; 0 is the player's.</summary>
    public Transform GetCardPos(int index) => Transform;
}
