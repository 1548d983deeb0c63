using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Log;

namespace Quorzel.LocalServer.Tests.Tables;

/// <summary>What players may do with a table itself: find it, watch it, and what its creator decides.</summary>
public sealed class ManagementTests : IAsyncLifetime
{
    readonly FastTime time = new(50);
    LocalServerHost server = null!;
    TestClient connection = null!;
    TestClient otherConnection = null!;
    TableClient creator = null!;
    TableClient other = null!;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(new()
        {
            AnswerDelay = TimeSpan.Zero,
            OpponentPause = TimeSpan.Zero,
            Time = time,
            Seed = 7,
            PlayersAreTesters = true,
        });
        connection = new TestClient(server.Address);
        otherConnection = new TestClient(server.Address);
        creator = await TableClient.SignIn(connection, "one");
        other = await TableClient.SignIn(otherConnection, "two");
    }

    public async Task DisposeAsync()
    {
        connection.Dispose();
        otherConnection.Dispose();
        await server.DisposeAsync();
        Assert.DoesNotContain(server.Log.Entries, entry => entry.Kind == TrafficKind.Failure);
    }

    [Fact]
    public async Task What_was_chosen_is_what_is_played_and_found_by_others()
    {
        await creator.Enter("create_game_state", Chosen(new() { ["final_score"] = 41, ["play_timeout"] = 45 }));
        Assert.Equal((41, 45), ((int)creator.State["game_options"]!["final_score"]!, (int)creator.State["game_options"]!["play_timeout"]!));

        await other.Enter();
        Assert.NotEqual(creator.GameId, other.GameId);
        await other.Do("leave");
        await other.Enter(options: new JObject { ["game_options"] = new JObject { ["final_score"] = 41, ["play_timeout"] = 45 } });
        Assert.Equal(creator.GameId, other.GameId);

        Assert.Equal([creator.GameId], (await PublicTables("Vavader")).Select(table => (long)table["id"]!));
    }

    [Fact]
    public async Task Residents_keep_company_where_nobody_plays()
    {
        server.Control.PlaysForPlayers = true;
        var tables = await PublicTables("Leekha");
        Assert.Equal(["new_game", "hand_more"], tables.Select(table => (string?)table["state"]));

        await otherConnection.Call("engine", "join_game", tables[0]!["id"]!, "", null, null, new JObject());
        await other.Open((long)tables[0]!["id"]!);
        await other.Until(() => (string?)other.State["state"] == "after_hands");
    }

    [Fact]
    public async Task Only_the_creator_decides_about_a_table()
    {
        await creator.Enter("create_game_state", Chosen([], keepsSeats: false));
        await other.Open(creator.GameId);
        await creator.Until(() => creator.State["watchers_info"]!.Any());
        await otherConnection.Call("engine", "join_game", creator.GameId, "", 1, null, new JObject());
        await other.Until(() => other.Seat == 1);
        await creator.Do("start");
        await other.Until(() => (string?)other.State["state"] == "hand_more");

        foreach (var action in new JObject[] { Pause, Speed, new() { ["action"] = "kick", ["index"] = 0 }, new() { ["action"] = "resign" } })
            await other.Fail(action);

        await creator.Do(Speed);
        await other.Until(() => (int)other.State["game_options"]!["play_timeout"]! == 45);
        await creator.Do(Pause);
        await other.Until(() => (string?)other.State["state"] == "paused");
        Assert.Equal(1, (int)other.State["num_paused"]!);
        await other.Until(() => (string?)other.State["state"] != "paused");

        await creator.Do(new JObject { ["action"] = "kick", ["index"] = 1 });
        await other.Until(() => other.Seat < 0);
        await creator.Until(() => (long?)(creator.State["players_info"]![1] as JObject)?["id"] < 100);
    }

    [Fact]
    public async Task Each_player_has_a_time_of_his_own()
    {
        await creator.Enter("create_game_state", Chosen(new() { ["play_timeout"] = 300 }), "Leekha");
        await otherConnection.Call("engine", "join_game", creator.GameId, "", 1, null, new JObject());
        await other.Open(creator.GameId);
        await creator.Do("start");
        await other.Until(() => (string?)other.State["state"] == "exchanging");
        await Task.Delay(TimeSpan.FromSeconds(50), time);

        var cards = other.Hand["stacks"]!["stack_p_1"]!["contains_new"]!.Take(3).Select(card => (string?)card["val"]);
        await other.Do(new JObject { ["action"] = "exchange", ["cards"] = string.Join(',', cards) });
        await creator.Until(() => (bool)creator.Hand["finished_exchange"]![1]!);
        Assert.InRange((int)creator.State["timeouts"]![0]!, 1, 260);
        Assert.Equal(JTokenType.Boolean, creator.State["timeouts"]![1]!.Type);
    }

    [Fact]
    public async Task Leaving_costs_what_the_table_says()
    {
        async Task<int> Experience() => (int)(await connection.Post("/ar/api/v4/main/reload_user_data", method: "GET")).Body["total_exp_points"]!;
        await creator.Enter("create_game_state", Chosen(new() { ["punishable"] = true }));
        await creator.Do("start");
        await creator.Until(() => (string?)creator.State["state"] == "hand_more");
        var (before, penalty) = (await Experience(), (int)creator.State["leaving_penalty"]![0]!);
        Assert.True(penalty > 0);
        await creator.Do("leave");
        await connection.Call("engine", "current_game", 0);
        await connection.Call("engine", "get_gs_json", creator.GameId, new JObject());
        await connection.Receive("updateEngine");
        Assert.Equal(before - penalty, await Experience());
    }

    [Fact]
    public async Task A_recording_ends_as_the_game_did()
    {
        server.Control.PlaysForPlayers = true;
        await creator.Enter("quick_game");
        Assert.Equal("", await Recording());
        await other.Open(creator.GameId);
        await creator.Do("start");
        await other.Until(() => (string?)other.State["state"] == "after_hands");

        var script = await Recording();
        var lines = JArray.Parse(script[(script.IndexOf(',') + 1)..^1]).Select(line => JArray.Parse((string)line!)).ToList();
        var state = lines[0][2][2]!;
        Assert.DoesNotContain("-1", state["hs"]!["stacks"]!["stack_p_2"]!.ToString());
        foreach (var change in lines.Skip(1).SelectMany(line => line[2][2]!["cmds"]!).Where(command => (string?)command[0] == "change"))
            change[1]!.SkipLast(1).Aggregate(state, (inner, part) => inner[(string)part!]!)[(string)change[1]!.Last()!] = change[2];
        foreach (var key in new[] { "state", "team_scores", "final_result", "hs", "players_info" })
            Assert.Equal(other.State[key]!.ToString(), state[key]!.ToString());
    }

    [Fact]
    public async Task Testers_deal_and_end_games_as_they_like()
    {
        await creator.Enter();
        var hearts = new JArray(Enumerable.Range(0, 13));
        await creator.Do(new JObject { ["action"] = "start", ["cards_to_deal"] = new JArray(new JObject { ["0"] = hearts }) });
        await creator.Until(() => creator.Hand["stacks"]!["stack_p_0"]!["contains"]!.Any());
        Assert.Equal(hearts.ToString(), creator.Hand["stacks"]!["stack_p_0"]!["contains"]!.ToString());

        var stacks = new JObject(creator.Hand["stacks"]!.OfType<JProperty>().Where(stack => stack.Name.StartsWith("stack_p_", StringComparison.Ordinal))
            .Select(stack => new JProperty($"stack_p_{3 - int.Parse(stack.Name[8..])}", stack.Value["contains"])));
        await creator.Do(new JObject { ["action"] = "reset_cards", ["stacks"] = stacks });
        await creator.Until(() => creator.Hand["stacks"]!["stack_p_3"]!["contains"]!.ToString() == hearts.ToString());

        await creator.Do(new JObject { ["action"] = "testing_utility_result", ["scores"] = new JArray(3, 31) });
        await creator.Until(() => (string?)creator.State["state"] == "after_hands");
        Assert.Equal([1, 3], creator.State["final_result"]!["winners"]!.Select(winner => (int)winner[0]!));
    }

    static JObject Pause => new() { ["action"] = "pause", ["pause_duration"] = 1 };

    static JObject Speed => new() { ["action"] = "change_params", ["name"] = "Vavader", ["play_timeout"] = 45 };

    static string Chosen(JObject options, bool keepsSeats = true) =>
        new JObject { ["game_options"] = options, ["no_kick_or_reseat"] = keepsSeats, ["password"] = "" }.ToString();

    async Task<JArray> PublicTables(string module)
    {
        await connection.Call("engine", "public_games", 0, module, new JObject { ["page_num"] = 0 });
        return (JArray)(await connection.Receive("updateGameList"))[1];
    }

    async Task<string> Recording() => (await connection.Send("GET", $"/recordings/{creator.GameId}.js")).Text;
}
