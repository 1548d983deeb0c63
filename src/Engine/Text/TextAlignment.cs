namespace Quorzel.Engine;

/// <summary>Where a text lies in its rectangle. Midline centres the letters themselves, without the room below them.</summary>
public enum TextAlignment
{
    TopLeft,
    TopCenter,
    TopRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    BottomLeft,
    BottomCenter,
    BottomRight,
    MidlineLeft,
    MidlineCenter,
    MidlineRight,
}

public static class TextAlignmentExtensions
{
    /// <summary>The same place with left and right exchanged.</summary>
    public static TextAlignment Mirrored(this TextAlignment alignment) => alignment + 2 - 2 * ((int)alignment % 3);
}
