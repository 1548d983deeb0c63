namespace Quorzel.Look;

/// <summary>Games still to come, played by the rules of Vavader until then, so that every form of table can be seen.</summary>
static class StandIns
{
    public static void Enter()
    {
        foreach (var (game, table) in new[] { ("Handgame", "Hand"), ("Handgame", "HandLandscape"), ("KoutBo6", "GamesPortrait"), ("Basra", "GamesPortrait") })
        {
            if (GameStore.GetGame(game) is null)
                GameStore.EnterGame(game, new Vavader());
            Register("Scenes/Games/" + table, VavaderTable.Build);
            Register($"Prefabs/Popups/Games/{game}/BidPopUp", BiddingPopUp.Build);
        }
    }

    static void Register(string path, Func<SceneObject> build)
    {
        if (!Resources.HasTemplate(path))
            Resources.Register(new Template(path, build));
    }
}
