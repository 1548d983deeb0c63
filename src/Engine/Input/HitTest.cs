using System.Numerics;

namespace Quorzel.Engine;

/// <summary>A graphic of the interface under the pointer, with the layer and order it is drawn at.</summary>
public readonly record struct InterfaceHit(Graphic Graphic, SortingLayer SortingLayer, int SortingOrder)
{
    public SceneObject Object => Graphic.Object;

    /// <summary>The object's layer number; one that was given none lies in the interface's.</summary>
    public int Layer => Object.Layer == 0 ? SceneObject.InterfaceLayer : Object.Layer;
}

/// <summary>
/// Finds what of the interface lies under a pixel, counted from the lower left. A graphic is met by its rectangle,
/// whatever its alpha, if a canvas holds it that takes taps and no mask hides the point. What lies in the world, such as
/// cards, is found by <see cref="Colliders"/>.
/// </summary>
public static class HitTest
{
    /// <summary>Everything under the point, front first. What of it stops a card from being touched, the card decides.</summary>
    public static List<InterfaceHit> All(Vector2 point)
    {
        var hits = new List<InterfaceHit>();
        var drawn = GameHost.Current.Renderer.InOrder;
        for (var i = drawn.Count - 1; i >= 0; i--)
        {
            if (Meets(drawn[i], Camera.ScreenToWorld(point)))
                hits.Add(new(drawn[i].Graphic, drawn[i].Sorting!.SortingLayer, drawn[i].Sorting!.SortingOrder));
        }
        return hits;
    }

    /// <summary>The object that the pointer meets: it takes the press, or keeps it from all below.</summary>
    public static SceneObject? Top(Vector2 point)
    {
        var drawn = GameHost.Current.Renderer.InOrder;
        var world = Camera.ScreenToWorld(point);
        for (var i = drawn.Count - 1; i >= 0; i--)
        {
            if (Meets(drawn[i], world))
                return drawn[i].Graphic.Object;
        }
        return null;
    }

    static bool Meets(DrawItem item, Vector3 world)
    {
        var graphic = item.Graphic;
        return graphic is not WorldGraphic
            && graphic.TakesRays
            && Matrix3x2.Invert(graphic.Transform.Plane, out var inverse)
            && graphic.Frame.Contains(Vector2.Transform(new(world.X, world.Y), inverse))
            && TakesTaps(graphic.Object)
            && (item.Mask is null || item.Mask.Shows(world));
    }

    /// <summary>A canvas below another one needs a <see cref="RayTester"/>, and no group may let the pointer through.</summary>
    static bool TakesTaps(SceneObject item)
    {
        Canvas? canvas = null;
        for (var at = item; at is not null; at = at.Parent)
        {
            if (at.Get<TransparencyGroup>() is { IsActiveAndEnabled: true, BlocksRays: false })
                return false;
            if (canvas is null && at.Get<Canvas>() is { IsActiveAndEnabled: true } nearest)
            {
                canvas = nearest;
                if (!nearest.IsRoot && at.Get<RayTester>() is not { IsActiveAndEnabled: true })
                    return false;
            }
        }
        return canvas is not null;
    }
}
