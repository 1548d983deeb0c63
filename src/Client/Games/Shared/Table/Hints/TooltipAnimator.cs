using System.Numerics;

namespace Quorzel;

/// <summary>Lets a hint grow out of nothing, and fade away.</summary>
public sealed class TooltipAnimator : Component
{
    const double Duration = 0.2;

    public required TransparencyGroup canvasGroup { get; init; }

    /// <summary>Grows from the place that its pivot names.</summary>
    public required Transform mainPivotedRect { get; init; }

    public void Show()
    {
        Stop();
        Transform.LocalScale = Vector3.One;
        canvasGroup.Alpha = 0;
        canvasGroup.FadeTo(1, Duration);
        mainPivotedRect.LocalScale = new(0.5f);
        mainPivotedRect.ScaleTo(1, Duration).Ease(Ease.OutBack);
    }

    public void Hide()
    {
        Stop();
        canvasGroup.FadeTo(0, Duration).OnComplete(() => Transform.LocalScale = Vector3.Zero);
    }

    protected override void WhenStarted() => mainPivotedRect.LocalScale = Vector3.Zero;

    void Stop()
    {
        Tweens.Kill(canvasGroup);
        Tweens.Kill(mainPivotedRect);
    }
}
