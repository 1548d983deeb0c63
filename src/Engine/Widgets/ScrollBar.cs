namespace Quorzel.Engine;

/// <summary>Shows which part of something long is seen, and moves it.</summary>
public sealed class ScrollBar : Track
{
    /// <summary>A handle can always be taken hold of.</summary>
    const float LeastHandle = 0.05f;

    [Copied]
    float size = 0.2f,
        current;

    /// <summary>The share of the whole that is seen, which is the handle's length.</summary>
    public float Size
    {
        get => size;
        set
        {
            var share = Math.Clamp(value, 0, 1);
            if (size == share)
                return;
            size = share;
            Refresh();
        }
    }

    /// <summary>From 0 to 1. Setting another value raises <see cref="ValueChanged"/>.</summary>
    public float Value
    {
        get => current;
        set
        {
            if (Store(value) && HasOwner)
                ValueChanged.Raise(current);
        }
    }

    public UiEvent<float> ValueChanged { get; set; } = [];

    protected override float HandleLength => MathF.Max(size, LeastHandle);

    protected override float Share => current;

    public void SetSilently(float value) => Store(value);

    protected override void MoveHandle(float share) => Value = share;

    bool Store(float value)
    {
        value = Math.Clamp(value, 0, 1);
        if (value == current)
            return false;
        current = value;
        Refresh();
        return true;
    }
}
