using System.Numerics;

namespace Quorzel.Engine;

/// <summary>Takes one mouse button or finger from press to release, and tells who is concerned.</summary>
sealed class PointerGesture(PointerButton button, long? finger = null)
{
    readonly PointerEvent pointer = new() { Button = button, Finger = finger };
    SceneObject? clicked, dragged;

    static InputSystem Input => GameHost.Current.Input;

    public void Press(Vector2 position)
    {
        pointer.Position = pointer.PressPosition = position;
        pointer.Delta = Vector2.Zero;
        var hit = pointer.Hit = HitTest.Top(position);
        Input.Selection.PressedOn(hit);

        clicked = Handlers.Nearest<IClickHandler>(hit);
        dragged = Handlers.Nearest<IDragHandler>(hit);
        pointer.Pressed = Handlers.Nearest<IPressHandler>(hit) ?? clicked;
        Handlers.Send<IPressHandler, PointerEvent>(pointer.Pressed, pointer, static (handler, pointer) => handler.OnPointerDown(pointer));
        Handlers.Send<IDragHandler, PointerEvent>(dragged, pointer, static (handler, pointer) => handler.OnInitializePotentialDrag(pointer));
    }

    public void Move(Vector2 position)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        if (dragged == null || pointer.Delta == Vector2.Zero)
            return;
        if (!pointer.IsDragging)
        {
            if (Vector2.Distance(position, pointer.PressPosition) < Input.DragThreshold)
                return;
            BeginDrag();
        }
        Handlers.Send<IDragHandler, PointerEvent>(dragged, pointer, static (handler, pointer) => handler.OnDrag(pointer));
    }

    /// <summary>A finger that the system took away ends its press and drag without a click.</summary>
    public void Release(bool cancelled = false)
    {
        var hit = pointer.Hit = HitTest.Top(pointer.Position);
        var isClick = !cancelled && clicked != null && Handlers.Nearest<IClickHandler>(hit) == clicked;
        Handlers.Send<IPressHandler, PointerEvent>(pointer.Pressed, pointer, static (handler, pointer) => handler.OnPointerUp(pointer));
        if (isClick)
            Handlers.Send<IClickHandler, PointerEvent>(clicked, pointer, static (handler, pointer) => handler.OnPointerClick(pointer));
        if (pointer.IsDragging)
            Handlers.Send<IDragHandler, PointerEvent>(dragged, pointer, static (handler, pointer) => handler.OnEndDrag(pointer));
        pointer.IsDragging = false;
        pointer.Pressed = clicked = dragged = null;
    }

    public void Turn(Vector2 wheel)
    {
        pointer.Scroll = wheel;
        var taker = Handlers.Nearest<IScrollHandler>(HitTest.Top(pointer.Position));
        Handlers.Send<IScrollHandler, PointerEvent>(taker, pointer, static (handler, pointer) => handler.OnScroll(pointer));
        pointer.Scroll = Vector2.Zero;
    }

    void BeginDrag()
    {
        if (pointer.Pressed != dragged)
        {
            Handlers.Send<IPressHandler, PointerEvent>(pointer.Pressed, pointer, static (handler, pointer) => handler.OnPointerUp(pointer));
            pointer.Pressed = clicked = null;
        }
        pointer.IsDragging = true;
        Handlers.Send<IDragHandler, PointerEvent>(dragged, pointer, static (handler, pointer) => handler.OnBeginDrag(pointer));
    }
}
