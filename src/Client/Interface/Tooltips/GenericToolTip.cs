using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A hint that waits, hidden, beside what it explains.</summary>
public sealed class GenericToolTip : Component
{
    const string ShakeTag = "TOOL_TIP_COR";
    const double ShakeTime = 0.5,
        RestTime = 4,
        GrowTime = 0.35;
    const float ShakeStrength = 0.5f;

    /// <summary>Lies behind the bubble, all over the screen.</summary>
    public Button? background;

    /// <summary>The bubble itself.</summary>
    public Button? toolTipButton;
    public Image? backgroundImage;

    Action? onDisableCallback;
    bool isWaiting;
    double stays = double.PositiveInfinity;
    Vector2? place;
    Vector2 window;

    /// <summary>Shows the hint as soon as it is its turn. Does nothing if it is shown already.</summary>
    /// <param name="closable">A press beside the bubble closes it, too.</param>
    /// <param name="dismissButton">What is explained: it is lifted above the hint, to be pressed.</param>
    /// <param name="noBackground">Leaves what lies behind the bubble free: a press beside it closes the hint, and reaches what it was meant for.</param>
    /// <param name="animation">Shakes the bubble now and then.</param>
    /// <param name="onDisable">Told when the hint is closed.</param>
    /// <param name="onStartUpAnimation">Lets the bubble grow.</param>
    /// <param name="overrideSorting">Whether the lifted button is drawn above the hint.</param>
    public void Render(
        bool closable = true,
        Button? dismissButton = null,
        bool noBackground = false,
        bool animation = false,
        Action? onDisable = null,
        bool onStartUpAnimation = false,
        bool overrideSorting = true
    )
    {
        if (Object.IsActive || isWaiting)
            return;
        onDisableCallback = onDisable;
        if (noBackground)
        {
            backgroundImage!.Object.SetActive(false);
        }
        else
        {
            background!.Clicked.RemoveAll();
            if (closable)
                background.Clicked.AddListener(() => Disable(dismissButton));
        }
        toolTipButton!.Clicked.RemoveAll();
        toolTipButton.Clicked.AddListener(() => Disable(dismissButton));
        Appear(() =>
        {
            if (onStartUpAnimation)
            {
                Transform.LocalScale = default;
                Transform.ScaleTo(1, GrowTime);
            }
            if (dismissButton != null)
                Lift(dismissButton.Object, overrideSorting);
            if (animation)
                Routines.Start(Shake(), ShakeTag);
        });
    }

    /// <param name="dismissButton">The same as at <see cref="Render"/>.</param>
    public void Disable(Button? dismissButton = null)
    {
        if (dismissButton != null)
        {
            dismissButton.Object.Get<RayTester>()?.DestroyNow();
            dismissButton.Object.Get<Canvas>()?.DestroyNow();
        }
        (isWaiting, stays) = (false, double.PositiveInfinity);
        var closed = onDisableCallback;
        onDisableCallback = null;
        closed?.Invoke();
        Object.SetActive(false);
    }

    /// <summary>For those who have read it, and need not press it.</summary>
    public void DisableAfter(double seconds) => stays = seconds;

    public void RemoveAllListeners() => onDisableCallback = null;

    protected override void Step()
    {
        stays -= Time.Delta;
        if (!HintTurn.IsFor(this))
        {
            Object.SetActive(false);
            Appear();
            return;
        }
        if (stays <= 0 || (HintTurn.IsPressed && !background!.Object.ActiveSelf && !IsPointedAt))
        {
            Disable();
            return;
        }
        // In another window the edge is elsewhere, once everything has found its place there.
        if (window == Screen.Size)
            return;
        window = Screen.Size;
        CallLater(KeepInView, 0);
    }

    bool IsPointedAt => toolTipButton!.Object.Get<Graphic>()!.WorldBounds.Contains(new(Pointer.WorldPosition.X, Pointer.WorldPosition.Y));

    void Appear(Action? animate = null)
    {
        isWaiting = true;
        Routines.Start(Come());

        IEnumerator<Wait> Come()
        {
            while (this != null && isWaiting && !(Object.Parent is not { IsActive: false } && HintTurn.IsFor(this)))
                yield return Wait.NextFrame;
            if (this == null || !isWaiting)
                yield break;
            isWaiting = false;
            Object.SetActive(true);
            Layouts.Rebuild(Transform);
            KeepInView();
            animate?.Invoke();
        }
    }

    void KeepInView()
    {
        window = Screen.Size;
        var bubble = toolTipButton!.Transform;
        bubble.AnchoredPosition = place ??= bubble.AnchoredPosition;
        TooltipPlaces.KeepInView(bubble);
    }

    protected override void WhenEnabled() => HintTurn.Begin(this);

    /// <summary>Ends the shaking of every hint.</summary>
    protected override void WhenDisabled()
    {
        HintTurn.End(this);
        Routines.Stop(ShakeTag);
        if (toolTipButton != null)
            Tweens.Kill(toolTipButton.Transform, complete: true);
    }

    void Lift(SceneObject button, bool overrideSorting)
    {
        if (button.Get<Canvas>() is null)
        {
            button.Add(new Canvas());
            button.GetOrAdd<RayTester>();
        }
        if (!overrideSorting || Object.GetInParents<Canvas>() is not { } own)
            return;
        var canvas = button.Get<Canvas>()!;
        (canvas.OverridesSorting, canvas.SortingLayer, canvas.SortingOrder) = (true, own.SortingLayer, own.SortingOrder + 1);
    }

    IEnumerator<Wait> Shake()
    {
        while (toolTipButton != null)
        {
            toolTipButton.Transform.ShakeScale(ShakeTime, ShakeStrength);
            yield return Wait.Seconds(ShakeTime + RestTime);
        }
    }
}
