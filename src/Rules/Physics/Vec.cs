namespace Quorzel.Rules.Physics;

/// <summary>A place or a speed on the plane.</summary>
/// <remarks>
/// Two machines must come to the same bits. Plain numbers do; the system's own vectors depend on the processor,
/// and so does everything but + − × ÷ and square roots.
/// </remarks>
public readonly record struct Vec(double X, double Y)
{
    public double Length => Math.Sqrt(X * X + Y * Y);

    /// <summary>The same direction with length 1, or nothing for nothing.</summary>
    public Vec Unit => Length is > 0 and var length ? this / length : default;

    /// <summary>A quarter turn to the left.</summary>
    public Vec Turned => new(-Y, X);

    public double Dot(Vec other) => X * other.X + Y * other.Y;

    public static Vec operator +(Vec a, Vec b) => new(a.X + b.X, a.Y + b.Y);

    public static Vec operator -(Vec a, Vec b) => new(a.X - b.X, a.Y - b.Y);

    public static Vec operator -(Vec a) => new(-a.X, -a.Y);

    public static Vec operator *(Vec a, double by) => new(a.X * by, a.Y * by);

    public static Vec operator /(Vec a, double by) => new(a.X / by, a.Y / by);
}
