namespace Quorzel.Look;

/// <summary>A game of tricks at a table that lies both ways, as long as there is none.</summary>
static class StandIns
{
    public const string Turnable = "Brazilian";

    public static void Enter()
    {
        GameStore.EnterGame(Turnable, new TurnableVavader());
        foreach (var path in (string[])["Scenes/Games/Brazilian", "Scenes/Games/BrazilianLandscape"])
            Resources.Register(new Template(path, VavaderTable.Build));
        Resources.Register(new Template($"Prefabs/Popups/Games/{Turnable}/BidPopUp", BiddingPopUp.Build));
    }

    sealed class TurnableVavader : Vavader
    {
        public override string? Table => GamesHelper.IsPortraitMode(Turnable) ? null : "BrazilianLandscape";

        public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Both, IsInNewSystem: true);

        public override bool ShowsCardBacks => false;
    }
}
