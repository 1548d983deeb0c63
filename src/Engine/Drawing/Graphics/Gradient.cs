using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Several colours in a row.</summary>
/// <param name="Colors">From first to last.</param>
/// <param name="Angle">The direction in degrees, counter-clockwise: 0 runs to the right, 270 down.</param>
/// <param name="Stops">Where each colour stands, from 0 to 1; evenly spread if not given.</param>
public sealed record Gradient(SKColor[] Colors, float Angle = 270, float[]? Stops = null)
{
    public Gradient(SKColor from, SKColor to, float angle = 270) : this([from, to], angle) { }

    internal SKShader Over(Vector2 size)
    {
        var radians = float.DegreesToRadians(Angle);
        var direction = new Vector2(MathF.Cos(radians), -MathF.Sin(radians));
        var half = direction * (MathF.Abs(direction.X) * size.X + MathF.Abs(direction.Y) * size.Y) / 2;
        var (start, end) = (size / 2 - half, size / 2 + half);
        return SKShader.CreateLinearGradient(new(start.X, start.Y), new(end.X, end.Y), Colors, Stops, SKShaderTileMode.Clamp);
    }
}
