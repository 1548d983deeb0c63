namespace Quorzel.Look;

/// <summary>Games still to come, played by the rules of Vavader until then, so that every form of table can be seen.</summary>
static class StandIns
{
    public static void Enter()
    {
        Enter("Handgame", VavaderTable.Build, "Scenes/Games/Hand", "Scenes/Games/HandLandscape");
        Enter("KoutBo6", Cards, "InGame/Boards/KoutBo6Board");
    }

    static void Enter(string game, Func<SceneObject> build, params ReadOnlySpan<string> paths)
    {
        if (GameStore.GetGame(game) is null)
            GameStore.EnterGame(game, new Vavader());
        foreach (var path in paths)
            Register(path, build);
        Register($"Prefabs/Popups/Games/{game}/BidPopUp", BiddingPopUp.Build);
    }

    static SceneObject Cards() => CardTable.Build(new TarneebStacker(), open => new TarneebCircleStacker { stackPVSortingController1 = open });

    static void Register(string path, Func<SceneObject> build)
    {
        if (!Resources.HasTemplate(path))
            Resources.Register(new Template(path, build));
    }
}
