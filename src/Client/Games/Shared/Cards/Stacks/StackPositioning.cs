/*
 * Eases the object's local position, a little each frame, towards the target that MoveToPos
 * stores; between moves Step does nothing.
 */
using System.Numerics;

namespace Quorzel;

/// <summary>Glides a whole stack to another place.</summary>
public sealed partial class StackPositioning : Component
{
    const float Arrived = 0.001f;

    Vector3 velocity;
    float smoothTime = 0.25f;
    bool startMove;

    /// <summary>The last target, whether reached or not.</summary>
    public Vector3 CurrentPos { get; private set; }

    public void MoveToPos(Vector3 newPos, float smoothTime) => (CurrentPos, this.smoothTime, startMove) = (newPos, smoothTime, true);

    protected override void Step()
    {
        if (!startMove)
            return;
        Transform.LocalPosition = Motion.Smooth(Transform.LocalPosition, CurrentPos, ref velocity, smoothTime, Time.Delta);
        // Ends the move within 0.001 of the target without snapping to it; the next move starts
        // with the velocity left over.
        startMove = Vector3.Distance(Transform.LocalPosition, CurrentPos) > Arrived;
    }
}
