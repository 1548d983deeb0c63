namespace Quorzel;

/// <summary>Tells a tap from a long press.</summary>
public sealed class ButtonLongPress : Component, IPressHandler, IHoverHandler
{
    public float holdTime = 1;

    bool held;

    public UiEvent onClick { get; set; } = [];

    public UiEvent onLongPress { get; set; } = [];

    public void OnPointerDown(PointerEvent pointer)
    {
        held = false;
        CallLater(OnLongPress, holdTime);
    }

    public void OnLongPress()
    {
        held = true;
        onLongPress.Raise();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        CancelCalls(OnLongPress);
        if (!held)
            onClick.Raise();
    }

    public void OnPointerExit(PointerEvent pointer) => CancelCalls(OnLongPress);
}
