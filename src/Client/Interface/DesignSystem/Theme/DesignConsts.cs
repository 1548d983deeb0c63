using SkiaSharp;

namespace Quorzel;

/// <summary>Colours that carry a meaning, whatever the theme: who wins, who loses, who is premium.</summary>
public static class DesignConsts
{
    public static readonly SKColor
        GREEN = new(76, 191, 107), RED = new(230, 80, 88), YELLOW = new(247, 185, 0), STRAWBERRY = new(214, 76, 83),
        DARK_GRAY = new(68, 68, 68), LIGHT_GRAY = new(195, 195, 195),
        WHITE = SKColors.White, WHITE2 = new(255, 255, 255, 200), TRANSPARENT = new(255, 255, 255, 0);

    public static readonly SKColor
        SCORE_DEFAULT = new(77, 77, 77), SCORE_WIN = new(0, 81, 29), SCORE_LOSER = new(142, 14, 30),
        SCORE_DEFAULT_NEW = new(0, 0, 0, 230), SCORE_WIN_NEW = new(1, 95, 32, 230), SCORE_LOSER_NEW = new(139, 23, 23, 230),
        LTOOSH_WIN = new(35, 176, 61), LTOOSH_LOSER = new(184, 48, 48), LTOOSH_WIN_NEW = new(35, 176, 61, 230);

    /// <summary>Reads "#RRGGBB"; white for anything else.</summary>
    public static SKColor ConvertColor(string? hexColor) => SKColor.TryParse(hexColor, out var color) ? color : WHITE;
}
