using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>What a graphic needs to know while it paints.</summary>
/// <param name="Size">Width and height of the frame.</param>
/// <param name="Alpha">Opacity of all groups above it, multiplied.</param>
/// <param name="Scale">Pixels in one unit of the frame, for pictures kept at the size they are seen.</param>
public readonly record struct PaintContext(Vector2 Size, float Alpha, float Scale)
{
    /// <summary>The place did not change since the last frame, so edges lie on whole pixels where they can.</summary>
    public bool IsResting { get; init; }

    /// <summary>The scale did not change since the last frame, so a picture made for it will be used again.</summary>
    internal bool HasSteadyScale { get; init; }

    /// <summary>It was painted in this colour before.</summary>
    internal bool HasSteadyColor { get; init; }

    /// <summary>It moves so far in a frame that nobody sees it skip a part of a pixel.</summary>
    internal bool IsSwift { get; init; }

    /// <summary>Only the shape counts, for a mask: no shadow, no transparency.</summary>
    internal bool IsStencil { get; init; }

    /// <summary>From the frame's own space to the window's pixels, as set on the canvas.</summary>
    internal Matrix3x2 ToPixels { get; init; }

    public SKRect Frame => new(0, 0, Size.X, Size.Y);

    /// <summary>Edges lie between pixels, parallel to the window's.</summary>
    internal bool IsSquare => IsResting && Pixels.IsSquare(ToPixels, Size);

    /// <summary>The colour, faded by the groups.</summary>
    public SKColor Fade(SKColor color)
    {
        if (IsStencil)
            return color.WithAlpha(255);
        return Alpha >= 1 ? color : color.WithAlpha((byte)(color.Alpha * Alpha + 0.5f));
    }
}
