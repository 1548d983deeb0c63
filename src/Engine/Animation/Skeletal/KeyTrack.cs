using System.Numerics;

namespace Quorzel.Engine;

/// <summary>A value that changes over time, from key to key.</summary>
sealed class KeyTrack(KeyTrack.Key[] keys)
{
    /// <param name="Time">In seconds.</param>
    /// <param name="Value">As many parts of it as the track needs.</param>
    /// <param name="Ease">Of the way to this key.</param>
    public readonly record struct Key(float Time, Vector4 Value, Ease Ease);

    public float Length => keys[^1].Time;

    public Vector4 At(float time)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (next == 0 || next == keys.Length)
            return keys[Math.Max(0, next - 1)].Value;
        var (from, to) = (keys[next - 1], keys[next]);
        return from.Value + (to.Value - from.Value) * to.Ease.At((time - from.Time) / (to.Time - from.Time));
    }
}
