using System.Numerics;

namespace Quorzel.Engine;

/// <summary>Scales a canvas with the window, so that what was laid out for the reference size fits every other.</summary>
public sealed class CanvasScaler : Component
{
    [Copied]
    Vector2 referenceSize = new(1080, 2340);

    [Copied]
    float match;

    [Copied]
    float widestShape = float.PositiveInfinity;

    /// <summary>The size of window that the canvas is designed for.</summary>
    public Vector2 ReferenceSize
    {
        get => referenceSize;
        set => Set(ref referenceSize, value);
    }

    /// <summary>0 fits the reference width, 1 its height; values between blend the two.</summary>
    public float Match
    {
        get => match;
        set => Set(ref match, Math.Clamp(value, 0, 1));
    }

    /// <summary>Width to height. Of a broader window only the column of this shape in its middle counts.</summary>
    public float WidestShape
    {
        get => widestShape;
        set => Set(ref widestShape, value);
    }

    /// <summary>Pixels in one unit of the canvas. The blend is logarithmic: twice as wide and half as high evens out.</summary>
    internal float ScaleFor(Vector2 window)
    {
        var across = MathF.Log2(MathF.Min(window.X, window.Y * widestShape) / referenceSize.X);
        var down = MathF.Log2(window.Y / referenceSize.Y);
        return MathF.Pow(2, across + (down - across) * match);
    }

    protected override void WhenEnabled() => Refit();

    protected override void WhenDisabled() => Refit();

    void Set<T>(ref T field, T value)
    {
        field = value;
        if (HasOwner && IsActiveAndEnabled)
            Refit();
    }

    void Refit() => Object.Get<Canvas>()?.FitView();
}
