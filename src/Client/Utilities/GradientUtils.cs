using SkiaSharp;

namespace Quorzel.Utilities;

/// <summary>Makes gradients of colours written as text. What is no colour is transparent.</summary>
public static class GradientUtils
{
    public static SKColor[] GetGradientColor(string[] hexColors) => Array.ConvertAll(hexColors, Colors.Parse);

    /// <param name="hexColors">Such as "#ffcc00".</param>
    /// <param name="blendLocations">Where each one stands, from 0 to 1; evenly spread if not given.</param>
    public static Gradient SetGradientColors(string[] hexColors, float[]? blendLocations = null) =>
        new(GetGradientColor(hexColors), Stops: blendLocations);
}
