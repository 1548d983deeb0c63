[assembly: GameModule<Quorzel.UnoPlus>(Colour = 0xFF3D6350)]

namespace Quorzel;

/// <summary>Whoever is to draw cards may pass them on with a card that adds to them.</summary>
public sealed class UnoPlus : Uno
{
    public override Action? Tutorial => GameCardLBHelper.ShowUnoPlusTutorial;
}
