/*
 * Keeps a player's copy of a table's state from the frames of a connection. A full state in
 * updateEngine replaces the copy and a batch in runEngineCommands changes it in place, both within
 * Next, through which Open, Until and PlayToTheEnd read. Open has to come before play, since it
 * sets the game id and fetches the state that batches build on. The seat, the hand and the choice
 * of moves are worked out from the copy.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tests.Tables;

/// <summary>A player at a table: keeps a copy of the state as the application does, and is as strict about it.</summary>
sealed class TableClient(TestClient client)
{
    /// <summary>Long enough that no player is ever late, however busy the machine.</summary>
    const int Unhurried = 300;

    public JObject State { get; private set; } = [];

    public long PlayerId { get; private set; }

    public long GameId { get; private set; }

    /// <summary>
    /// Entries that are not objects are skipped; -1 means the player has no seat.
    /// </summary>
    public int Seat => State["players_info"]!.ToList().FindIndex(seat => seat is JObject && (long?)seat["id"] == PlayerId);

    public JToken Hand => State["hs"]!;

    public static async Task<TableClient> SignIn(TestClient client, string device)
    {
        var player = new TableClient(client) { PlayerId = (long)(await client.SignIn(device))["user"]!["id"]! };
        await client.Connect();
        return player;
    }

    public async Task Enter(string call = "play_now", JToken? options = null, string module = "Vavader")
    {
        await client.Call(
            "engine",
            call,
            0,
            module,
            options ?? new JObject { ["game_options"] = new JObject { ["play_timeout"] = Unhurried } }
        );
        await Open((long)(await client.Receive("redirectToGame"))[1]!);
    }

    public async Task Open(long game)
    {
        // Set before the call, as Next leaves out batches of other games.
        GameId = game;
        await client.Call("engine", "get_gs_json", game, new JObject());
        while ((string?)(await Next())[0] != "updateEngine") { }
    }

    public Task Do(string action, int? card = null) => Do(new JObject { ["action"] = action, ["card"] = card });

    public Task Do(JObject action) => client.Call("engine", "update_game_state", GameId, action);

    /// <summary>Does what is not allowed, and is told so.</summary>
    public async Task Fail(JObject action)
    {
        await Do(action);
        Assert.Equal("UserError", (string?)(await client.Receive("error"))[2]);
        State = (JObject)(await client.Receive("updateEngine"))[2]!;
    }

    /// <summary>Takes in frames until the state is as wanted.</summary>
    public async Task Until(Func<bool> holds)
    {
        // Tested before reading, so that no frame is waited for if it holds already.
        while (!holds())
            await Next();
    }

    public async Task<JArray> Next()
    {
        var frame = await client.Receive();
        if ((string?)frame[0] == "updateEngine")
            State = (JObject)frame[2];
        // Before the first full state there is nothing a batch could be applied to.
        if ((string?)frame[0] == "runEngineCommands" && (long)frame[1] == GameId && State.Count > 0)
            Apply(frame[2]["cmds"]!);
        return frame;
    }

    void Apply(JToken commands)
    {
        var changes = commands.Where(command => (string?)command[0] == "change").ToList();
        Assert.Distinct(changes.Select(change => change[1]!.ToString()));
        foreach (var change in changes)
        {
            var path = change[1]!.Select(part => (string)part!).ToList();
            // Each part but the last must lead to an object that is already there, so a change
            // can't reach into an array or a missing branch: the path hs, player_turn sets one key
            // in hs.
            var parent = path.SkipLast(1).Aggregate(State, (inner, part) => Assert.IsType<JObject>(inner[part]));
            parent[path[^1]] = change[2];
        }
        Assert.DoesNotContain(commands, command => (string?)command[0] == "move" && (string?)command[1] == $"stack_p_{Seat}");
    }

    /// <summary>
    /// Bids, names the trump and plays the first card allowed, whenever it is this player's turn; says all of it
    /// twice, as after a lost connection.
    /// </summary>
    public async Task PlayToTheEnd()
    {
        while ((string?)State["state"] != "after_hands")
        {
            // Asked anew for each frame, so an action may go out again until its effect arrives;
            // the server must put up with that without an error.
            if (ActionNow() is { } action)
                for (var i = 0; i < 2; i++)
                    await client.Call("engine", "update_game_state", GameId, action);
            var frame = await Next();
            Assert.NotEqual("error", (string?)frame[0]);
        }
    }

    JObject? ActionNow()
    {
        var finished = Hand["finished_bidding"]!.Select(seat => (bool)seat).ToList();
        switch ((string?)State["state"])
        {
            case "hand_more" when (int)Hand["next_bidder"]! == Seat:
                if (!finished.Contains(false))
                    return new() { ["action"] = "tarneeb", ["tarneeb"] = 1 };
                // The last one left may not pass if nobody has bid: with a bid of 0 and three
                // seats finished it bids 7, else it leaves out the bid to pass.
                var mustBid = (int)Hand["bid"]! == 0 && finished.Count(done => done) == 3;
                return mustBid ? new() { ["action"] = "bid", ["bid"] = 7 } : new() { ["action"] = "bid" };
            case "in_hand" when (int)Hand["player_turn"]! == Seat:
                return new() { ["action"] = "move", ["card"] = Playable().First() };
            default:
                return null;
        }
    }

    IEnumerable<int> Playable()
    {
        var cards = Hand["stacks"]![$"stack_p_{Seat}"]!["contains_new"]!.Select(card => (int)card["val"]!).ToList();
        // The card at round_index leads, and its value divided by 13 gives the suit. If 30 leads,
        // 26 to 38 follow suit, and with none of them in hand any card will do.
        var led = Hand["stacks"]!["sane_table"]!["contains_new"]!.Last()["cards"]![(int)Hand["round_index"]!]!;
        var following = led.Type == JTokenType.Null ? [] : cards.Where(card => card / 13 == (int)led["val"]! / 13).ToList();
        return following.Count > 0 ? following : cards;
    }
}
