namespace Quorzel.Engine;

/// <summary>Nine places in a rectangle.</summary>
public enum Alignment
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

public static class AlignmentExtensions
{
    /// <summary>The place along an axis: 0 for left or top, 1 for right or bottom.</summary>
    public static float Along(this Alignment alignment, Axis axis) =>
        (axis == Axis.Horizontal ? (int)alignment % 3 : (int)alignment / 3) * 0.5f;

    /// <summary>The same place with left and right exchanged.</summary>
    public static Alignment Mirrored(this Alignment alignment) => alignment + 2 - 2 * ((int)alignment % 3);
}
