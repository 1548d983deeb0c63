using System.Numerics;

namespace Quorzel.Engine;

/// <summary>
/// Leads the keyboard through the interface: Tab goes to the next control, with Shift to the one before, and Enter or the
/// space bar press it as a mouse would. What the mouse could not reach, below a popup for example, is passed over.
/// </summary>
sealed class KeyboardWalk(SelectionState selection)
{
    SceneObject? pressed;
    PointerEvent? press;

    /// <summary>Where Tab has led last, and what stands before that.</summary>
    SceneObject? last,
        before;

    /// <summary>Whether the key was one of these and has done its work.</summary>
    public bool Press(WindowEvent.KeyPressed key)
    {
        if (key.Key == Key.Tab)
        {
            Go(key.Modifiers.HasFlag(KeyModifiers.Shift) ? -1 : 1);
            return true;
        }
        if (
            key.Key is not (Key.Enter or Key.Space)
            || !selection.IsByKeys
            || selection.Current?.Get<Control>() is not { } control
            || control is not IClickHandler
        )
            return false;
        if (!key.Repeated && pressed == null && CanReach(control))
        {
            pressed = control.Object;
            var at = MiddleOf(control);
            press = new PointerEvent
            {
                Position = at,
                PressPosition = at,
                Hit = pressed,
                Pressed = pressed,
            };
            Handlers.Send<IPressHandler, PointerEvent>(pressed, press, static (handler, press) => handler.OnPointerDown(press));
        }
        return true;
    }

    public void Release(Key key)
    {
        if (key is not (Key.Enter or Key.Space) || press is null)
            return;
        var (control, pointer) = (pressed, press);
        (pressed, press) = (null, null);
        Handlers.Send<IPressHandler, PointerEvent>(control, pointer, static (handler, press) => handler.OnPointerUp(press));
        if (control != null && control == selection.Current)
            Handlers.Send<IClickHandler, PointerEvent>(control, pointer, static (handler, press) => handler.OnPointerClick(press));
    }

    void Go(int step)
    {
        var controls = Scenes.Loaded.SelectMany(scene => scene.Roots).SelectMany(root => root.GetAllInChildren<Control>()).ToList();
        var here = controls.FindIndex(control => control.Object == selection.Current);
        // What was pressed may be gone, such as a row that is dealt with: the walk goes on from there.
        if (here < 0 && last is not { IsDestroyed: false, IsActive: true })
            here = controls.FindIndex(control => control.Object == before) + (step < 0 ? 1 : 0);
        else if (here < 0 && step < 0)
            here = controls.Count;
        for (var i = 1; i <= controls.Count; i++)
        {
            var next = controls[((here + i * step) % controls.Count + controls.Count) % controls.Count];
            if (next.IsForPointer || !next.IsActiveAndEnabled || !next.IsInteractable || !CanReach(next))
                continue;
            for (
                var view = next.Object.Parent?.GetInParents<ScrollView>();
                view is not null;
                view = view.Object.Parent?.GetInParents<ScrollView>()
            )
                view.Reveal(next.Transform);
            var place = controls.IndexOf(next);
            (last, before) = (next.Object, place > 0 ? controls[place - 1].Object : null);
            selection.SelectByKeys(next.Object);
            return;
        }
    }

    /// <summary>What is scrolled out of its view can be reached where the view itself can.</summary>
    static bool CanReach(Control control)
    {
        var at = MiddleOf(control);
        ScrollView? hiding = null;
        for (
            var view = control.Object.Parent?.GetInParents<ScrollView>();
            view is not null;
            view = view.Object.Parent?.GetInParents<ScrollView>()
        )
        {
            var frame = view.Viewport.Rect;
            var local = view.Viewport.ToLocal(Camera.ScreenToWorld(at));
            var inside = Vector2.Clamp(new(local.X, local.Y), frame.Min + Vector2.One, frame.Max - Vector2.One);
            if (inside != new Vector2(local.X, local.Y))
                (hiding, at) = (view, Camera.WorldToScreen(view.Viewport.ToWorld(new(inside, 0))));
        }
        var place = Camera.ScreenToWorld(at);
        if (!Camera.Visible.Contains(new(place.X, place.Y)))
            return false;
        var top = HitTest.Top(at);
        return hiding is null ? top?.GetInParents<Control>() == control : top?.IsChildOf(hiding.Object) == true;
    }

    static Vector2 MiddleOf(Control control)
    {
        var seen = control.Target ?? control.Object.GetInChildren<Graphic>();
        return Camera.WorldToScreen(seen is null ? control.Transform.Position : seen.Transform.ToWorld(new(seen.Frame.Center, 0)));
    }
}
