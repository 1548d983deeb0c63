using System.Net;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Tables.Pool;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class CueTests
{
    const int Sultan = 8006;

    [Fact]
    public void A_cue_strikes_as_it_says_until_it_is_worn_out()
    {
        var player = new Account
        {
            Items =
            [
                new()
                {
                    Id = 1,
                    ItemId = Sultan,
                    UsesLeft = 2,
                },
            ],
        };
        var rack = new CueRack(() => player);
        Assert.False(rack.Choose(8003));
        Assert.True(rack.Choose(Sultan));
        Assert.Equal(0.9f, rack.InHand.Power);
        rack.WearOut();
        rack.WearOut();
        rack.WearOut();
        Assert.Equal((Sultan, PoolCue.Default, 0), (rack.Chosen, rack.InHand, (int)rack.Describe()[$"{Sultan}"]!["remaining_uses"]!));
    }

    [Fact]
    public async Task A_new_cue_has_all_its_shots_and_wants_no_repair()
    {
        await using var server = await LocalServerHost.StartAsync(new() { Seed = 1, AnswerDelay = TimeSpan.Zero });
        using var client = new TestClient(server.Address);
        await client.SignIn();
        await client.Post("items/purchase_item", new() { ["item_id"] = 8002, ["duration"] = null });
        var mine = (await client.Post("items/my_items", method: "GET")).Body["my_items"]!.Last!;
        Assert.Equal(30, (int)mine["remaining_uses"]!);
        Assert.Equal(
            HttpStatusCode.UnprocessableEntity,
            (await client.Post("items/repair_item", new() { ["user_item_id"] = mine["id"] })).Status
        );
    }
}
