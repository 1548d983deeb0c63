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
    /// <summary>Pixels from which on it is worth while to work out each row only once.</summary>
    const float Large = 1 << 16;

    public Gradient(SKColor from, SKColor to, float angle = 270)
        : this([from, to], angle) { }

    internal bool IsOpaque => !Array.Exists(Colors, static color => color.Alpha < byte.MaxValue);

    /// <param name="size">Of the frame that it covers.</param>
    /// <param name="scale">Pixels in one unit of the frame.</param>
    internal SKShader Over(Vector2 size, float scale)
    {
        var shader = Over(size);
        if (Angle % 180 != 90 || size.X * size.Y * scale * scale < Large)
            return shader;
        using (shader)
        {
            // A stretched column of pixels is laid down ten times as fast.
            var height = SeenPictures.Side(size.Y * scale);
            using var surface = new PixelSurface(1, height);
            using var paint = new SKPaint { Shader = shader };
            surface.Canvas.Scale(1, height / size.Y);
            surface.Canvas.DrawRect(0, 0, 1, size.Y, paint);
            using var column = surface.ToImage();
            return column.ToShader(
                SKShaderTileMode.Clamp,
                SKShaderTileMode.Clamp,
                new SKSamplingOptions(SKFilterMode.Nearest),
                SKMatrix.CreateScale(size.X, size.Y / height)
            );
        }
    }

    SKShader Over(Vector2 size)
    {
        var radians = float.DegreesToRadians(Angle);
        var direction = new Vector2(MathF.Cos(radians), -MathF.Sin(radians));
        var half = direction * (MathF.Abs(direction.X) * size.X + MathF.Abs(direction.Y) * size.Y) / 2;
        var centre = size * (new Vector2(0.5f) + new Vector2(Offset.X, -Offset.Y));
        var (start, end) = (centre - half, centre + half);
        return SKShader.CreateLinearGradient(new(start.X, start.Y), new(end.X, end.Y), Colors, Stops, SKShaderTileMode.Clamp);
    }
}
