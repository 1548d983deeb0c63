using SkiaSharp;

namespace Quorzel;

/// <summary>Outlines of the older buttons.</summary>
public static class OutlineDesignConsts
{
    public static readonly SKColor Gray = new(0xFF5E5E5E),
        Blue = new(0xFF215595),
        Green = new(0xFF006B30),
        Red = new(0xFF8C161A),
        Yellow = new(0xFF985E19),
        Purple = new(0xFF3F3772);
}

/// <summary>Texts of the newer screens.</summary>
public static class DesignSystemColorConsts
{
    public static readonly SKColor TextSecondary = new(0xBFFFFFFF),
        Green300 = new(0xFF75B77B),
        Red300 = new(0xFFE4A199),
        Yellow500 = new(0xFFFFBE3C),
        NeonGreen = new(0xFF91CB00);
}
