using System.Net;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Log;

namespace Quorzel.LocalServer.Tests;

public sealed class ArenaTests : KeptServerTests
{
    const int Citadel = 2,
        Fee = 400;

    /// <summary>Prizes by rank: tokens only, and none below the fourth.</summary>
    static readonly int[] prizes = [1600, 600, 300, 300, 0, 0, 0, 0];

    // A new level, which would bring tokens, is far.
    LocalServerOptions Fast =>
        Options with
        {
            Level = 40,
            Time = new SteppedTime { Speed = 100 },
            OpponentPause = TimeSpan.Zero,
            Seed = 3,
        };

    static async Task<int> Tokens(TestClient client) =>
        (int)(await client.Post("/en/api/v4/main/reload_user_data", method: "GET")).Body["game_tokens"]!;

    static Task Join(TestClient client) =>
        client.Call(
            "matchmaking",
            "join",
            "arenas",
            "Solitaire",
            new JObject { ["source"] = "arenas_list", ["arena_option_id"] = Citadel }
        );

    static List<long> PlayersIn(JToken arena) =>
        [.. arena["players"]!.Where(player => (string?)player["state"] == "playing").Select(player => (long)player["id"]!).Order()];

    static Dictionary<long, int> ScoresBefore(JToken arena) =>
        arena["previous_round_scores"]!.Cast<JProperty>().ToDictionary(score => long.Parse(score.Name), score => (int)score.Value);

    /// <summary>What a player hears of his arena until it is over.</summary>
    static async Task<List<JToken>> Follow(TestClient client)
    {
        var heard = new List<JToken>();
        while ((string?)heard.LastOrDefault()?["state"] != "finished")
            heard.Add((await client.Receive("update_arena"))[1]);
        return heard;
    }

    [Fact]
    public async Task Points_count_while_a_round_is_still_played()
    {
        await using var server = await LocalServerHost.StartAsync(Fast with { OpponentPause = TimeSpan.FromSeconds(5) });
        using var player = await Enter(server, "one");
        await Join(player);
        JToken heard;
        do heard = (await player.Receive("update_arena_scores"))[1];
        while (heard.Cast<JProperty>().All(score => (int)score.Value == 0));
    }

    [Fact]
    public async Task Eight_play_a_deal_each_the_better_half_goes_on_and_prizes_go_by_rank()
    {
        await using var server = await LocalServerHost.StartAsync(Fast);
        server.Control.PlaysForPlayers = true;
        using var one = await Enter(server, "one");
        using var two = await Enter(server, "two");
        var before = await Tokens(one);
        await Join(one);
        await Join(two);
        await Join(two);
        Assert.True((double)(await one.Receive("arenas_enqueued"))[1]["queue_timeout"]! > 0);
        var arena = (await one.Receive("go_to_arena"))[1];
        Assert.Equal(
            (arena["id"], 8, 3),
            ((await two.Receive("go_to_arena"))[1]["id"], (int)arena["num_players"]!, (int)arena["num_rounds"]!)
        );
        Assert.Equal(before - Fee, await Tokens(one));

        var both = await Task.WhenAll(Follow(one), Follow(two));
        var rounds = both[0]
            .Where(now => (string?)now["state"] == "running")
            .GroupBy(now => (int)now["round"]!)
            .Select(round => round.First())
            .ToList();
        Assert.All(rounds.Zip(rounds.Skip(1)), pair =>
        {
            var (playing, scores) = (PlayersIn(pair.First), ScoresBefore(pair.Second));
            Assert.Equal(playing, scores.Keys.Order());
            // Equals of the last who stays do so too.
            var target = scores.Values.OrderDescending().ElementAt((playing.Count + 1) / 2 - 1);
            Assert.Equal(playing.Where(player => scores[player] >= target), PlayersIn(pair.Second));
            Assert.Equal(PlayersIn(pair.Second).Contains(1001), pair.Second["game_id"]!.Type != JTokenType.Null);
        });
        var end = both[0][^1];
        Assert.Equal(8, PlayersIn(rounds[0]).Count);
        Assert.Equal(PlayersIn(rounds[^1]), ScoresBefore(end).Keys.Order());
        Assert.All(ScoresBefore(rounds[1]).ExceptBy(PlayersIn(rounds[1]), score => score.Key), score =>
            Assert.Equal(score.Value, (int)end["players"]!.Single(player => (long)player["id"]! == score.Key)["last_score"]!)
        );
        var ranks = end["players"]!.Select(player => (long)player["id"]!).ToList();
        Assert.Equal(
            (before - Fee + prizes[ranks.IndexOf(1001)], before - Fee + prizes[ranks.IndexOf(1002)]),
            (await Tokens(one), await Tokens(two))
        );
        Assert.DoesNotContain(server.Log.Entries, entry => entry.Kind == TrafficKind.Failure);
    }

    [Fact]
    public async Task Whoever_leaves_before_the_first_round_or_loses_the_server_is_paid_back()
    {
        int before;
        await using (var server = await LocalServerHost.StartAsync(Fast))
        {
            using var player = await Enter(server, "one");
            before = await Tokens(player);
            await Join(player);
            var arena = (await player.Receive("go_to_arena"))[1];
            Assert.Equal(HttpStatusCode.OK, (await player.Post($"/en/api/v4/arenas/leave?id={arena["id"]}")).Status);
            await player.Receive("leave_arena");
            Assert.Equal(before, await Tokens(player));
            Assert.Equal(HttpStatusCode.NotFound, (await player.Post($"/en/api/v4/arenas/leave?id={arena["id"]}")).Status);

            // By the arena's own id too: details that were left open offer to join again.
            await player.Call("matchmaking", "join", "arenas", "Solitaire", new JObject { ["arena_option_id"] = Citadel });
            await player.Receive("go_to_arena");
            Assert.Equal(before - Fee, await Tokens(player));
            var offer = (await player.Post("/en/api/v4/arena_options", new() { ["game_module"] = "Solitaire" }, "GET")).Body[
                "arenas"
            ]!.Single(offer => (int)offer["id"]! == Citadel);
            Assert.True((bool)offer["joined"]! && (int)offer["active_arena_id"]! > 0);
        }
        await using (var server = await LocalServerHost.StartAsync(Options))
        {
            using var player = await Enter(server, "one");
            await player.Receive("leave_arena");
            Assert.Equal(before, (int)(await player.Receive("mergeUser"))[1]["game_tokens"]!);
        }
    }

    [Fact]
    public async Task Whoever_comes_back_finds_the_running_round_and_leaving_its_table_ends_it_with_what_was_reached()
    {
        await using var server = await LocalServerHost.StartAsync(
            Fast with
            {
                Time = new SteppedTime { Speed = 50 },
                OpponentPause = TimeSpan.FromMilliseconds(300),
            }
        );
        server.Control.PlaysForPlayers = true;
        using var player = await Enter(server, "one");
        await Join(player);
        var id = (int)(await player.Receive("go_to_arena"))[1]["id"]!;
        // He is so slow that it has begun.
        while ((string?)(await player.Receive("update_arena"))[1]["state"] != "running") { }
        await player.Call("location", "set_location", $"arena/{id}");
        var table = (long)(await player.Receive("redirectToGame"))[1];
        server.Control.Drop(1001);
        await player.Connect();
        Assert.Equal(table, (long)(await player.Receive("update_arena"))[1]["game_id"]!);
        await player.Call("engine", "get_gs_json", table);
        var state = (await player.Receive("updateEngine"))[2];
        Assert.Equal(
            ("arena", id, 0, 3, 8, 1),
            (
                (string?)state["game_type"],
                (int)state["arena_id"]!,
                (int)state["arena_round"]!,
                (int)state["arena_num_rounds"]!,
                state["arena_users_hashes"]!.Count(),
                (int)state["num_players"]!
            )
        );
        JToken scores;
        do
        {
            await player.Call("engine", "get_arena_scores", table, id);
            scores = (await player.Receive("update_arena_scores"))[1];
        } while ((int)scores["1001"]! == 0);
        Assert.Equal(8, scores.Count());
        await player.Call("engine", "get_gs_json", table);
        Assert.Equal("in_hand", (string?)(await player.Receive("updateEngine"))[2]["state"]);

        await player.Call("engine", "update_game_state", table, new JObject { ["action"] = "leave" });
        await player.Call("engine", "play_now", null, "Vavader");
        Assert.NotEqual(table, (long)(await player.Receive("redirectToGame"))[1]);
        JToken now;
        do now = (await player.Receive("update_arena"))[1];
        while ((int)now["round"]! == 0);
        Assert.DoesNotContain(1001, PlayersIn(now));
        var told = server.Log.Entries.Where(entry => entry.Kind == TrafficKind.FrameOut).ToList();
        var end = told.FindIndex(entry => entry.Name == "update_arena" && (int)entry.Content![1]!["round"]! == 1);
        Assert.Equal(
            (int)told[..end].Last(entry => entry.Name == "update_arena_scores").Content![1]!["1001"]!,
            ScoresBefore(told[end].Content![1]!)[1001]
        );
    }
}
