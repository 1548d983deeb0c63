using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Log;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class TableTests : IAsyncLifetime
{
    // Long enough that no player is ever late, however busy the machine.
    static readonly JObject Slow = new() { ["game_options"] = new JObject { ["play_timeout"] = 300 } };

    LocalServerHost server = null!;
    TestClient connection = null!;
    TestClient otherConnection = null!;
    TableClient player = null!;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(new()
        {
            AnswerDelay = TimeSpan.Zero,
            OpponentPause = TimeSpan.Zero,
            Time = new FastTime(50),
            Seed = 7,
        });
        connection = new TestClient(server.Address);
        otherConnection = new TestClient(server.Address);
        player = await TableClient.SignIn(connection, "one");
    }

    public async Task DisposeAsync()
    {
        connection.Dispose();
        otherConnection.Dispose();
        await server.DisposeAsync();
        Assert.DoesNotContain(server.Log.Entries, entry => entry.Kind == TrafficKind.Failure);
    }

    [Fact]
    public async Task A_whole_game_is_played_to_its_end_and_the_copy_kept_by_batches_is_the_state()
    {
        await player.Enter(options: Slow);
        Assert.Equal("new_game", (string?)player.State["state"]);
        await player.Do("start");
        await player.Do("start");
        await player.PlayToTheEnd();

        var winners = player.State["final_result"]!["winners"]!.Select(winner => (int)winner[0]!).ToList();
        Assert.Equal(2, winners.Count);
        Assert.Equal(winners[0] % 2, winners[1] % 2);
        Assert.True(player.State["team_scores"]!.Max(score => (int)score) >= 31);

        var copy = player.State;
        await player.Open(player.GameId);
        Assert.Equal(player.State.ToString(), copy.ToString());
    }

    [Fact]
    public async Task Nobody_sees_the_cards_of_others()
    {
        await player.Enter(options: Slow);
        await player.Do("start");
        await player.Until(() => player.Hand["stacks"]!["stack_p_0"]!["contains_new"]!.Count() == 13);
        var watcher = await TableClient.SignIn(otherConnection, "two");
        await watcher.Open(player.GameId);

        bool Sees(TableClient who, int seat) =>
            who.Hand["stacks"]![$"stack_p_{seat}"]!["contains_new"]!.Any(card => (int)card["val"]! != -1);
        Assert.Equal([true, false, false, false], Enumerable.Range(0, 4).Select(seat => Sees(player, seat)));
        Assert.DoesNotContain(true, Enumerable.Range(0, 4).Select(seat => Sees(watcher, seat)));
    }

    [Fact]
    public async Task Two_players_meet_at_a_table_with_a_password_play_and_play_again()
    {
        var properties = new JObject(Slow) { ["password"] = "open" };
        await player.Enter("create_game_state", properties.ToString());
        var other = await TableClient.SignIn(otherConnection, "two");
        await other.Open(player.GameId);
        Assert.Equal("", (string?)other.State["password"]);

        await otherConnection.Call("engine", "join_game", player.GameId, "shut", 2, null, new JObject());
        Assert.Equal("Incorrect password", (string?)(await otherConnection.Receive("error"))[3]);
        await otherConnection.Call("engine", "join_game", player.GameId, "open", 2, null, new JObject());
        await other.Until(() => other.Seat == 2);

        await player.Do("start");
        await Task.WhenAll(player.PlayToTheEnd(), other.PlayToTheEnd());

        await connection.Call("engine", "play_again", player.GameId);
        var next = (long)(await connection.Receive("redirectToGame"))[1]!;
        await other.Until(() => other.State["next_game_players"]!.Any());
        await otherConnection.Call("engine", "play_again", other.GameId);
        Assert.Equal(next, (long)(await otherConnection.Receive("redirectToGame"))[1]!);
        await player.Open(next);
        Assert.Equal(("new_game", "play_again", 0), ((string?)player.State["state"], (string?)player.State["join-source"], player.Seat));
    }

    [Fact]
    public async Task A_card_played_too_early_goes_back()
    {
        await player.Enter(options: Slow);
        await player.Do("start");
        await player.Until(() => (int)player.Hand["next_bidder"]! == 0);
        await player.Do("move", (int)player.Hand["stacks"]!["stack_p_0"]!["contains_new"]![0]!["val"]!);
        Assert.Equal("UserError", (string?)(await connection.Receive("error"))[2]);
        Assert.Equal(13, (await connection.Receive("updateEngine"))[2]!["hs"]!["stacks"]!["stack_p_0"]!["contains_new"]!.Count());
    }

    [Fact]
    public async Task Who_lets_a_turn_pass_is_idle_and_the_game_goes_on()
    {
        await player.Enter(options: new JObject { ["game_options"] = new JObject { ["play_timeout"] = 3 } });
        await player.Do("start");
        await player.Until(() => (bool)player.State["players_idle"]![0]!);
        await player.Until(() => (string?)player.State["state"] == "in_hand");
        await player.Do("unset_idle");
        await player.Until(() => !(bool)player.State["players_idle"]![0]!);
    }

    [Fact]
    public async Task One_game_at_a_time_until_it_is_left()
    {
        await player.Enter();
        await connection.Call("engine", "current_game", 0);
        Assert.Equal(player.GameId, (long)(await connection.Receive("currentGame"))[1]!);
        await connection.Call("engine", "play_now", 0, "Vavader", new JObject());
        Assert.Equal(["error", "0", "JoinError", $"{player.GameId}"], (await connection.Receive("error")).Select(part => (string?)part));

        await player.Do("leave");
        await player.Enter();
        await connection.Call("engine", "get_gs_json", 1, new JObject());
        Assert.Equal("NotFound", (string?)(await connection.Receive("error"))[2]);
    }

    public static TheoryData<string> Modules => [.. TableGames.Modules];

    [Theory]
    [MemberData(nameof(Modules))]
    public async Task Opponents_can_play_any_game_to_its_end(string module)
    {
        server.Control.PlaysForPlayers = true;
        await connection.Call("engine", "quick_game", 0, module, new JObject());
        await player.Open((long)(await connection.Receive("redirectToGame"))[1]!);
        await player.Do("start");
        await player.Until(() => (string?)player.State["state"] == "after_hands");
    }
}
