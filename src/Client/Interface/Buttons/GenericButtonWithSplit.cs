namespace Quorzel;

/// <summary>A button that calls for attention: light sweeps over it every few seconds.</summary>
public sealed class GenericButtonWithSplit : QuorzelGenericButton
{
    const double SweepTime = 0.5,
        TimeBetweenSweeps = 2.4;

    /// <summary>What the light sweeps over.</summary>
    public Image? slicedImage;

    /// <summary>Shown only while the button is switched off.</summary>
    public Image? interactableImage;

    Sequence? sweeps;

    public override bool interactable
    {
        get => base.interactable;
        set
        {
            base.interactable = value;
            SetInteractableImage(value);
        }
    }

    public void StartAnimation()
    {
        if (slicedImage == null)
            return;
        StopAnimation();
        sweeps = Tweens.Sequence();
        sweeps.Append(slicedImage.Material.FloatTo(Material.ShineLocation, 1, SweepTime).Ease(Ease.InQuad));
        sweeps.Interval(TimeBetweenSweeps).Unscaled().Loop();
    }

    public void StopAnimation()
    {
        sweeps?.Kill();
        if (slicedImage != null)
            slicedImage.Material.SetFloat(Material.ShineLocation, 0);
    }

    public void SetInteractableImage(bool value)
    {
        if (interactableImage != null)
            interactableImage.Object.SetActive(!value);
    }

    /// <summary>Keeps the size that it was given since.</summary>
    public override void AnimateButton(bool clickIn) => Animate(clickIn);

    protected override void WhenEnabled() => (originalX, originalY) = (Transform.LocalScale.X, Transform.LocalScale.Y);

    protected override void WhenDestroyed() => sweeps?.Kill();
}
