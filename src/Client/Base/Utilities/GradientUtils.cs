using SkiaSharp;

namespace Quorzel.Utilities;

/// <summary>Makes gradients of colours written as text. What is no colour is transparent.</summary>
public static class GradientUtils
{
    /// <summary>Colours as a server or template writes them.</summary>
    public sealed class GradientHex
    {
        /// <summary>Such as "#ffcc00".</summary>
        public string[] hexColors = [];

        /// <summary>Where each one stands, from 0 to 1; evenly spread if not given.</summary>
        public float[]? blendLocations;
    }

    public static SKColor[] GetGradientColor(string[] hexColors) => Array.ConvertAll(hexColors, Colors.Parse);

    /// <summary>Spreads them evenly; a single one stands at the end.</summary>
    public static float[] GetBlendLocations(string[] hexColors) =>
        [.. hexColors.Select((_, i) => hexColors.Length == 1 ? 1 : i / (hexColors.Length - 1f))];

    /// <param name="hexColors">Such as "#ffcc00".</param>
    /// <param name="blendLocations">Where each one stands, from 0 to 1; evenly spread if not given.</param>
    public static Gradient SetGradientColors(string[] hexColors, float[]? blendLocations = null) =>
        new(GetGradientColor(hexColors), Stops: blendLocations);
}
