using System.Numerics;

namespace Quorzel;

/// <summary>A token that jumps out of where it was earned and flies to where tokens are counted.</summary>
public sealed class AnimatableToken : Component
{
    const float Landed = 1.1f;
    const double LandingTime = 0.1;

    /// <param name="scatterPosition">How far it jumps out.</param>
    /// <param name="finalPosition">In the world.</param>
    /// <param name="jumpYPosition">How high it bounces there, in the world.</param>
    public Sequence CreateTokenEarnAnim(
        Vector2 scatterPosition,
        Vector3 finalPosition,
        float jumpYPosition,
        float scatterAnimDuration,
        float moveAnimDuration,
        float midDelay
    )
    {
        var flight = Tweens.Sequence();
        flight.Append(Transform.AnchoredMoveTo(Transform.AnchoredPosition + scatterPosition, scatterAnimDuration).Ease(Ease.OutBack));
        flight.Join(Transform.ScaleTo(1, scatterAnimDuration).Ease(Ease.OutBack));
        flight.Interval(midDelay);
        flight.Append(Transform.MoveTo(finalPosition, moveAnimDuration).Ease(Ease.InOutQuad));
        flight.Append(Transform.ScaleTo(Landed, LandingTime)).Join(Transform.MoveYTo(jumpYPosition, LandingTime));
        flight.Append(Transform.ScaleTo(1, LandingTime)).Join(Transform.MoveYTo(finalPosition.Y, LandingTime));
        return flight.Call(Object.Destroy);
    }
}
