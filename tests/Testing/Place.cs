/*
 * Turns whatever a test names as a target into a pixel, and says what keeps a player from pointing
 * there. The implicit conversions store a name, an object or a pixel; nothing is looked up until
 * Obstacle or Middle asks, and each call looks again, so a Place may be made before its object
 * exists. TestHost asks Obstacle frame by frame until it returns null, then takes the pixel from
 * Middle. Obstacle checks existence first, then the window's bounds, then the double click and
 * what lies on top.
 */
using System.Numerics;

namespace Quorzel.Testing;

/// <summary>Where a player points: an object, by itself, its name or its "/path", or a pixel from the lower left.</summary>
public readonly struct Place
{
    readonly string? name;
    readonly SceneObject? item;
    readonly Vector2 point;

    Place(string? name, SceneObject? item, Vector2 point) => (this.name, this.item, this.point) = (name, item, point);

    public static implicit operator Place(string nameOrPath) => new(nameOrPath, null, default);

    public static implicit operator Place(SceneObject item) => new(null, item, default);

    public static implicit operator Place(Component component) => new(null, component.Object, default);

    public static implicit operator Place(Vector2 point) => new(null, null, point);

    /// <summary>The pixel in its middle.</summary>
    internal Vector2 Middle()
    {
        if (IsPoint)
            return point;
        // Obstacle rules this out before it calls Middle; a direct call, as in DragTo, throws if
        // the object is missing or inactive.
        var found = Find() ?? throw new InvalidOperationException($"{this} {Absence()}");
        // A collider's centre goes to the camera as it is, whereas the frame below is local and
        // must pass through ToWorld first.
        if (found.Get<Collider>() is { } collider)
            return Camera.WorldToScreen(new(collider.Bounds.Center, 0));
        var frame = found.Get<Graphic>()?.Frame ?? found.Transform.Rect;
        return Camera.WorldToScreen(found.Transform.ToWorld(new(frame.Center, 0)));
    }

    /// <summary>Why a player could not point there; none if he can.</summary>
    internal string? Obstacle()
    {
        var found = Find();
        if (found is null && !IsPoint)
            return Absence();
        var at = Middle();
        var window = GameHost.Current.Window.Size;
        if (!new Rect(0, 0, window.Width, window.Height).Contains(at))
            return $"lies outside the window, at {at}";
        // A bare pixel is held only to the window's bounds, which is why ClickAgain can press the
        // same pixel twice in a row.
        if (found is null)
            return null;
        return GameHost.Current.Input.LastClick.Allows(at, byFinger: true)
            ? Cover(found, at)
            : "would have the second press of a double click";
    }

    public override string ToString() => name ?? (item is null ? point.ToString() : PathOf(item));

    /// <summary>
    /// A default Place has neither name nor object and so counts as the pixel (0, 0).
    /// </summary>
    bool IsPoint => name is null && item is null;

    /// <summary>
    /// An inactive object counts as not found. The whole name is tried first; only if that gives
    /// null is "Menu/List/Ok" split at its first slash, into "Menu" and "List/Ok" below it.
    /// </summary>
    SceneObject? Find() =>
        (name is null ? item.OrNull() : Scenes.Find(name) ?? FindWithin(name)) is { IsActive: true } found ? found : null;

    /// <summary>A path need not begin at the top.</summary>
    static SceneObject? FindWithin(string path) =>
        path.IndexOf('/') is > 0 and var end ? Scenes.Find(path[..end])?.Find(path[(end + 1)..]) : null;

    string Absence()
    {
        // Without a slash LastIndexOf gives -1, so the slice starts at 0 and keeps the whole name.
        // Only this last part is compared, so any loaded object of that name turns the answer into
        // "is hidden".
        var last = name?[(name.LastIndexOf('/') + 1)..];
        var exists =
            item != null
            || Scenes.Loaded.SelectMany(scene => scene.Roots).Any(root => root.SelfAndDescendants().Any(child => child.Name == last));
        return exists ? "is hidden" : "does not exist";
    }

    /// <summary>An object of the interface is met by itself, or by whatever hands its clicks to the same taker.</summary>
    static string? Cover(SceneObject item, Vector2 at)
    {
        // What has a collider or stands outside a canvas can be covered only by the interface, so
        // other layers are passed over.
        if (item.Get<Collider>() is not null || item.GetInParents<Canvas>() is null)
        {
            var above = HitTest.All(at).Find(covering => covering.Layer == SceneObject.InterfaceLayer);
            return above.Graphic is null ? null : $"is covered by {PathOf(above.Object)}";
        }
        var hit = HitTest.Top(at);
        if (hit is null)
            return "takes no pointer";
        // A hit on a button's background still counts for its label, as both find the same handler
        // above them. Without the null check, two objects with no handler would seem to share one.
        var taker = item.GetInParents<IClickHandler>() as Component;
        return hit.IsChildOf(item) || (taker != null && taker == hit.GetInParents<IClickHandler>() as Component)
            ? null
            : $"is covered by {PathOf(hit)}";
    }

    static string PathOf(SceneObject item) => (item.Parent is { } parent ? PathOf(parent) : "") + "/" + item.Name;
}
