using System.Numerics;

namespace Quorzel.Engine;

public enum ScrollBarVisibility
{
    /// <summary>Shown while its axis can be scrolled at all.</summary>
    Permanent,

    /// <summary>Shown while the content is larger than the view.</summary>
    AutoHide,

    /// <summary>As <see cref="AutoHide"/>, and the viewport takes the room of a hidden bar.</summary>
    AutoHideAndExpand,
}

public partial class ScrollView : ILayoutGroup, ILayoutObserver
{
    [Copied]
    ScrollBar? horizontalBar,
        verticalBar;
    bool isLaidOut;

    public ScrollBar? HorizontalBar
    {
        get => horizontalBar.OrNull();
        set => SetBar(ref horizontalBar, value);
    }

    public ScrollBar? VerticalBar
    {
        get => verticalBar.OrNull();
        set => SetBar(ref verticalBar, value);
    }

    public ScrollBarVisibility HorizontalBarVisibility { get; set; }

    public ScrollBarVisibility VerticalBarVisibility { get; set; }

    /// <summary>Room between the viewport and a bar beside it.</summary>
    public float BarSpacing { get; set; }

    bool NeedsHorizontal => contentBounds.Width > viewBounds.Width + LeastJump;

    bool NeedsVertical => contentBounds.Height > viewBounds.Height + LeastJump;

    /// <summary>Gives the viewport the room that the bars leave, where it lies beside them.</summary>
    public virtual void SetLayout(Axis axis)
    {
        var (across, down) = (ExpandsFor(HorizontalBar, HorizontalBarVisibility), ExpandsFor(VerticalBar, VerticalBarVisibility));
        if (!across && !down)
            return;
        if (axis == Axis.Vertical)
        {
            ReadRawBounds();
            if (down && HorizontalBar is { } lower)
                Stretch(lower.Transform, Axis.Horizontal, NeedsVertical ? RoomOf(VerticalBar, Axis.Horizontal) : 0);
            if (across && VerticalBar is { } side)
                Stretch(side.Transform, Axis.Vertical, NeedsHorizontal ? RoomOf(HorizontalBar, Axis.Vertical) : 0);
            return;
        }
        Viewport.Fill();
        ReadAfterLayout();
        if (down && NeedsVertical)
        {
            Stretch(Viewport, Axis.Horizontal, RoomOf(VerticalBar, Axis.Horizontal));
            ReadAfterLayout();
        }
        if (across && NeedsHorizontal)
        {
            Stretch(Viewport, Axis.Vertical, RoomOf(HorizontalBar, Axis.Vertical));
            ReadRawBounds();
        }
        // The lower bar can make the other one necessary in turn.
        if (down && NeedsVertical && Viewport.SizeDelta.X == 0)
            Stretch(Viewport, Axis.Horizontal, RoomOf(VerticalBar, Axis.Horizontal));
    }

    void ILayoutObserver.BeforeLayout() { }

    void ILayoutObserver.AfterLayout()
    {
        isLaidOut = true;
        if (!IsInUse)
            return;
        ReadBounds();
        UpdateBars(Vector2.Zero);
        Remember();
    }

    /// <summary>Positions mean nothing before the first layout, so whoever asks for one has it done.</summary>
    internal void EnsureLaidOut()
    {
        if (isLaidOut || Layouts.IsRunning)
            return;
        isLaidOut = true;
        Layouts.UpdateAll();
    }

    void UpdateBars(Vector2 past)
    {
        UpdateBar(HorizontalBar, Axis.Horizontal, past);
        UpdateBar(VerticalBar, Axis.Vertical, past);
    }

    void UpdateBar(ScrollBar? bar, Axis axis, Vector2 past)
    {
        if (bar is null)
            return;
        var length = contentBounds.Size.Along(axis);
        bar.Size = length > 0 ? (viewBounds.Size.Along(axis) - MathF.Abs(past.Along(axis))) / length : 1;
        bar.SetSilently(NormalizedAlong(axis));
    }

    void ShowBars()
    {
        ShowBar(VerticalBar, VerticalBarVisibility == ScrollBarVisibility.Permanent ? Vertical : NeedsVertical);
        ShowBar(HorizontalBar, HorizontalBarVisibility == ScrollBarVisibility.Permanent ? Horizontal : NeedsHorizontal);
    }

    static void ShowBar(ScrollBar? bar, bool shown) => bar?.Object.SetActive(shown);

    void SetBar(ref ScrollBar? field, ScrollBar? bar)
    {
        StopListeningToBars();
        field = bar;
        if (HasOwner && IsActiveAndEnabled)
            ListenToBars();
        Refresh();
    }

    void ListenToBars()
    {
        if (HorizontalBar is { } across)
            across.ValueChanged.AddListener(ScrollAcross);
        if (VerticalBar is { } down)
            down.ValueChanged.AddListener(ScrollDown);
    }

    void StopListeningToBars()
    {
        if (HorizontalBar is { } across)
            across.ValueChanged.RemoveListener(ScrollAcross);
        if (VerticalBar is { } down)
            down.ValueChanged.RemoveListener(ScrollDown);
    }

    void ScrollAcross(float value) => SetNormalized(Axis.Horizontal, value);

    void ScrollDown(float value) => SetNormalized(Axis.Vertical, value);

    bool ExpandsFor(ScrollBar? bar, ScrollBarVisibility visibility) =>
        bar is not null
        && visibility == ScrollBarVisibility.AutoHideAndExpand
        && bar.Transform.Parent == Transform
        && Viewport.Parent == Transform;

    float RoomOf(ScrollBar? bar, Axis axis) => (bar?.Transform.Size.Along(axis) ?? 0) + BarSpacing;

    void ReadAfterLayout()
    {
        if (Content is { } content)
            Layouts.Rebuild(content);
        ReadRawBounds();
    }

    /// <summary>Fills the view along an axis, but for room at the right or at the bottom.</summary>
    static void Stretch(Transform part, Axis axis, float room)
    {
        part.AnchorMin = part.AnchorMin.With(axis, 0);
        part.AnchorMax = part.AnchorMax.With(axis, 1);
        part.OffsetMin = part.OffsetMin.With(axis, axis == Axis.Horizontal ? 0 : room);
        part.OffsetMax = part.OffsetMax.With(axis, axis == Axis.Horizontal ? -room : 0);
    }
}
