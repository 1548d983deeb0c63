using SkiaSharp;

namespace Quorzel.Skia;

/// <summary>The player of the feature screens: shows an animation in its own size, unless told otherwise.</summary>
public sealed class SkottiePlayerV2 : SkottiePlayer
{
    /// <summary>Uses <see cref="SkottiePlayer.resWidth"/> and <see cref="SkottiePlayer.resHeight"/>, each where it is above 0.</summary>
    public bool customResolution { get; set; }

    public event Action? OnAnimationInit
    {
        add => Initialised += value;
        remove => Initialised -= value;
    }

    private protected override SKSizeI Size => customResolution ? base.Size : default;
}
