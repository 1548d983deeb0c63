using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Something that is seen. It paints itself in a space of its own, which the renderer puts in its place.</summary>
public abstract class Graphic : Component
{
    [Copied] SKColor color = SKColors.White;
    SKColorF tint = new(1, 1, 1);

    /// <summary>Tints the picture; its alpha fades it.</summary>
    public SKColor Color
    {
        get => color;
        set
        {
            if (color == value)
                return;
            color = value;
            Repaint();
        }
    }

    /// <summary>Multiplied with what is painted, by controls that show their state.</summary>
    internal SKColorF Tint
    {
        get => tint;
        set
        {
            if (tint == value)
                return;
            tint = value;
            Repaint();
        }
    }

    /// <summary>Whether the pointer meets this graphic by its rectangle, whatever its alpha.</summary>
    public bool TakesRays { get; set; } = true;

    /// <summary>The local rectangle that <see cref="Paint"/> fills.</summary>
    public virtual Rect Frame => Transform.Rect;

    /// <summary>How far the picture reaches beyond the frame, as a shadow does.</summary>
    protected internal virtual float Overflow => 0;

    /// <summary>Paints from 0, 0 in the upper left to the frame's width and height, y pointing down.</summary>
    protected internal abstract void Paint(SKCanvas canvas, in PaintContext context);

    /// <summary>Asks for a new picture, when something that <see cref="Paint"/> reads has changed.</summary>
    protected void Repaint()
    {
        PaintVersion++;
        GameHost.MarkChanged();
    }

    internal int PaintVersion { get; private set; }
}

/// <summary>What a graphic needs to know while it paints.</summary>
/// <param name="Size">Width and height of the frame.</param>
/// <param name="Alpha">Opacity of all groups above it, multiplied.</param>
/// <param name="Scale">Pixels in one unit of the frame, for pictures kept at the size they are seen.</param>
public readonly record struct PaintContext(Vector2 Size, float Alpha, float Scale)
{
    /// <summary>The colour, faded by the groups.</summary>
    public SKColor Fade(SKColor color) => Alpha >= 1 ? color : color.WithAlpha((byte)(color.Alpha * Alpha + 0.5f));
}
