namespace Quorzel;

/// <summary>Turns for as long as it is seen.</summary>
public sealed class LoadingCircle : Component
{
    /// <summary>Degrees per second, counter-clockwise.</summary>
    public float rotateSpeed = 200;

    protected override void Step() => Transform.Angle += rotateSpeed * Time.Delta;
}
