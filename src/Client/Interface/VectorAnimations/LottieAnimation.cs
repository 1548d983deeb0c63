namespace Quorzel.Skia;

/// <summary>The player of the navigation bar.</summary>
public sealed class LottieAnimation : SkottiePlayer;
