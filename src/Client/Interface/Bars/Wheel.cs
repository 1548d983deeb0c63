using System.Numerics;

namespace Quorzel;

/// <summary>A strip to drag for fine aiming. Its picture moves along, so that it seems to turn.</summary>
public sealed class Wheel : Component, IPressHandler, IDragHandler
{
    public enum Axis
    {
        Horizontal,
        Vertical,
    }

    /// <summary>From the pointer's way in pixels to the amount that is told, and from there to the picture's.</summary>
    public float precisionSpeed = 1,
        barSpeed = 1;
    public TextureImage? bar;
    public Axis axis;
    public bool disableEffect;

    public Signal<PointerEvent> OnPointerDownEvent { get; } = new();
    public Signal<PointerEvent> OnPointerUpEvent { get; } = new();
    public Signal<PointerEvent> OnBeginDragEvent { get; } = new();
    public Signal<PointerEvent> OnEndDragEvent { get; } = new();
    public Signal<float> OnDragEvent { get; } = new();

    public void OnPointerDown(PointerEvent pointer) => OnPointerDownEvent.Raise(pointer);

    public void OnPointerUp(PointerEvent pointer) => OnPointerUpEvent.Raise(pointer);

    public void OnBeginDrag(PointerEvent pointer) => OnBeginDragEvent.Raise(pointer);

    public void OnEndDrag(PointerEvent pointer) => OnEndDragEvent.Raise(pointer);

    public void OnDrag(PointerEvent pointer)
    {
        var amount = (axis == Axis.Horizontal ? pointer.Delta.X : pointer.Delta.Y) * precisionSpeed;
        OnDragEvent.Raise(amount);
        if (amount != 0 && !disableEffect && bar != null)
            bar.Offset += new Vector2(0, amount * barSpeed);
    }

    protected override void WhenStarted() => Rest();

    protected override void WhenDestroyed() => Rest();

    void Rest()
    {
        if (bar != null)
            bar.Offset = default;
    }
}
