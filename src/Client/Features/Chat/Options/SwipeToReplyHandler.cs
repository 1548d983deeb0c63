using System.Numerics;
using Quorzel.Haptics;
using Quorzel.Models;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Lets a message be drawn aside to answer it. All other drags are for the list.</summary>
sealed class SwipeToReplyHandler : Component, IDragHandler
{
    /// <summary>In units of the canvas, until it is clear which way the finger goes.</summary>
    const float Undecided = 24;
    const float SnapThreshold = 100,
        DragSpeed = 0.5f,
        ScaleInDistance = 150;
    const double SnapBack = 0.1;

    enum Drag
    {
        None,
        Undecided,
        Swipe,
        Scroll,
    }

    Drag mode;
    Vector2 original;
    PointerEvent? last;
    bool triggersReply;

    public required Transform moved { get; init; }

    /// <summary>An arrow that grows meanwhile.</summary>
    public required SceneObject replyImage { get; init; }
    public ChatMessage? chatMessage { get; set; }

    ScrollView List => Object.GetInParents<ScrollView>()!;

    float Distance => moved.AnchoredPosition.X - original.X;

    public void OnInitializePotentialDrag(PointerEvent pointer) => List.OnInitializePotentialDrag(pointer);

    public void OnBeginDrag(PointerEvent pointer) => (mode, original, triggersReply) = (Drag.Undecided, moved.AnchoredPosition, false);

    public void OnDrag(PointerEvent pointer)
    {
        last = pointer;
        if (mode == Drag.Undecided)
            Decide(pointer);
        if (mode == Drag.Scroll)
            List.OnDrag(pointer);
        else if (mode == Drag.Swipe)
            Swipe(Way(pointer.Position - pointer.Delta, pointer.Position).X);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (mode == Drag.Scroll)
            List.OnEndDrag(pointer);
        else if (mode == Drag.Swipe)
            Return();
        mode = Drag.None;
    }

    /// <summary>The list must not stay in the hand.</summary>
    protected override void WhenDisabled()
    {
        if (mode == Drag.Scroll && last is not null)
            List.OnEndDrag(last);
        if (mode == Drag.Swipe)
            moved.AnchoredPosition = original;
        mode = Drag.None;
    }

    void Decide(PointerEvent pointer)
    {
        var way = Vector2.Abs(Way(pointer.PressPosition, pointer.Position));
        if (MathF.Max(way.X, way.Y) < Undecided)
            return;
        mode =
            way.X >= way.Y && chatMessage?.CanReply() == true && ChatHelper.IsSwipeToReplyEnabled() && !ChatHelper.IsDeleteModeActive()
                ? Drag.Swipe
                : Drag.Scroll;
        if (mode == Drag.Scroll)
            List.OnBeginDrag(pointer);
    }

    void Swipe(float by)
    {
        moved.AnchoredPosition = original with { X = MathF.Max(original.X, moved.AnchoredPosition.X + by * DragSpeed) };
        var isFar = Distance >= SnapThreshold;
        if (isFar && !triggersReply)
            QuorzelHaptics.Vibrate(TapticFeedbackType.SelectionFeedback);
        triggersReply = isFar;
        replyImage.SetActive(true);
        replyImage.Transform.LocalScale = new(Math.Clamp(Distance / ScaleInDistance, 0, 1));
    }

    void Return()
    {
        replyImage.SetActive(false);
        moved.AnchoredMoveTo(original, SnapBack);
        if (triggersReply && chatMessage is { } message)
            ChatEventsManager.GetEvent<ChatMessage>(ChatEventsManager.EventName.InvokeReplyMode).Raise(message);
    }

    /// <summary>A way across the screen, as long as it is in the list.</summary>
    Vector2 Way(Vector2 from, Vector2 to)
    {
        var way = Object.Parent!.Transform.ToLocal(Camera.ScreenToWorld(to)) - Object.Parent.Transform.ToLocal(Camera.ScreenToWorld(from));
        return new(way.X, way.Y);
    }
}
