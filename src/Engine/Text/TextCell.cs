using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>The smallest piece of text that is placed: a character, an emoji of several, or a sprite.</summary>
/// <param name="First">Index of its first UTF-16 unit in the source, opening tags before it included.</param>
/// <param name="Last">Index of its last unit, closing tags behind it included.</param>
/// <param name="Advance">Width at size 1.</param>
readonly record struct TextCell(int First, int Last, FontFace Face, ushort Glyph, float Advance, TextStyle Style, CellKind Kind)
{
    /// <summary>From where it would stand, at size 1: marks lie above and below the letter before them.</summary>
    public SKPoint Shift { get; init; }
}

enum CellKind : byte
{
    Visible,
    Space,
    LineBreak,
    Sprite,
}

/// <summary>What rich tags say of a stretch of text.</summary>
sealed record TextStyle(bool IsBold = false, SKColor? Color = null, string? Link = null, string? Sprite = null)
{
    public static readonly TextStyle Plain = new();
}

/// <summary>A laid-out line.</summary>
/// <param name="First">Index in the source of its first UTF-16 unit, tags included.</param>
/// <param name="Last">Index of its last unit; the space or line break that ends it belongs to it.</param>
/// <param name="Width">As drawn, without the spaces at its end.</param>
public readonly record struct TextLine(int First, int Last, float Width)
{
    internal int FirstCell { get; init; }
    internal int EndCell { get; init; }
}
