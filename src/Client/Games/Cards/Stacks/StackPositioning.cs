using System.Numerics;

namespace Quorzel;

/// <summary>Glides a whole stack to another place.</summary>
public sealed partial class StackPositioning : Component
{
    /// <summary>The last target, whether reached or not.</summary>
    public Vector3 CurrentPos { get; private set; }

    public void MoveToPos(Vector3 newPos, float smoothTime) => NotYet.Say("Moving stacks");
}
