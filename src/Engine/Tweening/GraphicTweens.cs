using SkiaSharp;

namespace Quorzel.Engine;

public static class GraphicTweens
{
    public static Tween ColorTo(this Graphic graphic, SKColor color, double seconds) =>
        Tweens.To(graphic, static item => item.Color, static (item, value) => item.Color = value, color, seconds);

    /// <summary>Changes only the alpha, from 0 to 1.</summary>
    public static Tween FadeTo(this Graphic graphic, float alpha, double seconds) =>
        Tweens.To(
            graphic,
            static item => item.Color.Alpha / 255f,
            static (item, value) => item.Color = item.Color.WithAlpha((byte)Math.Clamp(MathF.Round(value * 255), 0, 255)),
            alpha,
            seconds
        );

    public static Tween FadeTo(this TransparencyGroup group, float alpha, double seconds) =>
        Tweens.To(group, static item => item.Alpha, static (item, value) => item.Alpha = value, alpha, seconds);

    public static Tween FillTo(this Image image, float amount, double seconds) =>
        Tweens.To(image, static item => item.FillAmount, static (item, value) => item.FillAmount = value, amount, seconds);

    /// <summary>Changes a named value. The tween's target is the material, not its graphic.</summary>
    public static Tween FloatTo(this Material material, string name, float end, double seconds) =>
        Tweens.To(material, item => item.GetFloat(name), (item, value) => item.SetFloat(name, value), end, seconds);
}
