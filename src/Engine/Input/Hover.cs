using System.Numerics;

namespace Quorzel.Engine;

/// <summary>Tells objects that the mouse or a finger came over them or left.</summary>
sealed class Hover(PointerEvent pointer)
{
    readonly List<SceneObject> entered = [];

    public void Update(Vector2 position)
    {
        pointer.Position = position;
        MoveTo(HitTest.Top(position));
    }

    public void Leave() => MoveTo(null);

    void MoveTo(SceneObject? hit)
    {
        pointer.Hit = hit;
        for (var i = entered.Count - 1; i >= 0; i--)
        {
            var item = entered[i];
            if (hit is not null && hit.IsChildOf(item))
                continue;
            entered.RemoveAt(i);
            Handlers.Send<IHoverHandler, PointerEvent>(item, pointer, static (handler, pointer) => handler.OnPointerExit(pointer));
        }
        for (var at = Handlers.Nearest<IHoverHandler>(hit); at is not null; at = Handlers.Nearest<IHoverHandler>(at.Parent))
        {
            if (entered.Contains(at))
                continue;
            entered.Add(at);
            Handlers.Send<IHoverHandler, PointerEvent>(at, pointer, static (handler, pointer) => handler.OnPointerEnter(pointer));
        }
    }
}
