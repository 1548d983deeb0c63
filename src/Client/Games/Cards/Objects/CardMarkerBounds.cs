namespace Quorzel;

/// <summary>A card's extents at the scale that it is going to have, and the shape that fingers meet.</summary>
public sealed partial class CardMarkerBounds : Component
{
    CardScaling Scaling => Object.Get<CardScaling>()!;

    public float GetExtentX() => Scaling.Width / 2 * Scaling.CurrentScale.X;

    public float GetExtentY() => Scaling.Height / 2 * Scaling.CurrentScale.Y;

    public float GetWidth() => 2 * GetExtentX();

    public float GetHeight() => 2 * GetExtentY();

    public void ResetColliderValues() => NotYet.Say("What a card is touched by");
}
