using System.Numerics;

namespace Quorzel.Engine;

/// <summary>Where a ray meets a collider.</summary>
public readonly record struct ColliderHit(Collider Collider, Vector2 Point, float Distance)
{
    public SceneObject Object => Collider.Object;
}

/// <summary>Questions to all enabled colliders. Layers are given as a mask with one bit for each layer number.</summary>
public static class Colliders
{
    public const int AllLayers = ~0;

    static readonly PerRun<List<Collider>> enabled = new(() => []);

    internal static List<Collider> Enabled => enabled.Value;

    /// <summary>All colliders at a point of the world, front first.</summary>
    public static List<ColliderHit> At(Vector2 point, int layers = AllLayers) => Along(point, Vector2.Zero, 0, layers);

    /// <summary>All colliders along a ray, the nearest first, and of equally near ones what is drawn on top. A ray without direction tests its point.</summary>
    public static List<ColliderHit> Along(Vector2 from, Vector2 direction, float length, int layers = AllLayers)
    {
        var hits = new List<ColliderHit>();
        var way = direction == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(direction) * length;
        foreach (var collider in Enabled)
        {
            if ((layers & 1 << collider.Object.Layer) != 0 && collider.Meet(from, way) is { } share)
                hits.Add(new(collider, from + way * share, length * share));
        }
        if (hits.Count > 1)
        {
            _ = GameHost.Current.Renderer.InOrder;
            hits.Sort(
                static (one, other) =>
                    one.Distance != other.Distance
                        ? one.Distance.CompareTo(other.Distance)
                        : TopOf(other.Object).CompareTo(TopOf(one.Object))
            );
        }
        return hits;
    }

    /// <summary>Where the topmost graphic on or below the object comes in the drawing order.</summary>
    static int TopOf(SceneObject item)
    {
        var top = -1;
        foreach (var component in item.Components.Snapshot())
        {
            if (component is Graphic graphic)
                top = Math.Max(top, graphic.Item.Index);
        }
        foreach (var child in item.Children)
            top = Math.Max(top, TopOf(child));
        return top;
    }
}
