using System.Numerics;

namespace Quorzel.Engine;

/// <summary>Makes the random generators of the application. Each use has its own, so that none disturbs another.</summary>
public static class Randomness
{
    /// <summary>A new generator whose seed comes from the host.</summary>
    public static Random Generator() => new(GameHost.Current.Seeds.Next());

    public static float Between(this Random random, float low, float high) => low + (high - low) * random.NextSingle();

    /// <summary>A point evenly drawn from the disc of radius 1.</summary>
    public static Vector2 InDisc(this Random random)
    {
        var (sin, cos) = MathF.SinCos(random.Between(0, MathF.Tau));
        return new Vector2(cos, sin) * MathF.Sqrt(random.NextSingle());
    }

    /// <summary>A point evenly drawn from the ball of radius 1.</summary>
    public static Vector3 InBall(this Random random)
    {
        var height = random.Between(-1, 1);
        var (sin, cos) = MathF.SinCos(random.Between(0, MathF.Tau));
        var around = MathF.Sqrt(1 - height * height);
        return new Vector3(around * cos, around * sin, height) * MathF.Cbrt(random.NextSingle());
    }
}
