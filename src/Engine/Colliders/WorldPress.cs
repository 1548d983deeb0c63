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

/// <summary>Follows a press on a collider until the button and all fingers are up: a second finger may go on with what the first began.</summary>
sealed class WorldPress
{
    SceneObject? pressed;
    bool wasHeld;

    public void Step(bool isHeld)
    {
        if (isHeld && !wasHeld)
        {
            pressed = Find();
            Handlers.Send<IWorldPressHandler>(pressed, static handler => handler.OnWorldPress());
        }
        else if (isHeld)
        {
            Handlers.Send<IWorldPressHandler>(pressed, static handler => handler.OnWorldDrag());
        }
        else if (wasHeld)
        {
            Handlers.Send<IWorldPressHandler>(pressed, static handler => handler.OnWorldRelease());
            pressed = null;
        }
        wasHeld = isHeld;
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
