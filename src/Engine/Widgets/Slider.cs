namespace Quorzel.Engine;

/// <summary>Sets a number by dragging a handle.</summary>
public sealed class Slider : Track
{
    [Copied] Transform? fill;
    [Copied] float min, max = 1, current;
    [Copied] bool wholeNumbers;

    /// <summary>The part of the track up to the handle.</summary>
    public Transform? Fill
    {
        get => fill;
        set
        {
            fill = value;
            Refresh();
        }
    }

    public float Min { get => min; set => Limit(ref min, value); }

    public float Max { get => max; set => Limit(ref max, value); }

    public bool WholeNumbers { get => wholeNumbers; set => Limit(ref wholeNumbers, value); }

    /// <summary>Setting another value raises <see cref="ValueChanged"/>.</summary>
    public float Value
    {
        get => current;
        set
        {
            if (Store(value))
                ValueChanged.Raise(current);
        }
    }

    public UiEvent<float> ValueChanged { get; set; } = [];

    protected override float Share => max > min ? Math.Clamp((current - min) / (max - min), 0, 1) : 0;

    public void SetSilently(float value) => Store(value);

    protected override void MoveHandle(float share) => Value = min + (max - min) * share;

    protected override void WhenCreated() => Store(current);

    protected override void Show()
    {
        base.Show();
        if (fill is not null)
            Span(fill, 0, Share);
    }

    bool Store(float value)
    {
        // In a template the limits may be set after the value.
        if (!HasOwner)
        {
            current = value;
            return false;
        }
        value = Math.Clamp(wholeNumbers ? MathF.Round(value) : value, min, MathF.Max(min, max));
        if (value == current)
            return false;
        current = value;
        Refresh();
        return true;
    }

    void Limit<T>(ref T field, T value)
    {
        field = value;
        Value = current;
        Refresh();
    }
}
