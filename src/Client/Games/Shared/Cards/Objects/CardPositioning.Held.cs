using System.Numerics;

namespace Quorzel;

// Where a card goes that the player holds or has chosen: a little above the finger, and towards the camera.
public sealed partial class CardPositioning
{
    const float Front = -1, ToTheLeft = 0.25f;
    const float Rise = Interface.Theme.States.ChosenCardRise / TableLayout.UnitsInWorld;

    Vector3 Home => Transform.Parent is { } stack ? stack.ToWorld(CurrentPos) : CurrentPos;

    /// <param name="pointer">In the world.</param>
    public void Drag(Vector3 pointer, bool outOfStack, float smoothTime)
    {
        IsOutOfStack = outOfStack;
        var bounds = Card.CardMarkerBounds;
        // A mouse hides nothing: the card aims right where it points.
        var lift = outOfStack && Touches.Count == 0 && Card.AimsFrom is { } aim ? -aim : (outOfStack, GameStore.IsDeal(), GameStore.IsHandOrBanakil()) switch
        {
            (false, true, _) => new(0, bounds.GetExtentY() + 0.75f),
            (false, _, true) => new(0, bounds.GetExtentY() / 1.5f),
            (false, _, _) => new(0, bounds.GetExtentY() * 0.5f),
            (_, true, _) => new(0, bounds.GetExtentYOutOfStack() - 0.5f),
            (_, _, true) when SignedIn.Settings is { hide_sniper_card: true } => new(-0.7f, bounds.GetExtentYOutOfStack() + 0.02f),
            (_, _, true) => new(-1, bounds.GetExtentYOutOfStack() * 1.75f),
            _ => new Vector2(0, bounds.GetExtentYOutOfStack()),
        };
        Hold(Mode.Dragged, new(pointer.X + lift.X, pointer.Y + lift.Y, Front), smoothTime);
    }

    /// <summary>Lifts a card that is pressed.</summary>
    public void UpdateSelectedCard(Vector3 pointer, float smoothTime)
    {
        var place = GameStore.IsDeal()
            ? new Vector3(Home.X - MathF.CopySign(1, pointer.X), pointer.Y + Card.CardMarkerBounds.GetExtentY() + 0.75f, Front)
            : Home with { Y = Home.Y + Rise, Z = Front };
        Hold(Mode.Selected, place, smoothTime);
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
