namespace Quorzel.Look;

/// <summary>A table that lies both ways, and one for six, played by the rules of Vavader, so that every form of table can be seen.</summary>
static class StandIns
{
    public static void Enter()
    {
        Enter("Brazilian", VavaderTable.Build, "Scenes/Games/Brazilian", "Scenes/Games/BrazilianLandscape");
        if (GameStore.GetGame("KoutBo6") is null)
            Enter("KoutBo6", Cards, "InGame/Boards/KoutBo6Board");
    }

    static void Enter(string game, Func<SceneObject> build, params ReadOnlySpan<string> paths)
    {
        GameStore.EnterGame(game, new Vavader());
        foreach (var path in paths)
            Resources.Register(new Template(path, build));
        Resources.Register(new Template($"Prefabs/Popups/Games/{game}/BidPopUp", BiddingPopUp.Build));
    }

    static SceneObject Cards() => CardTable.Build(new TarneebStacker(), open => new TarneebCircleStacker { stackPVSortingController1 = open });
}
