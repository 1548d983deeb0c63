using Microsoft.Extensions.Time.Testing;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tests.Tables;

namespace Quorzel.LocalServer.Tests;

public sealed class DivisionsTests : KeptServerTests
{
    /// <summary>A new level would bring tokens, too.</summary>
    const int FarFromNext = 40;

    static async Task<JToken> Ask(TestClient client, string path = "divisions", string more = "{}") =>
        (await client.Post(path, new JObject(JObject.Parse(more)) { ["game_module"] = "Vavader" }, "GET")).Body;

    static async Task<JToken> Win(TestClient client)
    {
        await client.Call("engine", "play_now", 0, "Vavader", new JObject());
        await DecidedGame.Play(client, (long)(await client.Receive("redirectToGame"))[1]);
        return (await client.Receive("update_division_points"))[1];
    }

    [Fact]
    public async Task Wins_lift_a_player_whose_prizes_come_once_and_the_end_of_the_season_is_told_once()
    {
        var time = new FakeTimeProvider(TimeProvider.System.GetUtcNow());
        await using var server = await LocalServerHost.StartAsync(
            Options with
            {
                Time = time,
                Level = FarFromNext,
                StandIn = setup => new DecidedGame(setup, () => true),
            }
        );
        using var client = await Enter(server, "one");
        var tokens = await Tokens();
        var steps = new[] { await Win(client), await Win(client) };
        Assert.Equal(
            ["0,60 of 200", "60,120 of 200"],
            steps.Select(step => $"{string.Join(',', step["points"]!)} of {step["max_level_points"]}")
        );
        Assert.Equal(
            ["divisions.level.house", null],
            steps.Select(step => (string?)step["level_progression_info"]?.SelectToken("new_level_name"))
        );
        Assert.Equal(tokens + 150, await Tokens());

        var now = await Ask(client);
        Assert.Equal(
            (120, 3),
            ((int)now["division_user"]!["points"]!, (int)now["division_user"]!["multiplier"]!["remaining_games_with_bonus"]!)
        );
        Assert.Null(now["division_summary"]);
        time.Advance(TimeSpan.FromDays(28));
        var summary = (await Ask(client))["division_summary"]!;
        Assert.Equal((120, "divisions.level.house"), ((int)summary["points"]!, (string?)summary["title"]));
        var next = await Ask(client);
        Assert.Equal((null, 0), (next["division_summary"], (int)next["division_user"]!["points"]!));

        async Task<int> Tokens() => (int)(await client.Post("main/reload_user_data", method: "GET")).Body["game_tokens"]!;
    }

    [Fact]
    public async Task A_ranking_comes_page_by_page_and_its_filters_show_fewer()
    {
        await using var server = await LocalServerHost.StartAsync(Options with { StandIn = setup => new DecidedGame(setup, () => true) });
        using var client = await Enter(server, "one");
        await Win(client);
        var seen = new List<int>();
        int limit;
        do
        {
            var page = await Ask(client, "divisions/leaderboard", $$"""{"offset": {{seen.Count}}, "page_size": 100}""");
            limit = (int)page["leaderboard_limit"]!;
            seen.AddRange(page["current_division_leaderboard"]!.Select(row => (int)row["rank"]!));
        } while (seen.Count < limit);
        Assert.Equal(Enumerable.Range(1, limit), seen);
        var friends = (await Ask(client, "divisions/leaderboard", """{"offset": 0, "page_size": 100, "type": "friends"}"""))[
            "current_division_leaderboard"
        ]!;
        Assert.Equal(9, friends.Count());
        Assert.Contains(1001, friends.Select(row => (int)row["user"]!["id"]!));
    }
}
