using System.Numerics;

namespace Quorzel.Engine;

/// <summary>Takes one mouse button or finger from press to release, and tells who is concerned.</summary>
sealed class PointerGesture(PointerButton button, long? finger = null)
{
    readonly PointerEvent pointer = new() { Button = button, Finger = finger };
    SceneObject? pressed,
        clicked,
        dragged;

    /// <summary>The place pressed, as the object pressed sees it.</summary>
    Vector2 spot;

    static InputSystem Input => GameHost.Current.Input;

    /// <summary>Nobody is told of a press that is not meant for what lies there by now.</summary>
    public bool IsMeant(Vector2 position) => Input.LastClick.Allows(position, finger is not null);

    public void Press(Vector2 position)
    {
        pointer.Position = pointer.PressPosition = position;
        pointer.Delta = Vector2.Zero;
        var hit = pressed = pointer.Hit = HitTest.Top(position);
        spot =
            hit is not null && Matrix3x2.Invert(hit.Transform.Plane, out var inverse)
                ? Vector2.Transform(InWorld(position), inverse)
                : Vector2.Zero;
        Input.Selection.PressedOn(hit);

        clicked = Handlers.Nearest<IClickHandler>(hit);
        dragged = Handlers.Nearest<IDragHandler>(hit);
        pointer.Pressed = Handlers.Nearest<IPressHandler>(hit) ?? clicked;
        Handlers.Send<IPressHandler, PointerEvent>(pointer.Pressed, pointer, static (handler, pointer) => handler.OnPointerDown(pointer));
        Handlers.Send<IDragHandler, PointerEvent>(dragged, pointer, static (handler, pointer) =>
            handler.OnInitializePotentialDrag(pointer)
        );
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
        var isClick = !cancelled && clicked != null && (IsClicked(hit) || IsClicked(HitTest.Top(Followed())));
        Handlers.Send<IPressHandler, PointerEvent>(pointer.Pressed, pointer, static (handler, pointer) => handler.OnPointerUp(pointer));
        if (isClick || pressed is null)
            Input.LastClick.Keep(clicked, pointer.PressPosition);
        if (isClick)
            Handlers.Send<IClickHandler, PointerEvent>(clicked, pointer, static (handler, pointer) => handler.OnPointerClick(pointer));
        if (pointer.IsDragging)
            Handlers.Send<IDragHandler, PointerEvent>(dragged, pointer, static (handler, pointer) => handler.OnEndDrag(pointer));
        pointer.IsDragging = false;
        pointer.Pressed = pressed = clicked = dragged = null;
    }

    /// <summary>Whether anybody has taken it.</summary>
    public bool Turn(Vector2 wheel)
    {
        pointer.Scroll = wheel;
        var taker = Handlers.Nearest<IScrollHandler>(HitTest.Top(pointer.Position));
        Handlers.Send<IScrollHandler, PointerEvent>(taker, pointer, static (handler, pointer) => handler.OnScroll(pointer));
        pointer.Scroll = Vector2.Zero;
        return taker is not null;
    }

    bool IsClicked(SceneObject? hit) => Handlers.Nearest<IClickHandler>(hit) == clicked;

    /// <summary>Buttons shrink while they are pressed: whoever pressed the edge is still on it, though it has gone from under the pointer.</summary>
    Vector2 Followed() =>
        pressed == null
            ? pointer.Position
            : Camera.WorldToScreen(new(Vector2.Transform(spot, pressed.Transform.Plane), 0)) + pointer.Position - pointer.PressPosition;

    static Vector2 InWorld(Vector2 position)
    {
        var world = Camera.ScreenToWorld(position);
        return new(world.X, world.Y);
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
