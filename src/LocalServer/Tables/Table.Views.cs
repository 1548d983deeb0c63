using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Tables;

sealed partial class Table
{
    const int Watching = -1;

    readonly Uri address;
    readonly HashSet<long> watchers = [];
    readonly HashSet<long> playingAgain = [];

    // The state as the clients of each seat hold it.
    readonly Dictionary<int, JObject> known = [];

    /// <summary>Set for the table that follows another.</summary>
    public bool IsAnotherRound { get; init; }

    /// <summary>The whole state for a client that opens the table, or has lost track of it.</summary>
    public JObject Show(Account player)
    {
        var seat = SeatOf(player);
        if (seat == Watching) watchers.Add(player.Id);
        return known[seat] = View(seat);
    }

    public void ShowPlaysAgain(Account player)
    {
        playingAgain.Add(player.Id);
        Tell();
    }

    // Sends each client what changed in its own view since it last heard.
    void Tell()
    {
        var announcements = game.TakeAnnouncements();
        var viewers = seats.Select((seat, i) => (Seat: i, Players: seat.Player is { } player ? [player.Id] : Array.Empty<long>()))
            .Append((Watching, [.. watchers]));
        foreach (var (seat, players) in viewers)
        {
            if (players.Length == 0 || (known.GetValueOrDefault(seat) ?? known.GetValueOrDefault(Watching)) is not { } before) continue;
            var view = View(seat);
            var commands = Batch.Between(before, view);
            commands.InsertRange(0, announcements.Where(entry => entry.ExceptSeat != seat).Select(entry => entry.Command));
            known[seat] = view;
            if (commands.Count == 0) continue;
            var batch = new JArray("runEngineCommands", Id, new JObject { ["cmds"] = new JArray(commands) });
            foreach (var connection in players.SelectMany(player => server.Players.Of(player))) connection.Push(batch);
        }
    }

    JObject View(int viewer)
    {
        var state = new JObject
        {
            ["id"] = Id,
            ["competition_id"] = null,
            ["module"] = "Games::" + setup.Module,
            ["game_type"] = "normal",
            ["state"] = State,
            ["password"] = viewer == Watching ? "" : setup.Password,
            ["password_protected"] = setup.Password.Length > 0,
            ["quick"] = setup.Quick,
            ["by_level"] = 0,
            ["num_players"] = seats.Length,
            ["game_options"] = new JObject
            {
                ["play_timeout"] = setup.PlayTimeout,
                ["computer_timeout"] = 2,
                ["punishable"] = false,
                ["no_kick_or_reseat"] = true,
                ["final_score"] = setup.FinalScore,
            },
            ["state_tm_factor"] = 1,
            ["state_tm_constant"] = 0,
            ["players_info"] = new JArray(seats.Select(seat => seat.Describe(address))),
            ["players_away"] = new JArray(seats.Select(seat => seat.IsAway)),
            ["players_idle"] = new JArray(seats.Select(seat => seat.IsIdle)),
            ["timeouts"] = new JArray(seats.Select((_, seat) => TimeoutOf(seat))),
            ["event_ids"] = new JArray(seats.Select(_ => JValue.CreateNull())),
            ["leaving_penalty"] = new JArray(seats.Select(_ => 0)),
            ["last_known_pos"] = new JObject(),
            ["next_game_players"] = new JArray(playingAgain),
            ["simple_chat"] = true,
        };
        if (IsAnotherRound && viewer != Watching) state["join-source"] = "play_again";
        game.Describe(state, viewer);
        return state;
    }

    JToken TimeoutOf(int seat)
    {
        var acting = started && !IsOver && game.Pause is null && game.ToAct.Contains(seat);
        return acting ? Math.Max(1, (int)Math.Ceiling(TimeLeft.TotalSeconds)) : false;
    }
}
