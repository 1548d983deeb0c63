using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Where sprites take their look from: pixels, or a drawing that is sharp at every size.</summary>
public abstract class Picture : EngineObject
{
    static int made;

    private protected Picture(string name = "") => Name = name;

    /// <summary>In pixels; for a drawing, those it is meant for.</summary>
    public abstract int Width { get; }

    public abstract int Height { get; }

    internal int Id { get; } = Interlocked.Increment(ref made);

    /// <summary>Counts the changes of its content.</summary>
    internal int Version { get; private protected set; }

    /// <summary>Gains from being made larger than its own size.</summary>
    internal abstract bool IsSharpAtAnySize { get; }

    /// <summary>Paints a part, counted from the upper left, over a whole canvas of the given size.</summary>
    internal abstract void Paint(SKCanvas canvas, SKRectI part, SKSizeI size);
}
