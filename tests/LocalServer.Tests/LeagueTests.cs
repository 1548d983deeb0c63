using System.Net;
using Microsoft.Extensions.Time.Testing;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Vavader;
using Quorzel.LocalServer.Tests.Tables;

namespace Quorzel.LocalServer.Tests;

public sealed class LeagueTests : KeptServerTests
{
    [Fact]
    public async Task Ranked_games_bring_points_and_each_day_three_wins_a_prize_by_themselves()
    {
        var time = new FakeTimeProvider(new(2027, 1, 20, 12, 0, 0, TimeSpan.Zero));
        time.SetLocalTimeZone(TimeZoneInfo.Utc);
        await using var server = await LocalServerHost.StartAsync(
            Options with
            {
                Time = time,
                Level = 40,
                StandIn = setup => new DecidedGame(setup, () => true),
            }
        );
        using var client = await Enter(server, "one");
        var season = (await Ask("active_zozura", new() { ["game_module"] = "Vavader" }))["zozura"]!;
        Assert.Equal(("True", "57600"), ($"{season["active"]}", (string?)season["time_to_active"]));
        await Win();
        await Win();
        Assert.Equal((HttpStatusCode.UnprocessableEntity, 0), (await Claim(), await Prizes()));
        await Win();
        Assert.Equal(500, await Prizes());
        Assert.Equal(HttpStatusCode.UnprocessableEntity, await Claim());
        var player = (await Ask("show_stats", new() { ["user_id"] = "1001" }))["zozura_user"]!;
        Assert.Equal(
            (90, 0, 3, 0),
            ((int)player["points"]!, (int)player["wins"]!, (int)player["user_stats"]!["wins"]!, (int)player["user_stats"]!["left"]!)
        );
        Assert.Equal(90, (int)(await Ask("leaderboard", new() { ["id"] = season["id"] }))["my_rank"]!["points"]!);

        // What is won on the same day counts for the next.
        for (var game = 1; game <= 3; game++)
            await Win();
        Assert.Equal(500, await Prizes());
        time.Advance(TimeSpan.FromDays(1));
        Assert.Equal((HttpStatusCode.OK, 1000), (await Claim(), await Prizes()));
        Assert.Equal(HttpStatusCode.UnprocessableEntity, await Claim());

        async Task Win()
        {
            await client.Call("zozura", "join", season["id"]!, null);
            await AwaitQueue(client);
            time.Advance(TimeSpan.FromSeconds(10));
            await DecidedGame.Play(client, (long)(await client.Receive("redirectToGame"))[1]);
            // It comes with the end.
            await client.Receive("update_division_points");
        }

        async Task<HttpStatusCode> Claim() => (await client.Post("mawsems/claim_tokens", new JObject { ["zozura_user_id"] = 1001 })).Status;

        async Task<JToken> Ask(string what, JObject body) => (await client.Post("mawsems/" + what, body, "GET")).Body;

        async Task<int> Prizes() =>
            (await client.Post("users/tokens_log", method: "GET")).Body["tokens_log"]!
                .Where(move => (string?)move["identifier"] == "season_prize")
                .Sum(move => (int)move["amount"]!);
    }

    [Fact]
    public async Task A_game_that_outlasts_its_season_counts_in_neither()
    {
        // Fifteen seconds before the next one.
        var time = new FakeTimeProvider(new(2027, 2, 9, 23, 59, 45, TimeSpan.Zero));
        time.SetLocalTimeZone(TimeZoneInfo.Utc);
        await using var server = await LocalServerHost.StartAsync(
            Options with
            {
                Time = time,
                Level = 40,
                StandIn = setup => new DecidedGame(setup, () => true),
            }
        );
        using var client = await Enter(server, "one");
        var season = (await client.Post("mawsems/active_zozura", new JObject { ["game_module"] = "Vavader" }, "GET")).Body["zozura"]!;
        Assert.Equal("15", (string?)season["time_to_active"]);
        await client.Call("zozura", "join", season["id"], null);
        await AwaitQueue(client);
        time.Advance(TimeSpan.FromSeconds(10));
        var table = (long)(await client.Receive("redirectToGame"))[1];
        await Act("start");
        while ((int)(await Stats())["games_played"]! == 0) { }
        time.Advance(TimeSpan.FromSeconds(10));
        await Act("decide");
        await client.Receive("update_division_points");
        Assert.Equal((0, 0), ((int)(await Stats())["points"]!, (int)(await Stats())["games_played"]!));

        Task Act(string action) => client.Call("engine", "update_game_state", table, new JObject { ["action"] = action });

        async Task<JToken> Stats() =>
            (await client.Post("mawsems/show_stats", new JObject { ["user_id"] = "1001" }, "GET")).Body["zozura_user"]!;
    }

    [Fact]
    public async Task A_game_that_nobody_can_play_on_costs_nothing()
    {
        var time = new FakeTimeProvider(new(2027, 1, 20, 12, 0, 0, TimeSpan.Zero));
        time.SetLocalTimeZone(TimeZoneInfo.Utc);
        await using var server = await LocalServerHost.StartAsync(
            Options with
            {
                Time = time,
                Level = 40,
                StandIn = setup => new StuckGame(setup),
            }
        );
        server.Control.PlaysForPlayers = true;
        using var client = await Enter(server, "one");
        var season = (await client.Post("mawsems/active_zozura", new JObject { ["game_module"] = "Vavader" }, "GET")).Body["zozura"]![
            "id"
        ]!;
        await client.Call("zozura", "join", season, null);
        await AwaitQueue(client);
        time.Advance(TimeSpan.FromSeconds(10));
        var table = (long)(await client.Receive("redirectToGame"))[1];
        await client.Call("engine", "update_game_state", table, new JObject { ["action"] = "start" });
        while (await Played() == 0) { }
        do
        {
            time.Advance(TimeSpan.FromSeconds(1));
            await client.Call("engine", "current_game", 0);
        } while ((long)(await client.Receive("currentGame"))[1]! != 0);
        Assert.Equal(0, await Played());

        async Task<int> Played() =>
            (int)
                (await client.Post("mawsems/show_stats", new JObject { ["user_id"] = "1001" }, "GET")).Body["zozura_user"]![
                    "games_played"
                ]!;
    }

    /// <summary>Nobody finds a move in it.</summary>
    sealed class StuckGame(GameSetup setup) : VavaderGame(setup)
    {
        public override JObject Choose(int seat) => new() { ["action"] = "none" };
    }

    /// <summary>The server tells of the queue before its clock runs; it answers another request only then.</summary>
    static async Task AwaitQueue(TestClient client)
    {
        await client.Receive("matchmaking_enqueued");
        await client.Post("main/reload_user_data", method: "GET");
    }
}
