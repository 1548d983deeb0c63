using Newtonsoft.Json.Linq;
using Quorzel.Rules.Boards;

namespace Quorzel;

/// <summary>What players of chess tell the server.</summary>
static class ChessActions
{
    public static void MovePawn(Square from, Square to)
    {
        ChessBoard.Instance?.SlideSelectedTo(to);
        Send("move_pawn", new JProperty("step", new JArray(from.ToJson(), to.ToJson())));
    }

    /// <param name="pos">Where the pawn has arrived.</param>
    public static void SetPawn(JToken pos, string pawn) => Send("set_pawn", new JProperty("pos", pos), new JProperty("pawn", pawn));

    public static void RequestDraw() => Send("request_draw");

    public static void ResponseDraw(bool accept) => Send("request_draw", new JProperty(accept ? "accept" : "reject", true));

    public static void SendResign() => Send("resign");

    /// <summary>A clock has run out here. The server's own decides.</summary>
    public static void RequestPass() => Send("pass");

    /// <summary>Asks how the clocks stand.</summary>
    public static void GetGlobalTimer() => Send("pass", new JProperty("refresh_time", true));

    static void Send(string action, params ReadOnlySpan<JProperty> more)
    {
        var message = new JObject { ["action"] = action };
        foreach (var property in more)
            message.Add(property);
        GameStore.UpdateGameState(message);
    }
}
