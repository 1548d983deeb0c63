using Newtonsoft.Json.Linq;

namespace Quorzel;

public sealed partial class OurSceneManager
{
    /// <summary>Chooses home's game, by its module name or by the name that links use.</summary>
    public static void GoToGameIndex(string gameName, bool directToHome)
    {
        var module = StringHelpers.SnakeToCamel(gameName);
        // Links still say so.
        if (module == "Tarneeb")
            module = "Vavader";
        if (GameStore.GetGame(module) is null)
        {
            NotYet.Tell($"The game {module}");
            return;
        }
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameList, new JObject());
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateLeaderboards, new JObject());
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameName, module);
        SharedEvents.GameChosen.Raise(module);
        if (directToHome)
            GoToHome();
    }
}
