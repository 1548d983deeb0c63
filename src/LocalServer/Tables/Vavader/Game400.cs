using System.Runtime.CompilerServices;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Vavader;

/// <summary>Like Syrian 41, but hearts are always trump, and smaller bids already count double.</summary>
sealed class Game400(GameSetup setup) : Syrian41Game(setup, new(DoubleFrom: 5))
{
    [ModuleInitializer]
    internal static void EnterToo() => TableGames.Add("Tarneeb400", setup => new Game400(setup));

    protected override void TurnUpTrump() => Trump = Suit.Hearts;
}
