namespace Quorzel;

/// <summary>Turns what the finger does on the table into plays.</summary>
public sealed partial class RaycastInputController : Component
{
    static readonly PerRun<RaycastInputController?> current = new(() => null);

    [ReturnsAlive]
    public static RaycastInputController? ins => current.Value.OrNull();

    /// <summary>The card that is held.</summary>
    public CardController? CardController { get; set; }

    public bool IsCardSelected => CardController != null;

    /// <summary>Its place in the hand, or -1.</summary>
    public int CardIndex { get; private set; } = -1;

    /// <summary>The place that it had before the player moved it within the hand, or -1.</summary>
    public int OriginalCardIndexAfterRelease { get; private set; } = -1;

    public int LastCardIndexPlayed => OriginalCardIndexAfterRelease != -1 ? OriginalCardIndexAfterRelease : CardIndex;

    /// <summary>The player is putting the hand in order.</summary>
    public bool IsCardOrdering => CardController.OrNull()?.CardPositioning.IsDragging == true && !IsCardOutOfStack && RG_DragAndReorderOption;

    /// <summary>The card is held outside the hand.</summary>
    public bool IsCardOutOfStack { get; private set; }

    public bool IsDraggingOutOfStack { get; private set; }

    /// <summary>The value of the first card pressed; -2 while no finger is down.</summary>
    public int FirstTouchCardValue { get; set; } = -2;

    /// <summary>Of a card held outside the hand.</summary>
    public float CardScaleOutOfStack { get; set; } = 1;

    public bool RG_DragAndReorderOption => false;

    /// <summary>Whether a press here reaches the table, past the interface.</summary>
    /// <param name="specificPopUp">Only an element whose name holds this is in the way.</param>
    public bool CanRaycast(string specificPopUp) => true;

    /// <summary>Plays the card that is held.</summary>
    public void ForcePlayCurrentCard() => NotYet.Say("Playing cards by touch");

    /// <summary>The table takes the card out of the player's hand.</summary>
    public void ReleaseCardFromMyHand() => NotYet.Say("Playing cards by touch");

    protected override void WhenCreated() => current.Value = this;
}
