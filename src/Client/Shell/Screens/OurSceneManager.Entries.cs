using Newtonsoft.Json.Linq;
using Quorzel.Home;

namespace Quorzel;

public sealed partial class OurSceneManager
{
    /// <param name="callback">Called once the screen before is on display.</param>
    public static void GetBack(Action? callback = null)
    {
        if (IsNewer)
            RoutesManager.GoBackFromRoute(fromBackButton: false, force: false, callback);
        else if (routesArray.Count < 2)
            return;
        else if (ScreenOfTable() is { } screen)
            GoToScene(screen, RemoveInGameScenes);
        else if (ScreenStage.Find<IStepsBack>()?.StepBack(Leave) != true)
            Leave();

        void Leave() => GoToScene(routesArray[^2], callback, getBack: true);
    }

    /// <summary>Tables of competitions and events lead to these, whatever screen they were entered from.</summary>
    static string? ScreenOfTable()
    {
        if (!ScreenStack.IsGame(GetActiveScene()))
            return null;
        var isMine = GameStore.GetMyEventID() != -1;
        var screen = GameStore.IsCompetition() ? "InCompetition" : isMine && GameStore.IsEventGame() ? "InEvent" : isMine && GameStore.IsPowerEventGame() ? "InPowerEvent" : null;
        return screen is not null && RoutesManagerHelper.IsRoute(NewestName(screen)) ? screen : null;
    }

    public static void GoToHome() => GoToScene(Home);

    /// <summary>Chooses home's game, by its module name or by the name that links use.</summary>
    public static void GoToGameIndex(string gameName, bool directToHome)
    {
        var module = StringHelpers.SnakeToCamel(gameName);
        // Links still say so.
        if (module == "Tarneeb")
            module = "Vavader";
        if (!HomeHub.CanBePlayed(module))
        {
            NotYet.Tell($"The game {module}");
            return;
        }
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameList, new JObject());
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateLeaderboards, new JObject());
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameName, module);
        HomeHub.SetCurrentGame(module);
        if (directToHome)
            GoToHome();
    }

    /// <summary>Forgets the tables that the player came through.</summary>
    public static void RemoveInGameScenes()
    {
        Now.Stack.Remove(ScreenStack.IsGame);
        ScreenStage.Drop(ScreenStack.IsGame);
    }

    public static void CreateLoadingRankedGameAnimation() => NotYet.Say("Waiting for a ranked game");
}
