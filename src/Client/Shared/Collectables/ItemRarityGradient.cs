using System.Numerics;
using Quorzel.Utilities;

namespace Quorzel.Collectables;

/// <summary>The colours of a rarity, which sway behind an item.</summary>
public sealed class ItemRarityGradient : GradientImage
{
    const double Speed = -2.2,
        Sway = 0.5;

    /// <summary>Gives the direction, in which the colours can be seen to sway.</summary>
    public static readonly Gradient Blank = new(SkiaSharp.SKColors.Transparent, SkiaSharp.SKColors.Transparent, 300);

    public bool playRarityAnimation = true;

    public void SetRarityGradient(GradientUtils.GradientHex colors) => SetGradient(colors);

    public override void PlayAnimation()
    {
        if (!playRarityAnimation)
            base.PlayAnimation();
        else if (gradient is { } shown)
            gradient = shown with { Offset = new Vector2((float)(Sway * Math.Sin(Speed * Time.Unscaled)), shown.Offset.Y) };
    }
}
