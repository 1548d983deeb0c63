using System.Numerics;

namespace Quorzel;

/// <summary>Glides a card to its place in the stack, or after the finger.</summary>
public sealed partial class CardPositioning : Component
{
    /// <summary>Its home in the stack. Layouts chain each card on this, not on where the card is drawn.</summary>
    public Vector3 CurrentPos { get; private set; }

    public bool IsDragging { get; set; }

    /// <summary>It is dragged outside its own stack.</summary>
    public bool IsOutOfStack { get; set; }

    /// <summary>Layouts leave it where it is.</summary>
    public bool IsCardFreeze { get; private set; }

    public void FreezeMoving(bool value) => IsCardFreeze = value;

    /// <summary>Sets the home and goes there. A card that is dragged or was chosen in advance only notes it.</summary>
    /// <param name="startDelay">In seconds.</param>
    public void MoveToPos(Vector3 newPos, float smoothTime, float startDelay = 0) => NotYet.Say("Moving cards");

    /// <summary>Puts the card there at once. Its home becomes the stack's origin.</summary>
    public void MoveToPosQuickly(Vector3 newPos) => NotYet.Say("Moving cards");

    public void MoveToZeroPos() => MoveToPosQuickly(Vector3.Zero);

    /// <param name="pointer">In the world.</param>
    public void Drag(Vector3 pointer, bool outOfStack, float smoothTime) => NotYet.Say("Moving cards");

    /// <summary>Lifts a card that is pressed.</summary>
    public void UpdateSelectedCard(Vector3 pointer, float smoothTime) => NotYet.Say("Moving cards");

    /// <summary>Lifts a card that was chosen in advance.</summary>
    public void SelectedDropCard(float smoothTime) => NotYet.Say("Moving cards");

    /// <summary>Sends the card home.</summary>
    public void DeSelectedCard(float smoothTime) => NotYet.Say("Moving cards");

    public void MoveToNewStack(Transform stack) => NotYet.Say("Moving cards");

    public void MoveToSaneTable(Transform saneTable, Transform cardPos, float smoothTime) => NotYet.Say("Moving cards");

    public void ResetFlags() => IsDragging = IsOutOfStack = IsCardFreeze = false;
}
