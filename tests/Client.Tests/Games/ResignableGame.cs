using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Vavader;

namespace Quorzel.Client.Tests.Games;

/// <summary>A game of tricks that may be given up, and drawn, at a table that lies both ways. No single game has all of that, so this one takes the name of another.</summary>
sealed class ResignableGame(GameSetup setup) : VavaderGame(setup)
{
    public const string Name = "Brazilian";

    protected override IReadOnlyCollection<int> Winners => Scores[0] == Scores[1] ? [] : base.Winners;

    public override bool KnowsResigning => true;

    /// <summary>Plays it on the server.</summary>
    public static TableGame? StandIn(GameSetup setup) => setup.Module == Name ? new ResignableGame(setup) : null;

    /// <summary>Has the client show it.</summary>
    public static void EnterClient()
    {
        GameStore.EnterGame(Name, new TurnableVavader());
        foreach (var path in (string[])["Scenes/Games/Brazilian", "Scenes/Games/BrazilianLandscape"])
            Resources.Register(new Template(path, VavaderTable.Build));
        Resources.Register(new Template($"Prefabs/Popups/Games/{Name}/BidPopUp", BiddingPopUp.Build));
    }

    public override bool CanResign(int seat) => State == TableState.Playing;

    public override void Resign(int seat) => EndWith(seat % 2 == 0 ? [0, 31] : [31, 0]);

    sealed class TurnableVavader : Vavader
    {
        public override string? Table => GamesHelper.IsPortraitMode(Name) ? null : "BrazilianLandscape";

        public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Both, IsInNewSystem: true);

        public override bool ShowsCardBacks => false;
    }
}
