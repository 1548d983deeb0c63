using System.Numerics;
using SkiaSharp;

namespace Quorzel;

public partial class QuorzelGenericButton
{
    const float PressedWidth = 0.93f,
        PressedHeight = 0.95f,
        PressedChildren = 0.75f,
        PressedEffect = 0.5f;

    /// <summary>Seen over the button while it is pressed.</summary>
    public Image? effect;
    public float animationMultiplier = 1;
    public float animationDuration = 0.1f;

    /// <summary>What of the button pales while it is pressed.</summary>
    public Graphic[] childrenPositions = [];

    Vector3 absScale = Vector3.One;
    Sequence? motion;

    /// <summary>The size at rest, negative where the button is mirrored.</summary>
    protected float originalX { get; set; } = 1;
    protected float originalY { get; set; } = 1;

    /// <param name="clickIn">Whether it goes down or comes up again.</param>
    public virtual void AnimateButton(bool clickIn)
    {
        if (clickIn)
            FindRestingScale();
        Animate(clickIn);
    }

    protected void Animate(bool clickIn)
    {
        motion?.Kill();
        if (!IsActiveAndEnabled)
            return;
        motion = Tweens.Sequence();
        motion.Join(Transform.ScaleXTo(originalX * (clickIn ? PressedWidth : 1) * animationMultiplier, animationDuration));
        motion.Join(Transform.ScaleYTo(originalY * (clickIn ? PressedHeight : 1) * animationMultiplier, animationDuration));
        foreach (var child in childrenPositions)
            motion.Join(child.FadeTo(clickIn ? PressedChildren : 1, animationDuration));
        if (effect != null)
            motion.Join(effect.FadeTo(clickIn ? PressedEffect : 0, animationDuration));
    }

    protected override void WhenEnabled()
    {
        motion?.Kill();
        isPressed = false;
        FindRestingScale();
        Transform.LocalScale = new(originalX, originalY, 1);
        if (effect != null)
            effect.Color = SKColors.White.WithAlpha(0);
    }

    /// <summary>A button mirrored since keeps its mirroring.</summary>
    void FindRestingScale()
    {
        originalX = MathF.CopySign(absScale.X, Transform.LocalScale.X);
        originalY = MathF.CopySign(absScale.Y, Transform.LocalScale.Y);
    }
}
