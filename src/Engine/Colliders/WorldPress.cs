namespace Quorzel.Engine;

/// <summary>
/// Takes presses on a collider. The interface above does not stop them: who is pressed asks <see cref="HitTest"/>
/// what blocks.
/// </summary>
public interface IWorldPressHandler
{
    void OnWorldPress() { }

    /// <summary>Called each further frame while the pointer is held, wherever it is.</summary>
    void OnWorldDrag() { }

    void OnWorldRelease() { }
}

/// <summary>Follows the primary pointer from a press on a collider to its release.</summary>
sealed class WorldPress
{
    SceneObject? pressed;

    public void Step(PrimaryPointer pointer)
    {
        if (pointer.WentDown)
        {
            pressed = Find();
            Handlers.Send<IWorldPressHandler>(pressed, static handler => handler.OnWorldPress());
        }
        else if (pointer.IsHeld)
        {
            Handlers.Send<IWorldPressHandler>(pressed, static handler => handler.OnWorldDrag());
        }
        else if (pointer.WentUp)
        {
            Handlers.Send<IWorldPressHandler>(pressed, static handler => handler.OnWorldRelease());
            pressed = null;
        }
    }

    static SceneObject? Find()
    {
        var point = Pointer.WorldPosition;
        foreach (var hit in Colliders.At(new(point.X, point.Y)))
        {
            if (Handlers.Nearest<IWorldPressHandler>(hit.Object) is { } taker)
                return taker;
        }
        return null;
    }
}
