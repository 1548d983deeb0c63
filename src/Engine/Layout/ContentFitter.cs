namespace Quorzel.Engine;

public enum Fit
{
    None,
    Min,
    Preferred,
}

/// <summary>Gives its object the size that the elements on it ask for, a group or a label for example.</summary>
public sealed class ContentFitter : Component, ILayoutSelf
{
    [Copied]
    Fit width,
        height;

    public Fit Width
    {
        get => width;
        set => Set(ref width, value);
    }

    public Fit Height
    {
        get => height;
        set => Set(ref height, value);
    }

    public void SetLayout(Axis axis)
    {
        var fit = axis == Axis.Horizontal ? Width : Height;
        if (fit == Fit.None)
            return;
        var wanted = fit == Fit.Min ? Layouts.MinSize(Transform, axis) : Layouts.PreferredSize(Transform, axis);
        Transform.Size = Transform.Size.With(axis, wanted);
    }

    void Set(ref Fit field, Fit value)
    {
        if (field == value)
            return;
        field = value;
        if (HasOwner && IsActiveAndEnabled)
            Layouts.Mark(Transform);
    }
}
