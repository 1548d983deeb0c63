using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Several colours in a row.</summary>
/// <param name="Colors">From first to last.</param>
/// <param name="Angle">The direction in degrees, counter-clockwise: 0 runs to the right, 270 down.</param>
/// <param name="Stops">Where each colour stands, from 0 to 1; evenly spread if not given.</param>
/// <param name="Offset">Moves it to the right and up, in widths and heights of what it covers.</param>
public sealed record Gradient(SKColor[] Colors, float Angle = 270, float[]? Stops = null, Vector2 Offset = default)
{
    public Gradient(SKColor from, SKColor to, float angle = 270) : this([from, to], angle) { }

    internal SKShader Over(Vector2 size)
    {
        var radians = float.DegreesToRadians(Angle);
        var direction = new Vector2(MathF.Cos(radians), -MathF.Sin(radians));
        var half = direction * (MathF.Abs(direction.X) * size.X + MathF.Abs(direction.Y) * size.Y) / 2;
        var centre = size * (new Vector2(0.5f) + new Vector2(Offset.X, -Offset.Y));
        var (start, end) = (centre - half, centre + half);
        return SKShader.CreateLinearGradient(new(start.X, start.Y), new(end.X, end.Y), Colors, Stops, SKShaderTileMode.Clamp);
    }
}
