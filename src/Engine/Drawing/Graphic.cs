using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Something that is seen. It paints itself in a space of its own, which the renderer puts in its place.</summary>
public abstract class Graphic : Component
{
    [Copied]
    SKColor color = SKColors.White;
    SKColorF tint = new(1, 1, 1);

    [Copied]
    bool drifts;

    [Copied]
    Material? material;
    DrawItem? item;
    int paintVersion;

    /// <summary>Tints the picture; its alpha fades it.</summary>
    public SKColor Color
    {
        get => color;
        set => Set(ref color, value);
    }

    /// <summary>Multiplied with what is painted, by controls that show their state.</summary>
    internal SKColorF StateTint
    {
        get => tint;
        set => Set(ref tint, value);
    }

    /// <summary>Whether the pointer meets this graphic by its rectangle, whatever its alpha.</summary>
    public bool TakesRays { get; set; } = true;

    /// <summary>Named values of this graphic alone, such as <see cref="Material.ShineLocation"/>.</summary>
    public Material Material => material ??= new Material();

    /// <summary>
    /// Moves slowly, not in every frame, and does not grow. Between two steps it stays where it is; anything else that comes to rest is put
    /// on whole pixels.
    /// </summary>
    public bool Drifts
    {
        get => drifts;
        set
        {
            drifts = value;
            GameHost.MarkChanged();
        }
    }

    /// <summary>The local rectangle that <see cref="Paint"/> fills.</summary>
    public virtual Rect Frame => Transform.Rect;

    /// <summary>The upright rectangle in the world that holds the frame as it lies now.</summary>
    public Rect WorldBounds
    {
        get
        {
            var (frame, world) = (Frame, Transform.World);
            var half = frame.Size / 2;
            var centre = Vector3.Transform(new(frame.Center, 0), world);
            var reach = new Vector2(
                MathF.Abs(world.M11) * half.X + MathF.Abs(world.M21) * half.Y,
                MathF.Abs(world.M12) * half.X + MathF.Abs(world.M22) * half.Y
            );
            return new(new Vector2(centre.X, centre.Y) - reach, reach * 2);
        }
    }

    /// <summary>How far the picture reaches beyond the frame, as a shadow does. Nothing may be painted farther out.</summary>
    protected internal virtual float Overflow => 0;

    /// <summary>At rest only the place is moved to whole pixels, never the size, as text needs it.</summary>
    protected internal virtual bool KeepsScale => false;

    internal DrawItem Item => item ??= new DrawItem(this);

    internal bool HasMaterial => material is not null;

    /// <summary>Another number whenever the picture is another, wherever it lies.</summary>
    internal long ContentVersion => ((long)paintVersion << 32) + PictureVersion;

    /// <summary>Another number whenever what it shows has changed by itself.</summary>
    internal int PictureVersion => (material?.Version ?? 0) + (Picture?.Version ?? 0);

    /// <summary>What it shows, if that may change by itself.</summary>
    private protected virtual Picture? Picture => null;

    /// <summary>Paints from 0, 0 in the upper left to the frame's width and height, y pointing down.</summary>
    protected internal abstract void Paint(SKCanvas canvas, in PaintContext context);

    /// <summary>Takes a place of its own in the drawing order, even inside a canvas.</summary>
    internal virtual bool HasOwnOrder => this is ISorted;

    /// <summary>Nothing shows through the frame's rectangle, whatever the colour's alpha; a mask of this shape is cheap.</summary>
    internal virtual bool FillsFrame => false;

    /// <summary>Nothing shows through it anywhere in the frame's rectangle, so that what lies below need not be painted.</summary>
    internal virtual bool IsOpaque => FillsFrame && color.Alpha == byte.MaxValue;

    /// <summary>It paints shapes, whose edges Skia softens, and not only pictures or text.</summary>
    protected internal virtual bool HasSoftEdges => false;

    /// <summary>
    /// How far from the edges of a frame of that size each column and each row begins to look like the next. Infinite
    /// where they never do.
    /// </summary>
    internal virtual Vector2 EvenFrom(Vector2 size) => new(float.PositiveInfinity);

    /// <summary>Keeps what is drawn from now on inside the shape that this paints; false where only pixels could tell it.</summary>
    internal virtual bool TryClip(SKCanvas canvas, in PaintContext context) => false;

    /// <summary>Asks for a new picture, when something that <see cref="Paint"/> reads has changed.</summary>
    protected void Repaint()
    {
        paintVersion++;
        GameHost.MarkChanged();
    }

    /// <summary>Sets a value that <see cref="Paint"/> reads.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Repaint();
    }
}
