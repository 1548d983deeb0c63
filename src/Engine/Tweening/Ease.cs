namespace Quorzel.Engine;

/// <summary>How a motion gains and loses speed. The default value is linear.</summary>
public readonly record struct Ease
{
    enum Curve
    {
        Linear,
        Sine,
        Quad,
        Cubic,
        Quart,
        Quint,
        Expo,
        Circ,
        Back,
        Elastic,
    }

    enum Side
    {
        In,
        Out,
        InOut,
    }

    const float StandardOvershoot = 1.70158f;

    readonly Curve curve;
    readonly Side side;
    readonly float overshoot;

    Ease(Curve curve, Side side, float overshoot = StandardOvershoot) => (this.curve, this.side, this.overshoot) = (curve, side, overshoot);

    public static Ease Linear => default;
    public static Ease InSine => new(Curve.Sine, Side.In);
    public static Ease OutSine => new(Curve.Sine, Side.Out);
    public static Ease InOutSine => new(Curve.Sine, Side.InOut);
    public static Ease InQuad => new(Curve.Quad, Side.In);
    public static Ease OutQuad => new(Curve.Quad, Side.Out);
    public static Ease InOutQuad => new(Curve.Quad, Side.InOut);
    public static Ease InCubic => new(Curve.Cubic, Side.In);
    public static Ease OutCubic => new(Curve.Cubic, Side.Out);
    public static Ease InOutCubic => new(Curve.Cubic, Side.InOut);
    public static Ease InOutQuart => new(Curve.Quart, Side.InOut);
    public static Ease InOutQuint => new(Curve.Quint, Side.InOut);
    public static Ease InExpo => new(Curve.Expo, Side.In);
    public static Ease OutExpo => new(Curve.Expo, Side.Out);
    public static Ease InCirc => new(Curve.Circ, Side.In);
    public static Ease OutCirc => new(Curve.Circ, Side.Out);
    public static Ease InOutCirc => new(Curve.Circ, Side.InOut);
    public static Ease InBack => new(Curve.Back, Side.In);
    public static Ease OutBack => new(Curve.Back, Side.Out);
    public static Ease InOutBack => new(Curve.Back, Side.InOut);
    public static Ease OutElastic => new(Curve.Elastic, Side.Out);

    /// <summary>By its name here, such as "OutBack".</summary>
    /// <exception cref="ArgumentException">There is none.</exception>
    public static Ease Parse(string name)
    {
        if (name == nameof(Linear))
            return Linear;
        var side =
            name.StartsWith(nameof(Side.InOut), StringComparison.Ordinal) ? Side.InOut
            : name.StartsWith(nameof(Side.In), StringComparison.Ordinal) ? Side.In
            : Side.Out;
        return new(Enum.Parse<Curve>(name.Replace(side.ToString(), "")), side);
    }

    /// <summary>The same curve, going farther beyond its ends if it is one of the `Back` kind.</summary>
    public Ease WithOvershoot(float amount) => new(curve, side, amount);

    /// <summary>The share of the way covered at a share of the time.</summary>
    public float At(float time) =>
        side switch
        {
            Side.In => Rise(time, overshoot),
            Side.Out => 1 - Rise(1 - time, overshoot),
            _ when time < 0.5f => Rise(2 * time, overshoot * 1.525f) / 2,
            _ => 1 - Rise(2 - 2 * time, overshoot * 1.525f) / 2,
        };

    float Rise(float t, float beyond) =>
        curve switch
        {
            Curve.Sine => 1 - MathF.Cos(t * MathF.PI / 2),
            Curve.Quad => t * t,
            Curve.Cubic => t * t * t,
            Curve.Quart => t * t * t * t,
            Curve.Quint => t * t * t * t * t,
            Curve.Expo => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
            Curve.Circ => 1 - MathF.Sqrt(1 - t * t),
            Curve.Back => t * t * ((beyond + 1) * t - beyond),
            Curve.Elastic => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((10 * t - 10.75f) * MathF.Tau / 3),
            _ => t,
        };
}
