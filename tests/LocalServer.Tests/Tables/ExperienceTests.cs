using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class ExperienceTests : TwoPlayers
{
    private protected override LocalServerOptions Options => base.Options with { Settings = new() { ["testing_utility_user"] = true } };

    async Task<(int Points, int Limit)> Week()
    {
        var week = (await Connection.Post("user_xps_limit_logs/info", null, "GET")).Body;
        return ((int)week["user_xps"]!, (int)week["user_last_week_xps_limit"]!);
    }

    [Theory]
    [InlineData("Chess", "resign")]
    [InlineData("Uno", "wait")]
    public async Task Who_makes_no_move_himself_has_not_played(string module, string does)
    {
        await Player.Enter(options: new JObject { ["game_options"] = new JObject { ["play_timeout"] = 3 } }, module: module);
        await Player.Do("start");
        if (does == "resign")
            await Player.Do("resign");
        await Player.Until(() => (string?)Player.State["state"] == "after_hands");
        Assert.Equal(0, (await Week()).Points);
        Assert.Equal(0, (int)(await Connection.Post("items/store_items.json", null, "GET")).Body["store_items"]!["days_played_for_zorva"]!);
    }

    [Fact]
    public async Task A_game_brings_points_and_a_booster_more_of_them_and_a_higher_limit()
    {
        Assert.Equal((0, 20_000), await Week());
        await Connection.Post("items/purchase_item", JObject.Parse("{ item_id: 5102, duration: 1 }"));
        var boosters = (await Connection.Post("user_xps_limit_logs/info", null, "GET")).Body["user_boosters"]!;
        await Connection.Post("my_items/update_active_items", new JObject { ["activate_users_item_ids"] = boosters[0]!["ids"] });
        Assert.Equal((0, 30_000), await Week());

        await Player.Enter();
        await Player.Do("start");
        await Player.Do(new JObject { ["action"] = "testing_utility_result", ["scores"] = new JArray(31, 5, 31, 5) });
        await Player.Until(() => (string?)Player.State["state"] == "after_hands");
        // Premium membership doubles the winner's 60, and the booster doubles them again.
        Assert.Equal((240, 30_000), await Week());
        var log = (await Connection.Post("user_xps_limit_logs", JObject.Parse("{ next_page_token: '' }"), "GET")).Body;
        Assert.Equal([10_000, 20_000], log["user_xps_limit_logs"]!.Select(line => (int)line["amount"]!));
        Assert.False((bool)log["pagination"]!["has_next_page"]!);
    }
}
