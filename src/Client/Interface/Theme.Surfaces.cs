namespace Quorzel.Interface;

static partial class Theme
{
    /// <summary>Panels, tiles and pills.</summary>
    public static readonly Surface Panel = new(Dusk, Ivory) { Rim = Line, RimWidth = Hairline };

    /// <summary>The panel of a popup.</summary>
    public static readonly Surface Popup = Panel with { Shadow = Lifted };

    /// <summary>Rows, inputs and icon buttons.</summary>
    public static readonly Surface Row = new(Reef, Ivory);

    /// <summary>The row that is chosen among others.</summary>
    public static readonly Surface ChosenRow = Row with { Rim = Brass, RimWidth = 4 };
}
