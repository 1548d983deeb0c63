using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Vavader;

namespace Quorzel.Client.Tests.Games;

/// <summary>Plays on the server for a game still to come: by the rules of Vavader, but it may be given up, and drawn.</summary>
sealed class ResignableGame(GameSetup setup) : VavaderGame(setup)
{
    public const string Name = "Handgame";

    public static void Register()
    {
        if (!TableGames.Modules.Contains(Name))
            TableGames.Add(Name, setup => new ResignableGame(setup));
    }

    protected override IReadOnlyCollection<int> Winners => Scores[0] == Scores[1] ? [] : base.Winners;

    public override bool KnowsResigning => true;

    public override bool CanResign(int seat) => State == TableState.Playing;

    public override void Resign(int seat) => EndWith(seat % 2 == 0 ? [0, 31] : [31, 0]);
}
