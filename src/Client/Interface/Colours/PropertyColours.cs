/*
 * Holds the palettes of four property-trading games as constants that are read directly, with no
 * lookup or state. Each value packs alpha, red, green and blue, two hex digits apiece, and every
 * one here has alpha FF, so all are opaque. In three of the classes a name and the same name with
 * _Set form a pair and have to be changed together. The classes share names but not values, so a
 * colour must be taken from the class of the game being drawn.
 */
using SkiaSharp;

namespace Quorzel;

// Games of trading properties: the colour of a property, and the paler one of its set.

/// <summary>Zeviz Ovev.</summary>
public static class ZevizOvevDesignConsts
{
    /// <summary>
    /// GRAY_Set and BLACK_Set are both 0xFFD1D1D1, so a set's shade alone does not tell which
    /// property it belongs to.
    /// </summary>
    public static readonly SKColor GREEN = new(0xFF2A8C32),
        GREEN_Set = new(0xFFCCFFD0),
        BLUE = new(0xFF297CDA),
        BLUE_Set = new(0xFFC2DEFF),
        RED = new(0xFFF50014),
        RED_Set = new(0xFFFDD4D8),
        ORANGE = new(0xFFF58020),
        ORANGE_Set = new(0xFFFFD5B3),
        PINK = new(0xFF8C185D),
        PINK_Set = new(0xFFF0C0DD),
        LIGHT_PINK = new(0xFFFA4FD3),
        LIGHT_PINK_Set = new(0xFFFEE2F8),
        BABY_BLUE = new(0xFF42E0FF),
        BABY_BLUE_Set = new(0xFFD1F7FF),
        BROWN = new(0xFF7A430B),
        BROWN_Set = new(0xFFFFC799),
        GRAY = new(0xFF8B8B8B),
        GRAY_Set = new(0xFFD1D1D1),
        LIGHT_GREEN = new(0xFFA1D375),
        LIGHT_GREEN_Set = new(0xFFDDFFBF),
        YELLOW = new(0xFFF4D547),
        YELLOW_Set = new(0xFFFFF7D1),
        BLACK = new(0xFF202020),
        BLACK_Set = new(0xFFD1D1D1);
}

/// <summary>Zodada Deal.</summary>
public static class ZodadaDealDesignConsts
{
    /// <summary>
    /// PINK and its set have the values that ZevizOvevDesignConsts calls LIGHT_PINK, 0xFFFA4FD3 and
    /// 0xFFFEE2F8; the same name there is a darker colour.
    /// </summary>
    public static readonly SKColor GREEN = new(0xFF178A24),
        GREEN_Set = new(0xFFA8D3AD),
        BLUE = new(0xFF2369B8),
        BLUE_Set = new(0xFFADC7E4),
        RED = new(0xFFEC2334),
        RED_Set = new(0xFFFDD4D8),
        ORANGE = new(0xFFF58002),
        ORANGE_Set = new(0xFFFFD5B3),
        PINK = new(0xFFFA4FD3),
        PINK_Set = new(0xFFFEE2F8),
        BABY_BLUE = new(0xFF7DCEDF),
        BABY_BLUE_Set = new(0xFFCEEDF3),
        BROWN = new(0xFF7B3A13),
        BROWN_Set = new(0xFFFFC799),
        LIGHT_GREEN = new(0xFFBBDBB4),
        LIGHT_GREEN_Set = new(0xFFE5F2E3),
        YELLOW = new(0xFFFAD532),
        YELLOW_Set = new(0xFFFEF2BF),
        BLACK = new(0xFF202020),
        BLACK_Set = new(0xFFD1D1D1);
}

/// <summary>Vororero Vizo.</summary>
public static class VororeroVizoDesignConsts
{
    /// <summary>
    /// WHITE is a mid grey, 9B in each channel, which leaves room for a paler WHITE_Set at E6.
    /// </summary>
    public static readonly SKColor GREEN = new(0xFF72A177),
        GREEN_Set = new(0xFFE6FFE8),
        BLUE = new(0xFF4C6581),
        BLUE_Set = new(0xFFD6E9FF),
        RED = new(0xFFC26A71),
        RED_Set = new(0xFFFFD6DA),
        ORANGE = new(0xFFF5B580),
        ORANGE_Set = new(0xFFFFE9D6),
        PINK = new(0xFFCD8BBE),
        PINK_Set = new(0xFFFFE6F9),
        BABY_BLUE = new(0xFF78A5AF),
        BABY_BLUE_Set = new(0xFFE6FAFF),
        BROWN = new(0xFF94674B),
        BROWN_Set = new(0xFFFFE6D6),
        WHITE = new(0xFF9B9B9B),
        WHITE_Set = new(0xFFE6E6E6),
        YELLOW = new(0xFFE0D089),
        YELLOW_Set = new(0xFFFFF9E0),
        BLACK = new(0xFF242424),
        BLACK_Set = new(0xFFC2C2C2);
}

/// <summary>Arab Deal, whose sets have no colour of their own.</summary>
public static class ArabDealDesignConsts
{
    /// <summary>
    /// The blues are DARK_BLUE and BABY_BLUE; there is no plain BLUE to match the other classes.
    /// </summary>
    public static readonly SKColor GREEN = new(0xFF00B52F),
        DARK_BLUE = new(0xFF297CDA),
        PURPLE = new(0xFF760094),
        RED = new(0xFFCE0019),
        ORANGE = new(0xFFF58020),
        PINK = new(0xFFE00B8A),
        BABY_BLUE = new(0xFF44C8F5),
        BROWN = new(0xFF943A30),
        GRAY = new(0xFF808080),
        LIGHT_GRAY = new(0xFFD2D2D2),
        YELLOW = new(0xFFFBD900);
}
