using System.Runtime.CompilerServices;

namespace Quorzel.LocalServer.Tables.Baloot;

/// <summary>Baloot in which a hand may also be bought as "tito", and no rule can be broken.</summary>
sealed class TitoGame(GameSetup setup) : BalootGame(setup)
{
    [ModuleInitializer]
    internal static new void Enter() => TableGames.Add("Tito", setup => new TitoGame(setup));

    protected override bool KnowsTito => true;

    protected override bool KnowsQaid => false;
}
