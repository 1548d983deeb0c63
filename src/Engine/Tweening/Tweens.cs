using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>
/// Makes and kills tweens. Two on one value both run to their end; the one made later shows.
/// What is often moved has methods of its own, such as <see cref="TransformTweens"/>.
/// </summary>
public static class Tweens
{
    static TweenRunner Runner => GameHost.Current.Tweens;

    /// <summary>Taken by every tween that is made without an ease of its own from now on.</summary>
    public static Ease DefaultEase
    {
        get => Runner.DefaultEase;
        set => Runner.DefaultEase = value;
    }

    public static Sequence Sequence() => Runner.Add(new Sequence());

    /// <summary>Takes any value of a target to an end. With static lambdas it costs one small object.</summary>
    public static Tween To<TTarget>(TTarget target, Func<TTarget, float> read, Action<TTarget, float> write, float end, double seconds)
        where TTarget : class => To(target, read, write, end, seconds, float.Lerp);

    public static Tween To<TTarget>(
        TTarget target,
        Func<TTarget, Vector2> read,
        Action<TTarget, Vector2> write,
        Vector2 end,
        double seconds
    )
        where TTarget : class => To(target, read, write, end, seconds, Vector2.Lerp);

    public static Tween To<TTarget>(
        TTarget target,
        Func<TTarget, Vector3> read,
        Action<TTarget, Vector3> write,
        Vector3 end,
        double seconds
    )
        where TTarget : class => To(target, read, write, end, seconds, Vector3.Lerp);

    /// <summary>Turns the shortest way.</summary>
    public static Tween To<TTarget>(
        TTarget target,
        Func<TTarget, Quaternion> read,
        Action<TTarget, Quaternion> write,
        Quaternion end,
        double seconds
    )
        where TTarget : class =>
        To(target, read, write, end, seconds, static (from, to, share) => share == 1 ? to : Quaternion.Slerp(from, to, share));

    public static Tween To<TTarget>(
        TTarget target,
        Func<TTarget, SKColor> read,
        Action<TTarget, SKColor> write,
        SKColor end,
        double seconds
    )
        where TTarget : class => To(target, read, write, end, seconds, Mix);

    /// <summary>With a way of its own between the values; shares beyond 0..1 occur when the ease overshoots.</summary>
    public static Tween To<TTarget, T>(
        TTarget target,
        Func<TTarget, T> read,
        Action<TTarget, T> write,
        T end,
        double seconds,
        Func<T, T, float, T> blend
    )
        where TTarget : class => Runner.Add(new ValueTween<TTarget, T>(target, read, write, end, seconds, blend));

    /// <summary>Ends the tweens of one target: a component, a transform or whatever they were made for.</summary>
    public static void Kill(object target, bool complete = false) => Runner.Kill(target, complete);

    /// <summary>Ends the tweens with the id, whoever made them.</summary>
    public static void Kill(string id, bool complete = false) => Runner.Kill(id, complete);

    static SKColor Mix(SKColor from, SKColor to, float share)
    {
        return new(Channel(from.Red, to.Red), Channel(from.Green, to.Green), Channel(from.Blue, to.Blue), Channel(from.Alpha, to.Alpha));

        byte Channel(byte start, byte end) => (byte)Math.Clamp(MathF.Round(float.Lerp(start, end, share)), 0, 255);
    }
}
