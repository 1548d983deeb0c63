namespace Quorzel;

/// <summary>A card goes to the table by dragging, a swipe or a double tap.</summary>
public sealed class FishingRaycaster : RaycasterGame
{
    public override bool SwipeOption => true;

    public override bool DoubleClickOption => true;
}
