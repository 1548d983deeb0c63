namespace Quorzel.Engine;

/// <summary>Sets a number by dragging a handle, or with the arrow keys.</summary>
public sealed class Slider : Track, IKeyHandler
{
    /// <summary>How often an arrow key is pressed from one end to the other.</summary>
    const int KeySteps = 20;

    [Copied]
    Transform? fill;

    [Copied]
    float min,
        max = 1,
        current;

    [Copied]
    bool wholeNumbers;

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

    public float Min
    {
        get => min;
        set => Limit(ref min, value);
    }

    public float Max
    {
        get => max;
        set => Limit(ref max, value);
    }

    public bool WholeNumbers
    {
        get => wholeNumbers;
        set => Limit(ref wholeNumbers, value);
    }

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

    /// <summary>The handle goes the way that the arrow points.</summary>
    public void OnKey(Key key, KeyModifiers modifiers)
    {
        var onScreen = Axis == Axis.Horizontal ? Transform.LossyScale.X : Transform.LossyScale.Y;
        var way = key switch
        {
            Key.Right or Key.Up => 1,
            Key.Left or Key.Down => -1,
            _ => 0,
        };
        if (way != 0 && IsInteractable)
            Value += (wholeNumbers ? 1 : (max - min) / KeySteps) * way * (onScreen < 0 != IsReversed ? -1 : 1);
    }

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
