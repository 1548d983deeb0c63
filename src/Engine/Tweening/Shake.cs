using System.Numerics;

namespace Quorzel.Engine;

/// <summary>A way that swings about 0 in random directions and ends there.</summary>
sealed class Shake
{
    static readonly PerRun<Random> random = new(Randomness.Generator);

    readonly Vector3[] turns;

    public Shake(int swings, float strength, float randomness, bool fades)
    {
        turns = new Vector3[Math.Max(swings, 2) + 1];
        var angle = random.Value.Between(0, 360);
        for (var i = 1; i < turns.Length - 1; i++)
        {
            var reach = fades ? strength * (1 - (float)i / turns.Length) : strength;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
            turns[i] = new Vector3(cos, sin, 0) * reach;
            angle += 180 + random.Value.Between(-randomness, randomness);
        }
    }

    public Vector3 At(float share)
    {
        var place = Math.Clamp(share, 0, 1) * (turns.Length - 1);
        var before = Math.Min((int)place, turns.Length - 2);
        return Vector3.Lerp(turns[before], turns[before + 1], Ease.InOutSine.At(place - before));
    }
}
