using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Sockets;

namespace Quorzel.LocalServer.Tables;

/// <summary>The calls that lead to a table, and those made at one.</summary>
sealed class EngineCalls(TableHall hall)
{
    public void AddTo(CallTable calls)
    {
        calls.Add("engine", "play_now", call => Enter(call, Setup(call, quick: false), hall.PlayNow));
        calls.Add("engine", "quick_game", call => Enter(call, Setup(call, quick: true), hall.PlayNow));
        calls.Add("engine", "create_game_state", call => Enter(call, Setup(call, quick: false), hall.Open));
        calls.Add("engine", "current_game", ShowCurrentGame);
        calls.Add("engine", "get_gs_json", AtTable(ShowState));
        calls.Add("engine", "join_game", AtTable(Join));
        calls.Add("engine", "update_game_state", AtTable(Act));
        calls.Add("engine", "play_again", AtTable((call, player, table) =>
        {
            if (hall.PlayAgain(player, table, call.Connection.Server) is { } next) call.Reply("redirectToGame", next.Id);
        }));
    }

    static GameSetup Setup(SocketCall call, bool quick)
    {
        // The properties of a new table travel as text, all others as they are.
        var chosen = call.Argument(2) is JValue { Value: string text } ? Json.TryParse(text) : call.Argument(2);
        return new GameSetup(call.Argument(1)?.ToString() ?? "", call.State.Random, chosen as JObject) { Quick = quick };
    }

    void Enter(SocketCall call, GameSetup setup, Func<Account, GameSetup, Uri, Table?> open)
    {
        var player = call.Connection.Player!;
        if (hall.Of(player) is { } current) Refuse(call, 0, "JoinError", current.Id.ToString());
        else if (open(player, setup, call.Connection.Server) is { } table) call.Reply("redirectToGame", table.Id);
        else Refuse(call, 0, "UserError", "You cannot join this game");
    }

    void ShowCurrentGame(SocketCall call)
    {
        var player = call.Connection.Player!;
        if (hall.Of(player) is { } table) call.Reply("currentGame", table.Id, table.Show(player));
    }

    static void ShowState(SocketCall call, Account player, Table table) =>
        call.Reply("updateEngine", table.Id, table.Show(player));

    void Join(SocketCall call, Account player, Table table)
    {
        if (table.SeatOf(player) >= 0) return;
        if (hall.Of(player) is { } current) Refuse(call, table.Id, "JoinError", current.Id.ToString());
        else if ((call.Argument(1)?.ToString() ?? "") != table.Setup.Password) Refuse(call, table.Id, "UserError", "Incorrect password");
        else if (!table.Sit(player, (int?)call.Argument(2))) Refuse(call, table.Id, "UserError", "You cannot join this game");
    }

    static void Act(SocketCall call, Account player, Table table)
    {
        if (call.Argument(1) is not JObject action || table.Act(player, action) != Outcome.Refused) return;
        Refuse(call, table.Id, "UserError", (string?)action["action"] == "move" ? "You can not put this card here" : "Not allowed now");
        ShowState(call, player, table);
    }

    Action<SocketCall> AtTable(Action<SocketCall, Account, Table> act) => call =>
    {
        var id = long.TryParse(call.Argument(0)?.ToString(), out var number) ? number : 0;
        if (hall.Find(id) is { } table) act(call, call.Connection.Player!, table);
        else Refuse(call, id, "NotFound", "This game is over");
    };

    static void Refuse(SocketCall call, long gameId, string kind, string message) =>
        call.Reply("error", gameId, kind, message);
}
