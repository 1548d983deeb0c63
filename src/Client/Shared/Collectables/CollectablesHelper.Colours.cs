using SkiaSharp;
using static Quorzel.Utilities.GradientUtils;

namespace Quorzel.Collectables.Helpers;

// A rarity is told by its colours. An unknown one looks like a common one, or is blue.
public static partial class CollectablesHelper
{
    static readonly string[] blue = ["#8CD1FF", "#00416B"],
        violet = ["#8F8DB9", "#3A394C"],
        grey = ["#5A5A5A", "#676767"];

    public static SKColor ToTextColor(string? rarity) =>
        Colors.Parse(
            rarity switch
            {
                "uncommon" or "rare" => "#5AA6D8",
                "epic" => "#8A74C9",
                "legendary" => "#FFD738",
                _ => "#D0D0D3",
            }
        );

    public static SKColor LevelBarColors(string? rarity) =>
        Colors.Parse(
            rarity switch
            {
                "rare" => "#7692F2",
                "epic" => "#A06DD4",
                "legendary" => "#B18E30",
                _ => "#74747C",
            }
        );

    /// <summary>Behind an item.</summary>
    public static GradientHex ToColor(string? rarity) =>
        rarity switch
        {
            "common" or "uncommon" => Blend(0, grey),
            "rare" => Blend(0.5f, "#1E5980", "#2773A5"),
            "epic" => Blend(0.5f, "#382866", "#553C9A"),
            "legendary" => Blend(0.5f, "#B29627", "#FFD738"),
            _ => Blend(0, blue),
        };

    /// <summary>Behind the newer cards of collections.</summary>
    public static GradientHex ToNewColor(string? rarity) =>
        new()
        {
            hexColors =
            [
                rarity switch
                {
                    "rare" => "#1E5980",
                    "epic" => "#382866",
                    "legendary" => "#B29627",
                    _ => "#5A5A5A",
                },
                "#1D1D1F",
                "#1D1D1F",
            ],
            blendLocations = [0, 0.75f, 1],
        };

    /// <summary>On the buttons that choose a rarity.</summary>
    public static GradientHex ToRarityBackgroundGradient(string? rarity) =>
        rarity switch
        {
            "common" => Blend(0, "#81899F", "#293148"),
            "rare" => Blend(0, "#8A91FF", "#273D88"),
            "epic" => Blend(0, "#A06DD4", "#502191"),
            "legendary" => Blend(0, "#FDCC52", "#F1911C"),
            "all" => Blend(0, violet),
            _ => Blend(0, blue),
        };

    public static GradientHex PoolShardsBackgroundGradient() => Blend(0, violet);

    public static SKColor PoolShardsTextColor() => ToTextColor("common");

    /// <param name="start">Where the first colour ends.</param>
    static GradientHex Blend(float start, params string[] colors) => new() { hexColors = colors, blendLocations = [start, 1] };
}
