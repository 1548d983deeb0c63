namespace Quorzel.Engine;

/// <summary>Two bounds between which numbers are drawn; a plain number stands for itself.</summary>
public readonly record struct FloatRange(float Low, float High)
{
    public static implicit operator FloatRange(float both) => new(both, both);

    internal float Pick(Random random) => random.Between(Low, High);
}
