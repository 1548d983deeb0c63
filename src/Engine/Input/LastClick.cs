using System.Numerics;

namespace Quorzel.Engine;

/// <summary>
/// What was clicked last, by the mouse or any finger. The second press of a double click is for the same, or for nobody:
/// neither for what lay below a thing that the first one took away, nor for what has come up.
/// </summary>
sealed class LastClick
{
    const double DoubleClick = 0.3;

    /// <summary>Pixels that a hand moves meanwhile, and by which a fingertip misses its mark.</summary>
    public const float StillHand = 4,
        StillFinger = 24;

    /// <summary>The object clicked and all above it, as they stood; none if it was no part of the interface.</summary>
    readonly List<Standing> line = [];
    Vector2 place;
    double time = double.NegativeInfinity;

    readonly record struct Standing(SceneObject Object, string Name, int Index, int Siblings)
    {
        public static Standing Of(SceneObject item) => new(item, item.Name, item.SiblingIndex, item.Parent?.ChildCount ?? 0);

        public bool IsAlike(SceneObject other) => Of(other) == this with { Object = other };
    }

    public void Keep(SceneObject? clicked, Vector2 at)
    {
        (place, time) = (at, Time.Unscaled);
        line.Clear();
        for (var item = clicked; item is not null; item = item.Parent)
            line.Add(Standing.Of(item));
    }

    /// <summary>Where nothing has changed since, every press is meant.</summary>
    public bool Allows(Vector2 position, bool byFinger) =>
        Time.Unscaled - time >= DoubleClick
        || Vector2.Distance(position, place) > (byFinger ? StillFinger : StillHand)
        || IsClicked(TakerAt(place))
        || IsClicked(TakerAt(position));

    static SceneObject? TakerAt(Vector2 position) => Handlers.Nearest<IClickHandler>(HitTest.Top(position));

    /// <summary>It is the same, or what was built anew in its place: alike up to the first object above that is still there.</summary>
    bool IsClicked(SceneObject? taker)
    {
        if (line.Count == 0)
            return taker == null;
        var isGone = line[0].Object is { IsDestroyed: true } or { IsActive: false };
        foreach (var before in line)
        {
            if (ReferenceEquals(before.Object, taker))
                return true;
            if (!isGone || taker == null || !before.IsAlike(taker))
                return false;
            taker = taker.Parent;
        }
        return false;
    }
}
