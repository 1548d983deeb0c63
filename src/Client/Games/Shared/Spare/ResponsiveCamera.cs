namespace Quorzel;

public enum ResponsiveArea
{
    Kobraflip,
}

/// <summary>Keeps a part of the world in view, whatever the shape of the screen.</summary>
public sealed class ResponsiveCamera : Component
{
    public ResponsiveArea responsiveArea { get; set; }

    /// <summary>The width and height that must be seen.</summary>
    public float xArea { get; set; } = 10.8f;

    public float yArea { get; set; } = 22;

    public void Calculate()
    {
        if (responsiveArea == ResponsiveArea.Kobraflip)
            Kobraflip();
    }

    public void Kobraflip()
    {
        var isTall = DeviceScreenController.AspectRatio() is AspectRatios._20_9 or AspectRatios._195_9 or AspectRatios._19_9;
        (xArea, yArea) = (10.8f, isTall ? 23.4f : 22);
        WidthAndHeight();
    }

    public void Width() => Camera.HalfHeight = xArea * Screen.Size.Y / Screen.Size.X / 2;

    public void Height() => Camera.HalfHeight = yArea / 2;

    public void WidthAndHeight()
    {
        if (Screen.Size.X / Screen.Size.Y >= xArea / yArea)
            Height();
        else
            Width();
    }

    protected override void WhenStarted() => Calculate();
}
