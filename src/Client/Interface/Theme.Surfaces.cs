namespace Quorzel.Interface;

static partial class Theme
{
    /// <summary>Panels, tiles and pills.</summary>
    public static readonly Surface Panel = new(Dusk, Ivory) { Rim = Line, RimWidth = Hairline };

    /// <summary>What holds a number or a few words: `Theme.Pill.Image()`.</summary>
    public static readonly Surface Pill = Panel with { Top = Night, Bottom = Night };

    /// <summary>The pill that matters most where it lies.</summary>
    public static readonly Surface ChosenPill = Pill with { Rim = Brass, RimWidth = 3 };

    /// <summary>The panel of a popup.</summary>
    public static readonly Surface Popup = Panel with { Shadow = Lifted };

    /// <summary>Rows, inputs and icon buttons.</summary>
    public static readonly Surface Row = new(Reef, Ivory);

    /// <summary>The row that is chosen among others.</summary>
    public static readonly Surface ChosenRow = Row with { Rim = Brass, RimWidth = 4 };
}
