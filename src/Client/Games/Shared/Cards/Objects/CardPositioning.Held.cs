using System.Numerics;

namespace Quorzel;

// Where a card goes that the player holds or has chosen: a little above the finger, and towards the camera.
public sealed partial class CardPositioning
{
    const float Front = -1,
        ToTheLeft = 0.25f;
    internal const float Rise = Interface.Theme.States.ChosenCardRise / TableLayout.UnitsInWorld;

    Vector3 Home => Transform.Parent is { } stack ? stack.ToWorld(CurrentPos) : CurrentPos;

    /// <param name="pointer">In the world.</param>
    public void Drag(Vector3 pointer, bool outOfStack, float smoothTime)
    {
        IsOutOfStack = outOfStack;
        var bounds = Card.CardMarkerBounds;
        // A mouse hides nothing: the card aims right where it points.
        var lift = outOfStack && Touches.Count == 0 && Card.AimsFrom is { } aim ? -aim : GameStore.gameModule!.HoldAt(bounds, outOfStack);
        Hold(Mode.Dragged, new(pointer.X + lift.X, pointer.Y + lift.Y, Front), smoothTime);
    }

    /// <summary>Ends the way to the finger, which lifts: what counts is where it points.</summary>
    public void CatchUp()
    {
        if (mode == Mode.Dragged)
            Transform.Position = held;
    }

    /// <summary>Lifts a card that is pressed.</summary>
    public void UpdateSelectedCard(Vector3 pointer, float smoothTime)
    {
        var place = GameStore.gameModule!.RiseTo(Card.CardMarkerBounds, new(Home.X, Home.Y), new(pointer.X, pointer.Y));
        Hold(Mode.Selected, new(place, Front), smoothTime);
    }

    /// <summary>Lifts a card that was chosen in advance.</summary>
    public void SelectedDropCard(float smoothTime)
    {
        IsOutOfStack = false;
        var stack = Transform.Parent?.Position.Y ?? 0;
        Hold(Mode.PreDropped, new(Home.X - ToTheLeft, stack + Card.CardMarkerBounds.GetExtentY(), CurrentPos.Z), smoothTime);
        Card.CardRotating.RotateSelectedPreDropCard();
    }
}
