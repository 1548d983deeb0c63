using System.Numerics;

namespace Quorzel.Games.Pool;

/// <summary>Where the cue points. It lies behind the cue ball, and follows another player's aim softly.</summary>
sealed class CalculatedRotationController : Component
{
    const float Softness = 5;

    public required Transform targetPoint { get; init; }

    public Transform cue { get; set; } = null!;

    public Vector2 Direction { get; private set; } = Vector2.UnitX;

    /// <summary>The one that is seen.</summary>
    public Vector2 InterpolatedDirection { get; private set; } = Vector2.UnitX;

    public void RotateToDirection(Vector2 direction, bool instant)
    {
        Direction = direction;
        if (!instant)
            return;
        InterpolatedDirection = direction;
        UpdatePosition(direction);
    }

    public void UpdatePosition(Vector2 direction)
    {
        Transform.AnchoredPosition = targetPoint.AnchoredPosition;
        if (direction.Length() > 1e-5f)
            Transform.Angle = float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
        // Seen from above, a cue that is held steeply is shorter.
        cue.LocalScale = new(MathF.Max(0.25f, MathF.Cos(float.DegreesToRadians(GameManager.Instance.InclineAngle))), 1, 1);
    }

    protected override void WhenEnabled() => UpdatePosition(InterpolatedDirection);

    protected override void LateStep()
    {
        InterpolatedDirection = GameStore.IsMyTurn()
            ? Direction
            : Vector2.Lerp(InterpolatedDirection, Direction, MathF.Min(1, Time.Delta * Softness));
        UpdatePosition(InterpolatedDirection);
    }
}
