using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>The face of a button or panel from its upper to its lower edge, and the colour of what is written on it.</summary>
readonly record struct Surface(SKColor Top, SKColor Bottom, SKColor Label)
{
    public Surface(SKColor face, SKColor label)
        : this(face, face, label) { }

    /// <summary>Drawn inside the edge, when there is one.</summary>
    public SKColor Rim { get; init; }
    public float RimWidth { get; init; }

    public Shadow? Shadow { get; init; }

    /// <summary>A picture of the surface for a template: `Components = { Theme.Panel.Image(Theme.Radius.Panel) }`.</summary>
    public RoundedImage Image(Corners radius)
    {
        var image = new RoundedImage { Radius = radius };
        Cover(image);
        return image;
    }

    /// <param name="takesRays">Without them, presses reach what lies below it.</param>
    public RoundedImage Image(bool takesRays = true)
    {
        var image = Image(Corners.Pill);
        image.TakesRays = takesRays;
        return image;
    }

    public void Cover(RoundedImage image)
    {
        image.Color = Top == Bottom ? Top : SKColors.White;
        image.Gradient = Top == Bottom ? null : new(Top, Bottom);
        image.OutlineColor = Rim;
        image.OutlineWidth = RimWidth;
        image.Shadow = Shadow;
        // A face that is not there must not fade the rim.
        image.IsHollow = Top.Alpha == 0 && Top == Bottom;
        if (image.IsHollow)
            image.Color = SKColors.White;
    }
}
