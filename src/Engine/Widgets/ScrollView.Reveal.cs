using System.Numerics;

namespace Quorzel.Engine;

public partial class ScrollView
{
    /// <summary>Moves the content just so far that all of an item in it is seen, if it fits.</summary>
    public virtual void Reveal(Transform item)
    {
        if (!IsInUse)
            return;
        EnsureLaidOut();
        Span<Vector3> corners = stackalloc Vector3[4];
        item.GetWorldCorners(corners);
        var place = Around(Flat(Viewport.ToLocal(corners[0])), Flat(Viewport.ToLocal(corners[2])));
        var view = Viewport.Rect;
        var move = Vector2.Max(view.Min - place.Min, Vector2.Zero) + Vector2.Min(view.Max - place.Max, Vector2.Zero);
        if (move == Vector2.Zero)
            return;
        StopMovement();
        MoveContent(Content!.AnchoredPosition + move);
    }
}
