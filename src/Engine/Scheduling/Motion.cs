using System.Numerics;

namespace Quorzel.Engine;

/// <summary>Steps and blends for what moves by itself, frame by frame.</summary>
public static class Motion
{
    /// <summary>Lengths below this have no direction.</summary>
    const float Nothing = 0.00001f;

    /// <summary>
    /// One step of a critically damped spring towards the target, which it never passes. The caller keeps the
    /// velocity between steps. A time of 0 arrives at once.
    /// </summary>
    /// <param name="time">Roughly the seconds that the way takes.</param>
    public static Vector3 Smooth(Vector3 current, Vector3 target, ref Vector3 velocity, float time, float delta)
    {
        var pull = 2 / MathF.Max(0.0001f, time);
        var x = pull * delta;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var offset = current - target;
        var push = (velocity + pull * offset) * delta;
        velocity = (velocity - pull * push) * decay;
        var next = target + (offset + push) * decay;
        var arrives = time <= 0 && delta > 0;
        if (!arrives && Vector3.Dot(offset, next - target) > 0)
            return next;
        velocity = Vector3.Zero;
        return target;
    }

    public static Vector2 Smooth(Vector2 current, Vector2 target, ref Vector2 velocity, float time, float delta)
    {
        var speed = new Vector3(velocity, 0);
        var next = Smooth(new Vector3(current, 0), new Vector3(target, 0), ref speed, time, delta);
        velocity = new(speed.X, speed.Y);
        return new(next.X, next.Y);
    }

    public static float Smooth(float current, float target, ref float velocity, float time, float delta)
    {
        var speed = new Vector3(velocity, 0, 0);
        var next = Smooth(new Vector3(current, 0, 0), new Vector3(target, 0, 0), ref speed, time, delta);
        velocity = speed.X;
        return next.X;
    }

    /// <summary>Goes straight towards the target, by the distance at most.</summary>
    public static Vector3 Towards(Vector3 current, Vector3 target, float distance)
    {
        var way = target - current;
        var length = way.Length();
        return length <= distance || length == 0 ? target : current + way * (distance / length);
    }

    /// <summary>The point at a share of the way, which is clamped to 0..1; at 1 exactly the end.</summary>
    public static float Blend(float start, float end, float share) => share >= 1 ? end : start + (end - start) * MathF.Max(share, 0);

    public static Vector2 Blend(Vector2 start, Vector2 end, float share) => share >= 1 ? end : start + (end - start) * MathF.Max(share, 0);

    public static Vector3 Blend(Vector3 start, Vector3 end, float share) => share >= 1 ? end : start + (end - start) * MathF.Max(share, 0);

    /// <summary>The turn at a share of the shortest way, which is clamped to 0..1.</summary>
    public static Quaternion Blend(Quaternion start, Quaternion end, float share) =>
        share >= 1 ? end : Quaternion.Slerp(start, end, MathF.Max(share, 0));

    /// <summary>The direction with length 1, or zero for a vector too short to have one.</summary>
    public static Vector3 Unit(Vector3 vector)
    {
        var length = vector.Length();
        return length > Nothing ? vector / length : Vector3.Zero;
    }
}
