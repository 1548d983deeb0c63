namespace Quorzel;

/// <summary>Lets an image vanish whenever it is hidden, until something shows it anew.</summary>
public sealed class ResetImageValues : Component
{
    public Image? image;

    protected override void WhenDisabled()
    {
        image = image.OrNull() ?? Object.Get<Image>();
        if (image != null)
            image.Color = image.Color.WithAlpha(0);
    }
}
