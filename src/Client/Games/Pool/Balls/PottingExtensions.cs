/*
 * Gives a potted ball its velocity into the pocket: the direction comes from the two positions,
 * the speed from the simulation.
 */
using System.Numerics;
using Quorzel.Rules.Physics;

namespace Quorzel.Games.Pool;

static class PottingExtensions
{
    const float Slowest = 0.6f,
        Fastest = 4,
        Nothing = 0.00001f;

    /// <summary>The speed at which a potted ball goes on into its pocket. Its height is not scaled.</summary>
    public static Vector3 GetExitVelocity(
        this ExternalPhysics.Pool.PottingEventMessage potting,
        Vector3 currentPosition,
        Vector3 targetPosition
    )
    {
        var way = targetPosition - currentPosition;
        // Normalizing a way of no length would give NaN; zero leaves the ball without velocity
        // instead.
        way = way.Length() > Nothing ? Vector3.Normalize(way) : Vector3.Zero;
        var velocity = potting.velocity is { Length: >= 2 } parts
            ? new Vector3(parts[0], parts[1], parts.Length > 2 ? parts[2] : 0)
            : throw new ArgumentException("A potted ball has a velocity", nameof(potting));
        // A velocity of (3, 4) has length 5 and is cut to 4.
        var speed = Math.Clamp(velocity.Length(), Slowest, Fastest);
        return new(way.X * speed, way.Y, way.Z * speed);
    }
}
