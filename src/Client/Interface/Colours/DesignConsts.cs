using SkiaSharp;

namespace Quorzel;

/// <summary>Colours that carry a meaning, whatever the theme: who wins, who loses, who is premium, which game it is.</summary>
public static partial class DesignConsts
{
    public static readonly SKColor GREEN = new(0xFF4CBF6B),
        RED = new(0xFFE65058),
        DARK_GRAY = new(0xFF444444),
        WHITE_ALPHA = new(0x66FFFFFF),
        LIGHT_GRAY = new(0xFFC3C3C3),
        GRAY = new(0xCF3B3C3D),
        GRAY2 = new(0xFF74747C),
        GOLD = new(0xFFF7B900),
        WHITE = new(0xFFFFFFFF),
        WHITE2 = new(0xC8FFFFFF),
        TRANSPARENT = new(0x00FFFFFF),
        DARK_GREEN = new(0xFF123A09),
        EMPTY_SEAT = new(0x967D7D7D),
        LIGHT_GRAY2 = new(0xFFAEAEAE),
        YELLOW = new(0xFFF7B900),
        LIGHT_YELLOW = new(0xFFF4F4DF),
        BLACK = new(0xFF1D1D1D),
        NONE = new(0x00000000),
        BLUE = new(0xFF1C5CAA),
        ORANGE = new(0xFFFF7F50),
        PINK = new(0xFFFF69B4),
        BABY_BLUE = new(0xFFADD8E6),
        BROWN = new(0xFFA0522D),
        PURPLE = new(0xFF8B008B),
        STRAWBERRY = new(0xFFD64C53),
        LIGHT_GREEN = new(0xFF4CBF6B),
        LIGHT_RED = new(0xFFC15D2D),
        PEACH = new(0xFFE27646),
        SCORE_DEFAULT = new(0xFF4D4D4D),
        SCORE_WIN = new(0xFF00511D),
        SCORE_LOSER = new(0xFF8E0E1E),
        LTOOSH_WIN = new(0xFF23B03D),
        LTOOSH_LOSER = new(0xFFB83030),
        Finished_Game = new(0xFF9A9A9A),
        Dark_Gray = new(0xFF7F7F7F),
        SCORE_DEFAULT_NEW = new(0xE6000000),
        SCORE_WIN_NEW = new(0xE6015F20),
        SCORE_LOSER_NEW = new(0xE68B1717),
        LTOOSH_WIN_NEW = new(0xE623B03D),
        PALE_YELLOW = new(0xFFF8D989),
        PALE_RED = new(0xFFE65058),
        LIGHT_ORANGE = new(0xFFFFFF6B),
        LIGHT_GRAY3 = new(0xFFD0D0D3),
        LIGHT_GRAY4 = new(0xFFF6F6F6),
        GREEN_TEXT = new(0xFF50E277),
        RED_TEXT = new(0xFFEF6264);

    /// <summary>Marks of melds on cards, by the number of the meld.</summary>
    public static readonly string[] CARDS_CORNERS = ["#E21D1D", "#8CC63E", "#1B75BB", "#FFF100", "#91268F", "#F7931D", "#EF1CBA"];

    public static readonly string[] GradientGreen = ["#1BB343", "#11732B"],
        GradientPurple = ["#7B61C5", "#3E316D"];

    /// <summary>White for anything that is no colour.</summary>
    public static SKColor ConvertColor(string? hexColor) => Engine.Colors.TryParse(hexColor, out var color) ? color : WHITE;

    /// <param name="hexColors">What is no colour becomes transparent black.</param>
    /// <param name="alpha">From 0 to 1, one for each colour; of any other length it is left out.</param>
    public static SKColor[] GetGradientColorWithAlpha(string[] hexColors, float[]? alpha = null)
    {
        var colors = new SKColor[hexColors.Length];
        for (var i = 0; i < colors.Length; i++)
        {
            if (Engine.Colors.TryParse(hexColors[i], out colors[i]) && alpha?.Length == colors.Length)
                colors[i] = colors[i].WithAlpha((byte)MathF.Round(alpha[i] * 255));
        }
        return colors;
    }
}
