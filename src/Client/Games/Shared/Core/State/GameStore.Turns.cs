using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

public static partial class GameStore
{
    /// <summary>As it was after the last batch.</summary>
    public static bool IsMyTurn() => table.Value.IsMyTurn;

    public static bool IsMyTurnInternal() =>
        Read("hs.player_turn") switch
        {
            JArray seats => IAmPlaying() && seats.Any(seat => (int?)seat == GetMyIndex()),
            JValue seat => IAmPlaying() && (int)seat == GetMyIndex(),
            _ => false,
        };

    /// <summary>The player's own seat wherever several are to act.</summary>
    public static int GetCurrentPlayerTurnIndex =>
        Read("hs.player_turn") switch
        {
            JArray seats => IsMyTurnInternal() ? GetMyIndex() : (int?)seats.FirstOrDefault() ?? 0,
            JValue seat => (int)seat,
            _ => 0,
        };

    /// <summary>Nothing that the player does now counts.</summary>
    public static bool IsFakeTurn() => Flag("fake_turn");

    /// <summary>The seconds that a real seat has left.</summary>
    public static float GetTimeout(int index) =>
        Read("timeouts") is JArray times && index >= 0 && index < times.Count && times[index].Type is JTokenType.Integer or JTokenType.Float
            ? (float)times[index]
            : 0;

    /// <summary>The seconds that a turn lasts in the present state.</summary>
    public static float GetStateTimeout() => (float)Read("state_tm_constant")! + (float)Read("state_tm_factor")! * GetGameSpeed();

    public static int GetGameSpeed() => (int)Read("game_options.play_timeout")!;
}
