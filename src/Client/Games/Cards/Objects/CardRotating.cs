using System.Numerics;

namespace Quorzel;

/// <summary>Angles are in degrees, counter-clockwise.</summary>
public sealed partial class CardRotating : Component
{
    public Quaternion CurrentAngle { get; private set; } = Quaternion.Identity;

    /// <param name="t">The share of the remaining turn done in each frame.</param>
    public void RotateCard(float newZ, float t) => NotYet.Say("Turning cards");

    /// <summary>Tilts a card that the player holds.</summary>
    public void RotateSelectedCard() => NotYet.Say("Turning cards");

    public void RotateDeSelectedCard() => NotYet.Say("Turning cards");
}
