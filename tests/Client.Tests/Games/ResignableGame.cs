using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Vavader;

namespace Quorzel.Client.Tests.Games;

/// <summary>Plays on the server for a game whose table lies both ways: by the rules of Vavader, but it may be given up, and drawn.</summary>
sealed class ResignableGame(GameSetup setup) : VavaderGame(setup)
{
    public const string Name = "Brazilian";

    public static TableGame? StandIn(GameSetup setup) => setup.Module == Name ? new ResignableGame(setup) : null;

    protected override IReadOnlyCollection<int> Winners => Scores[0] == Scores[1] ? [] : base.Winners;

    public override bool KnowsResigning => true;

    public override bool CanResign(int seat) => State == TableState.Playing;

    public override void Resign(int seat) => EndWith(seat % 2 == 0 ? [0, 31] : [31, 0]);
}
