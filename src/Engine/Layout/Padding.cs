namespace Quorzel.Engine;

/// <summary>Room kept free at the four edges.</summary>
public readonly record struct Padding(float Left, float Right, float Top, float Bottom)
{
    public Padding(float all)
        : this(all, all, all, all) { }

    public Padding(float across, float down)
        : this(across, across, down, down) { }

    /// <summary>The left or the top one.</summary>
    public float Start(Axis axis) => axis == Axis.Horizontal ? Left : Top;

    public float Sum(Axis axis) => axis == Axis.Horizontal ? Left + Right : Top + Bottom;
}
