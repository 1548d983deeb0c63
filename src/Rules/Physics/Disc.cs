namespace Quorzel.Rules.Physics;

/// <summary>A round body that slides on the plane.</summary>
public class Disc(int id, double radius, Vec position)
{
    public int Id { get; } = id;
    public double Radius { get; } = radius;
    public double Mass { get; init; } = 1;
    public Vec Position { get; set; } = position;
    public Vec Velocity { get; set; }

    /// <summary>No longer on the plane: nothing meets it.</summary>
    public bool IsGone { get; set; }

    public bool IsMoving => !IsGone && Velocity != default;
}
