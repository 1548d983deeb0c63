using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>A wild card shows the colour that was named for it.</summary>
public sealed class UnoDiscards : DiscardPile
{
    protected override int ValueOf(JToken entry, bool isTop)
    {
        var value = base.ValueOf(entry, isTop);
        if (isTop && UnoHelpers.LastCard is { } last && UnoHelpers.GetCard(value) is { Face.IsWild: true } top)
            top.Chosen = last.Colour;
        return value;
    }
}
