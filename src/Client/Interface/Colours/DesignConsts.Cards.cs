using SkiaSharp;

namespace Quorzel;

// The server names the colours of cards; each game has shades of its own for them, and paler ones for whole sets.
public static partial class DesignConsts
{
    public static readonly IReadOnlyDictionary<string, SKColor> Colors = new Dictionary<string, SKColor>
    {
        ["red"] = ArabDealDesignConsts.RED,
        ["blue"] = ArabDealDesignConsts.DARK_BLUE,
        ["orange"] = ArabDealDesignConsts.ORANGE,
        ["pink"] = ArabDealDesignConsts.PINK,
        ["green"] = ArabDealDesignConsts.GREEN,
        ["babyblue"] = ArabDealDesignConsts.BABY_BLUE,
        ["gray"] = ArabDealDesignConsts.GRAY,
        ["brown"] = ArabDealDesignConsts.BROWN,
        ["purple"] = ArabDealDesignConsts.PURPLE,
        ["black"] = BLACK,
    };

    public static readonly IReadOnlyDictionary<string, SKColor> ZevizOvevColors = new Dictionary<string, SKColor>
    {
        ["green"] = ZevizOvevDesignConsts.GREEN,
        ["lightgreen"] = ZevizOvevDesignConsts.LIGHT_GREEN,
        ["orange"] = ZevizOvevDesignConsts.ORANGE,
        ["red"] = ZevizOvevDesignConsts.RED,
        ["lightpink"] = ZevizOvevDesignConsts.LIGHT_PINK,
        ["pink"] = ZevizOvevDesignConsts.PINK,
        ["blue"] = ZevizOvevDesignConsts.BLUE,
        ["yellow"] = ZevizOvevDesignConsts.YELLOW,
        ["lightblue"] = ZevizOvevDesignConsts.BABY_BLUE,
        ["gray"] = ZevizOvevDesignConsts.GRAY,
        ["brown"] = ZevizOvevDesignConsts.BROWN,
        ["black"] = ZevizOvevDesignConsts.BLACK,
    };

    public static readonly IReadOnlyDictionary<string, SKColor> ZevizOvevSetColors = new Dictionary<string, SKColor>
    {
        ["green"] = ZevizOvevDesignConsts.GREEN_Set,
        ["lightgreen"] = ZevizOvevDesignConsts.LIGHT_GREEN_Set,
        ["orange"] = ZevizOvevDesignConsts.ORANGE_Set,
        ["red"] = ZevizOvevDesignConsts.RED_Set,
        ["lightpink"] = ZevizOvevDesignConsts.LIGHT_PINK_Set,
        ["pink"] = ZevizOvevDesignConsts.PINK_Set,
        ["blue"] = ZevizOvevDesignConsts.BLUE_Set,
        ["yellow"] = ZevizOvevDesignConsts.YELLOW_Set,
        ["lightblue"] = ZevizOvevDesignConsts.BABY_BLUE_Set,
        ["gray"] = ZevizOvevDesignConsts.GRAY_Set,
        ["brown"] = ZevizOvevDesignConsts.BROWN_Set,
        ["black"] = ZevizOvevDesignConsts.BLACK_Set,
    };

    public static readonly IReadOnlyDictionary<string, SKColor> ZodadaDealColors = new Dictionary<string, SKColor>
    {
        ["green"] = ZodadaDealDesignConsts.GREEN,
        ["lightgreen"] = ZodadaDealDesignConsts.LIGHT_GREEN,
        ["orange"] = ZodadaDealDesignConsts.ORANGE,
        ["red"] = ZodadaDealDesignConsts.RED,
        ["pink"] = ZodadaDealDesignConsts.PINK,
        ["blue"] = ZodadaDealDesignConsts.BLUE,
        ["yellow"] = ZodadaDealDesignConsts.YELLOW,
        ["lightblue"] = ZodadaDealDesignConsts.BABY_BLUE,
        ["brown"] = ZodadaDealDesignConsts.BROWN,
        ["black"] = ZodadaDealDesignConsts.BLACK,
    };

    public static readonly IReadOnlyDictionary<string, SKColor> ZodadaDealSetColors = new Dictionary<string, SKColor>
    {
        ["green"] = ZodadaDealDesignConsts.GREEN_Set,
        ["lightgreen"] = ZodadaDealDesignConsts.LIGHT_GREEN_Set,
        ["orange"] = ZodadaDealDesignConsts.ORANGE_Set,
        ["red"] = ZodadaDealDesignConsts.RED_Set,
        ["pink"] = ZodadaDealDesignConsts.PINK_Set,
        ["blue"] = ZodadaDealDesignConsts.BLUE_Set,
        ["yellow"] = ZodadaDealDesignConsts.YELLOW_Set,
        ["lightblue"] = ZodadaDealDesignConsts.BABY_BLUE_Set,
        ["brown"] = ZodadaDealDesignConsts.BROWN_Set,
        ["black"] = ZodadaDealDesignConsts.BLACK_Set,
    };

    public static readonly IReadOnlyDictionary<string, SKColor> VororeroVizoColors = new Dictionary<string, SKColor>
    {
        ["green"] = VororeroVizoDesignConsts.GREEN,
        ["white"] = VororeroVizoDesignConsts.WHITE,
        ["orange"] = VororeroVizoDesignConsts.ORANGE,
        ["red"] = VororeroVizoDesignConsts.RED,
        ["pink"] = VororeroVizoDesignConsts.PINK,
        ["blue"] = VororeroVizoDesignConsts.BLUE,
        ["yellow"] = VororeroVizoDesignConsts.YELLOW,
        ["lightblue"] = VororeroVizoDesignConsts.BABY_BLUE,
        ["brown"] = VororeroVizoDesignConsts.BROWN,
        ["black"] = VororeroVizoDesignConsts.BLACK,
    };

    public static readonly IReadOnlyDictionary<string, SKColor> VororeroVizoSetColors = new Dictionary<string, SKColor>
    {
        ["green"] = VororeroVizoDesignConsts.GREEN_Set,
        ["white"] = VororeroVizoDesignConsts.WHITE_Set,
        ["orange"] = VororeroVizoDesignConsts.ORANGE_Set,
        ["red"] = VororeroVizoDesignConsts.RED_Set,
        ["pink"] = VororeroVizoDesignConsts.PINK_Set,
        ["blue"] = VororeroVizoDesignConsts.BLUE_Set,
        ["yellow"] = VororeroVizoDesignConsts.YELLOW_Set,
        ["lightblue"] = VororeroVizoDesignConsts.BABY_BLUE_Set,
        ["brown"] = VororeroVizoDesignConsts.BROWN_Set,
        ["black"] = VororeroVizoDesignConsts.BLACK_Set,
    };

    /// <summary>Red, green, blue and yellow, each with "shade_color", "top_color" and "bottom_color".</summary>
    public static readonly IReadOnlyDictionary<string, SKColor>[] UnoColors =
    [
        Shades(UnoDesignConsts.RED_SHADOW, UnoDesignConsts.RED, UnoDesignConsts.RED_LIGHT),
        Shades(UnoDesignConsts.GREEN_SHADOW, UnoDesignConsts.GREEN, UnoDesignConsts.GREEN_LIGHT),
        Shades(UnoDesignConsts.BLUE_SHADOW, UnoDesignConsts.BLUE, UnoDesignConsts.BLUE_LIGHT),
        Shades(UnoDesignConsts.YELLOW_SHADOW, UnoDesignConsts.YELLOW, UnoDesignConsts.YELLOW_LIGHT),
    ];

    static Dictionary<string, SKColor> Shades(SKColor shade, SKColor top, SKColor bottom) =>
        new()
        {
            ["shade_color"] = shade,
            ["top_color"] = top,
            ["bottom_color"] = bottom,
        };
}
