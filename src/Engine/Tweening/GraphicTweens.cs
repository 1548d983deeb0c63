using SkiaSharp;

namespace Quorzel.Engine;

public static class GraphicTweens
{
    public static Tween ColorTo(this Graphic graphic, SKColor color, double seconds) =>
        Tweens.To(graphic, static item => item.Color, static (item, value) => item.Color = value, color, seconds);

    /// <summary>Changes only the alpha, from 0 to 1.</summary>
    public static Tween FadeTo(this Graphic graphic, float alpha, double seconds) =>
        Tweens.To(graphic, static item => item.Color.Alpha / 255f,
            static (item, value) => item.Color = item.Color.WithAlpha((byte)Math.Clamp(MathF.Round(value * 255), 0, 255)), alpha, seconds);
}
