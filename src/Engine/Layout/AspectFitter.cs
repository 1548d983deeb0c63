using System.Numerics;

namespace Quorzel.Engine;

public enum AspectMode
{
    None,
    WidthDecides,
    HeightDecides,

    /// <summary>As large as fits into the parent.</summary>
    FitParent,

    /// <summary>As small as covers the parent.</summary>
    CoverParent,
}

/// <summary>Keeps its object's width and height in proportion.</summary>
public sealed class AspectFitter : Component, ILayoutSelf
{
    [Copied]
    AspectMode mode;

    [Copied]
    float ratio = 1;

    public AspectMode Mode
    {
        get => mode;
        set
        {
            mode = value;
            Refresh();
        }
    }

    /// <summary>Width divided by height.</summary>
    public float Ratio
    {
        get => ratio;
        set
        {
            ratio = Math.Clamp(value, 0.001f, 1000);
            Refresh();
        }
    }

    public void SetLayout(Axis axis)
    {
        var size = Transform.Size;
        if (Mode == AspectMode.HeightDecides && axis == Axis.Horizontal)
            Transform.Size = size with { X = size.Y * Ratio };
        else if (Mode == AspectMode.WidthDecides && axis == Axis.Vertical)
            Transform.Size = size with { Y = size.X / Ratio };
        else if (Mode >= AspectMode.FitParent && Transform.Parent is { } parent)
            FitInto(parent.Size);
    }

    void FitInto(Vector2 room)
    {
        // Anchored to the parent's edges, so that its next size is noticed.
        Transform.AnchorMin = Vector2.Zero;
        Transform.AnchorMax = Vector2.One;
        Transform.AnchoredPosition = Vector2.Zero;
        var followsWidth = room.X < room.Y * Ratio == (Mode == AspectMode.FitParent);
        Transform.Size = followsWidth ? new(room.X, room.X / Ratio) : new(room.Y * Ratio, room.Y);
    }

    void Refresh()
    {
        if (HasOwner && IsActiveAndEnabled)
            Layouts.Mark(Transform);
    }
}
