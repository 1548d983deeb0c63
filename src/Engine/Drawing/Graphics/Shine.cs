using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A band of light that sweeps over a graphic, as its <see cref="Material"/> says.</summary>
static class Shine
{
    const float UsualWidth = 0.2f,
        UsualGlow = 0.6f,
        UsualSlant = 0.35f;

    static readonly SKPaint paint = new() { BlendMode = SKBlendMode.SrcATop };
    static readonly SKColor[] colors = new SKColor[3];

    /// <summary>Paints the graphic with its band; false when the band is off it.</summary>
    public static bool TryPaint(SKCanvas canvas, Graphic graphic, in PaintContext context)
    {
        var material = graphic.Material;
        var location = material.GetFloat(Material.ShineLocation);
        if (location is <= 0 or >= 1)
            return false;
        var reach = graphic.Overflow;
        canvas.SaveLayer(SKRect.Inflate(context.Frame, reach, reach), null);
        graphic.Paint(canvas, context);

        var width = material.GetFloat(Material.ShineWidth, UsualWidth);
        var slant = material.GetFloat(Material.ShineRotate, UsualSlant);
        var size = context.Size;
        var direction = new Vector2(MathF.Cos(slant), MathF.Sin(slant));
        var length = MathF.Abs(direction.X) * size.X + MathF.Abs(direction.Y) * size.Y;
        var middle = size / 2 + direction * length * (location * (1 + width) - width / 2 - 0.5f);
        var half = length * width / 2;
        var light = material.GetColor(Material.ShineColor, SKColors.White);
        colors[0] = colors[2] = light.WithAlpha(0);
        colors[1] = light.WithAlpha((byte)(light.Alpha * Math.Clamp(material.GetFloat(Material.ShineGlow, UsualGlow), 0, 1)));
        using var shader = SKShader.CreateLinearGradient(new(-half, 0), new(half, 0), colors, SKShaderTileMode.Clamp);
        paint.Shader = shader;
        // Only as wide as it shines: each pixel of a gradient costs.
        canvas.Translate(middle.X, middle.Y);
        canvas.RotateRadians(slant);
        canvas.DrawRect(new SKRect(-half, -length, half, length), paint);
        paint.Shader = null;
        canvas.Restore();
        return true;
    }
}
