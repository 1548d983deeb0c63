using System.Net;
using Microsoft.Extensions.Time.Testing;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tests.Tables;

namespace Quorzel.LocalServer.Tests;

public sealed class RewardTests : KeptServerTests
{
    static async Task<JToken> Agenda(TestClient client)
    {
        await client.Call("web", "get_or_create_user_missions");
        return (await client.Receive("userMissions"))[1];
    }

    static async Task<int> Tokens(TestClient client) =>
        (int)(await client.Post("main/reload_user_data", method: "GET")).Body["game_tokens"]!;

    [Fact]
    public async Task Games_that_were_played_move_missions_and_badges_which_pay_once_also_after_a_restart()
    {
        var options = Options with
        {
            Time = new FakeTimeProvider(new(2026, 3, 2, 12, 0, 0, TimeSpan.Zero)),
            StandIn = setup => new DecidedGame(setup, () => true),
        };
        string path;
        await using (var server = await LocalServerHost.StartAsync(options))
        {
            using var client = await Enter(server, "one");
            Assert.All((await Agenda(client))["user_missions"]!, mission => Assert.Equal(0, (int)mission["progress"]!));
            JToken? finished;
            do
            {
                await client.Call("engine", "play_now", 0, "Vavader", new JObject());
                await DecidedGame.Play(client, (long)(await client.Receive("redirectToGame"))[1]);
                await client.Receive("missionsSyncRequired");
                finished = (await Agenda(client))["user_missions"]!.FirstOrDefault(mission => (bool)mission["finished"]!);
            } while (finished is null);
            var won = (await client.Post("user_badges/", method: "GET")).Body["badges_progress"]!.Single(entry =>
                (int)entry["badge_group_id"]! == 1
            );
            Assert.True((int)won["progress"]! > 0);
            Assert.Contains(101, (await client.Post("users/1001", method: "GET")).Body["user"]!["profile_badges"]!.Select(id => (int)id));

            path = $"user_missions/{finished["id"]}/claim_rewards";
            var before = await Tokens(client);
            Assert.True((bool)(await client.Post(path)).Body["claimed"]!);
            Assert.Equal(before + (int)finished["mission"]!["reward_bundle"]!["tokens"]!, await Tokens(client));
            Assert.Equal(HttpStatusCode.UnprocessableEntity, (await client.Post(path)).Status);
            Assert.Equal(
                HttpStatusCode.UnprocessableEntity,
                (
                    await client.Post("mission_progression_users/1001/claim_rewards", new() { ["mission_progression_milestone_id"] = 4 })
                ).Status
            );
        }
        await using (var server = await LocalServerHost.StartAsync(options))
        {
            using var client = await Enter(server, "one");
            Assert.Equal(HttpStatusCode.UnprocessableEntity, (await client.Post(path)).Status);
        }
    }
}
