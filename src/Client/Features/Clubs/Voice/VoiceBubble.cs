using System.Numerics;
using Quorzel.Skia;

namespace Quorzel;

/// <summary>The bubble itself: it can be dragged anywhere, glides to the nearest side, and shows that somebody speaks.</summary>
sealed class VoiceBubble : Component, IDragHandler, IPressHandler
{
    const float Size = 160,
        IndicatorSize = 240,
        RestsAbove = 655,
        RestsAboveWhenWide = 472,
        Smoothing = 0.05f,
        Pressed = 0.5f;
    const double EntryTime = 0.8,
        PressTime = 0.35;
    const string Enter = "transition_enter",
        Loop = "loop",
        Exit = "transition_exit";

    public required SkottiePlayerV2 voiceIndicator { get; init; }
    public required TransparencyGroup canvasGroup { get; init; }

    bool controllingEnabled = true,
        wasMoved;
    Vector2 originalPosition,
        dragStartPosition,
        targetPosition,
        velocity,
        LastScreenSize;

    public bool isDragging { get; private set; }

    /// <summary>All places count from the lower left corner of the canvas, to that of the bubble.</summary>
    Vector2 Farthest => GetScreenSize() - Transform.Size;

    /// <summary>Wide tables have buttons at both sides, and free room only below them.</summary>
    Vector2 Rest => new(Farthest.X, Size + (GetScreenSize() is var screen && screen.X > screen.Y ? RestsAboveWhenWide : RestsAbove));

    public static (Button Button, VoiceBubble Bubble) Make()
    {
        var (indicator, group, button) = (
            new SkottiePlayerV2 { lottieFile = Resources.Load<TextFile>("Animations/Speaking") },
            new TransparencyGroup(),
            new Button()
        );
        var rings = new SceneObject("Speaking")
        {
            ActiveSelf = false,
            Transform = { Size = new(IndicatorSize) },
            Components =
            {
                new Image { TakesRays = false },
                indicator,
            },
        };
        var bubble = new VoiceBubble { voiceIndicator = indicator, canvasGroup = group };
        _ = new SceneObject("Bubble")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = Vector2.Zero,
                AnchorMax = Vector2.Zero,
                Pivot = Vector2.Zero,
                Size = new(Size),
            },
            Components =
            {
                new Image { Sprite = Resources.Load<Sprite>("Clubs/Voice/bubble"), KeepsProportions = true },
                group,
                button,
                bubble,
            },
            Children = { rings },
        };
        return (button, bubble);
    }

    public Vector2 GetScreenSize() => Transform.Parent!.Size;

    public void AnimateToRightCorner()
    {
        controllingEnabled = false;
        Transform.AnchoredPosition = new(0, Farthest.Y);
        (wasMoved, targetPosition) = (false, Rest);
        Transform.AnchoredMoveTo(targetPosition, EntryTime).Ease(Ease.InOutQuint).OnComplete(() => controllingEnabled = true);
    }

    public void SnapToClosestEdge()
    {
        var place = Transform.AnchoredPosition;
        targetPosition = Limit(new(MathF.Abs(place.X) <= MathF.Abs(Farthest.X - place.X) ? 0 : Farthest.X, place.Y));
    }

    /// <summary>Once in, round and out again; whoever speaks on begins it anew.</summary>
    public void PlayVoiceIndicatorAnimation()
    {
        if (!controllingEnabled || voiceIndicator.IsPlaying)
            return;
        voiceIndicator.Object.SetActive(true);
        Play(Enter);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        isDragging = wasMoved = true;
        (originalPosition, dragStartPosition) = (Transform.AnchoredPosition, Place(pointer));
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (controllingEnabled)
            Transform.AnchoredPosition = targetPosition = Limit(Place(pointer) - dragStartPosition + originalPosition);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        isDragging = false;
        SnapToClosestEdge();
    }

    public void OnPointerDown(PointerEvent pointer) => canvasGroup.FadeTo(Pressed, PressTime);

    public void OnPointerUp(PointerEvent pointer) => canvasGroup.FadeTo(1, PressTime);

    protected override void WhenCreated() =>
        voiceIndicator.OnAnimationFinished += state =>
        {
            if (state == Enter)
                Play(Loop);
            else if (state == Loop)
                Play(Exit);
        };

    protected override void Step()
    {
        if (!controllingEnabled)
            return;
        if (Vector2.DistanceSquared(LastScreenSize, GetScreenSize()) >= 1e-10f)
        {
            if (wasMoved)
                SnapToClosestEdge();
            else
                targetPosition = Rest;
        }
        LastScreenSize = GetScreenSize();
        if (!isDragging && Vector2.DistanceSquared(Transform.AnchoredPosition, targetPosition) > 0.01f)
            Glide(Time.Delta);
    }

    protected override void WhenDisabled()
    {
        voiceIndicator.Object.SetActive(false);
        Transform.AnchoredPosition = Vector2.Zero;
    }

    /// <summary>As a damped spring that never swings past its rest.</summary>
    void Glide(float seconds)
    {
        if (seconds <= 0)
            return;
        var stiffness = 2 / Smoothing;
        var away = Transform.AnchoredPosition - targetPosition;
        var push = (velocity + stiffness * away) * seconds;
        var damping = MathF.Exp(-stiffness * seconds);
        velocity = (velocity - stiffness * push) * damping;
        Transform.AnchoredPosition = targetPosition + (away + push) * damping;
    }

    void Play(string state)
    {
        voiceIndicator.loop = false;
        voiceIndicator.SetState(state);
        voiceIndicator.Play();
    }

    Vector2 Limit(Vector2 place) => Vector2.Clamp(place, Vector2.Zero, Vector2.Max(Farthest, Vector2.Zero));

    Vector2 Place(PointerEvent pointer)
    {
        var place = Transform.Parent!.ToLocal(Camera.ScreenToWorld(pointer.Position));
        return new(place.X, place.Y);
    }
}
