using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>The colours, type, sizes and times that every template takes. Sizes are units of a canvas of 1080 × 2340.</summary>
static partial class Theme
{
    /// <summary>The floor of every screen, the navigation bar and name plates.</summary>
    public static readonly SKColor Night = new(0xFF091719);

    /// <summary>Panels and popups.</summary>
    public static readonly SKColor Dusk = new(0xFF10282B);

    /// <summary>Rows, inputs and icon buttons.</summary>
    public static readonly SKColor Reef = new(0xFF1B3B3E);

    /// <summary>Hairlines, never text.</summary>
    public static readonly SKColor Line = new(0xFF3B5C5D);

    /// <summary>The table: its lit centre and its edge.</summary>
    public static readonly SKColor Cloth = new(0xFF10524B),
        ClothDeep = new(0xFF07302F);

    /// <summary>The table's rail, and the veil over cards that may not be played.</summary>
    public static readonly SKColor Walnut = new(0xFF3A2218);

    /// <summary>Text, icons and the labels of buttons.</summary>
    public static readonly SKColor Ivory = new(0xFFF7EEDD);

    /// <summary>Secondary text.</summary>
    public static readonly SKColor Mist = new(0xFFBFC4B6);

    /// <summary>Selection, icons and rims; text, but not on <see cref="Cloth"/>.</summary>
    public static readonly SKColor Brass = new(0xFFDDAA52);

    /// <summary>Titles and the ring of whoever is to move.</summary>
    public static readonly SKColor BrassLight = new(0xFFF3D593);

    /// <summary>Text on brass and ivory.</summary>
    public static readonly SKColor Ink = new(0xFF16222A);

    /// <summary>Good and bad news as text.</summary>
    public static readonly SKColor Mint = new(0xFF7FDDAE),
        Coral = new(0xFFFF9F8F);

    public static readonly SKColor CardPaper = new(0xFFFBF5E8),
        Hearts = new(0xFFB01E32),
        Diamonds = new(0xFFBC4410),
        Spades = new(0xFF1B2A3C),
        Clubs = new(0xFF14543F);

    /// <summary>The label of a tab that is not open.</summary>
    public static readonly SKColor IdleTab = SKColors.White.WithAlpha(102);

    /// <summary>What a popup dims the screen with.</summary>
    public static readonly SKColor Scrim = SKColors.Black.WithAlpha(102);

    /// <summary>The light that is left of a screen blurred behind a popup.</summary>
    public static readonly SKColor BlurredScreen = new(0xFF5C5C5C);

    public static readonly Palette Dark = new()
    {
        Panel = Dusk,
        Row = Reef,
        Text = Ivory,
        SecondaryText = Mist,
        Title = BrassLight,
        Good = Mint,
        Bad = Coral,
        OutlineFace = SKColors.Transparent,
    };

    public static readonly Palette Light = new()
    {
        Panel = Ivory,
        Row = new(0xFFEADFC8),
        Text = Ink,
        SecondaryText = new(0xFF5A5747),
        Title = new(0xFF7A520C),
        Good = new(0xFF17644A),
        Bad = new(0xFFA3223A),
        OutlineFace = Dusk,
    };
}
