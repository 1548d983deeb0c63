using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel.RunningGamePopup;

/// <summary>Tells on the bar whether it is the player's turn. The game is known by its entry alone, not as an open table.</summary>
public sealed class StateController(IState myTurnState, IState notMyTurnState)
{
    public void RenderState(JObject game) => (IsMyTurn(game) ? myTurnState : notMyTurnState).Handle(game);

    static bool IsMyTurn(JObject game)
    {
        if (game["state"].ToText() == "paused")
            return false;
        var turn = (game["hs"] as JObject)?["player_turn"];
        var me = GetMyIndex(game).ToString(CultureInfo.InvariantCulture);
        return turn is JArray several ? several.Any(seat => seat.ToText() == me) : turn.ToText() == me;
    }

    /// <summary>The player's real seat, or 0.</summary>
    public static int GetMyIndex(JObject game)
    {
        var me = (SignedIn.User?.id ?? 0).ToString(CultureInfo.InvariantCulture);
        var seats = game["players_info"] as JArray ?? [];
        return Math.Max(0, seats.ToList().FindIndex(player => player is JObject seated && seated["id"].ToText() == me));
    }
}
