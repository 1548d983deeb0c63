using System.Globalization;
using System.Net;
using Newtonsoft.Json.Linq;

namespace Quorzel;

public static partial class StorageHelper
{
    const string PoolShot = "pool_shot_info";
    const string PoolShotTurn = "pool_shot_info_turn_id";
    const string PoolShotGame = "pool_shot_info_game_id";

    /// <summary>The key of the number of players that was chosen for a game.</summary>
    public static string GetPlayersOptionName(string gameName) => gameName + "PlayersOption";

    /// <summary>The session that the server gave, whichever server it was.</summary>
    public static string? GetQuorzelSession(IEnumerable<Cookie> cookies) =>
        cookies.FirstOrDefault(cookie => cookie.Name is "_quorzel_session" or "_staging_quorzel_session")?.Value;

    /// <summary>Reaches the disk with the next write of a preference.</summary>
    public static void StorePoolShotInfo(JObject shotInfo, int turnId, long gameId)
    {
        Preferences.Set(PoolShot, Json.Write(shotInfo));
        Preferences.Set(PoolShotTurn, turnId);
        Preferences.Set(PoolShotGame, gameId.ToString(CultureInfo.InvariantCulture));
    }

    public static (JObject ShotInfo, int TurnId, long GameId) ReadPoolShotInfo() =>
        (
            Json.TryParse(Preferences.GetText(PoolShot), out var shot) && shot is JObject info ? info : [],
            (int)Preferences.GetNumber(PoolShotTurn, -1),
            long.TryParse(Preferences.GetText(PoolShotGame), CultureInfo.InvariantCulture, out var game) ? game : -1
        );
}
