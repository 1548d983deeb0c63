using SkiaSharp;

namespace Quorzel;

/// <summary>Each colour of the cards with its lighter and its darker shade.</summary>
public static class UnoDesignConsts
{
    public static readonly SKColor RED = new(0xFFD41625),
        RED_LIGHT = new(0xFFF7D0D3),
        RED_SHADOW = new(0xFF4B2126),
        GREEN = new(0xFF419A19),
        GREEN_LIGHT = new(0xFFD9EBD1),
        GREEN_SHADOW = new(0xFF2C3C23),
        BLUE = new(0xFF1067B4),
        BLUE_LIGHT = new(0xFFCFE1F0),
        BLUE_SHADOW = new(0xFF223142),
        YELLOW = new(0xFFFFBB22),
        YELLOW_LIGHT = new(0xFFFFF1D3),
        YELLOW_SHADOW = new(0xFF524225);
}
