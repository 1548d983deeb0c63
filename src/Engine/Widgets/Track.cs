using System.Numerics;

namespace Quorzel.Engine;

public enum TrackDirection
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
}

/// <summary>A widget whose handle is dragged along a track: what slider and scroll bar have in common.</summary>
public abstract class Track : Control, IDragHandler
{
    [Copied]
    Transform? handle;

    [Copied]
    TrackDirection direction;
    float grip;

    /// <summary>What is dragged. It moves within its parent, by its anchors.</summary>
    public Transform? Handle
    {
        get => handle;
        set
        {
            handle = value;
            Refresh();
        }
    }

    public TrackDirection Direction
    {
        get => direction;
        set
        {
            direction = value;
            Refresh();
        }
    }

    protected Axis Axis => Direction is TrackDirection.LeftToRight or TrackDirection.RightToLeft ? Axis.Horizontal : Axis.Vertical;

    protected bool IsReversed => Direction is TrackDirection.RightToLeft or TrackDirection.TopToBottom;

    /// <summary>How much of the track the handle covers.</summary>
    protected virtual float HandleLength => 0;

    /// <summary>Where on its way the handle stands, from 0 to 1.</summary>
    protected abstract float Share { get; }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!Takes(pointer))
            return;
        var at = PlaceOf(pointer);
        grip = at - Share * (1 - HandleLength);
        if (!IsOnHandle(pointer))
        {
            grip = HandleLength / 2;
            MoveTo(at);
        }
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (Takes(pointer))
            MoveTo(PlaceOf(pointer));
    }

    /// <summary>The player moves the handle to a share of its way.</summary>
    protected abstract void MoveHandle(float share);

    /// <summary>Nothing moves while the settings of a template are still being made.</summary>
    protected void Refresh()
    {
        if (HasOwner)
            Show();
    }

    /// <summary>Puts the parts in line with the value.</summary>
    protected virtual void Show()
    {
        if (handle is not null)
            Span(handle, Share * (1 - HandleLength), HandleLength);
    }

    /// <summary>Anchors a part to a stretch of the track.</summary>
    protected void Span(Transform part, float start, float length)
    {
        if (IsReversed)
            start = 1 - start - length;
        part.AnchorMin = part.AnchorMin.With(Axis, start);
        part.AnchorMax = part.AnchorMax.With(Axis, start + length);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Refresh();
    }

    bool Takes(PointerEvent pointer) => IsInteractable && pointer.Button == PointerButton.Left;

    void MoveTo(float place)
    {
        var way = 1 - HandleLength;
        if (way > 0)
            MoveHandle(Math.Clamp((place - grip) / way, 0, 1));
    }

    bool IsOnHandle(PointerEvent pointer) => handle is not null && handle.Rect.Contains(LocalTo(handle, pointer));

    float PlaceOf(PointerEvent pointer)
    {
        var track = handle?.Parent ?? Transform;
        var length = track.Rect.Size.Along(Axis);
        if (length <= 0)
            return 0;
        var place = (LocalTo(track, pointer).Along(Axis) - track.Rect.Min.Along(Axis)) / length;
        return IsReversed ? 1 - place : place;
    }

    static Vector2 LocalTo(Transform rectangle, PointerEvent pointer)
    {
        var point = rectangle.ToLocal(Camera.ScreenToWorld(pointer.Position));
        return new(point.X, point.Y);
    }
}
