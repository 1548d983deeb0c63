using System.Net;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tests;

public sealed class StoreTests : IAsyncLifetime
{
    const int Emerald = 1101;

    LocalServerHost server = null!;
    TestClient client = null!;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(new() { AnswerDelay = TimeSpan.Zero });
        client = new TestClient(server.Address);
        await client.SignIn();
    }

    public async Task DisposeAsync()
    {
        client.Dispose();
        await server.DisposeAsync();
    }

    async Task<int> Tokens() => (int)(await client.Post("main/reload_user_data", method: "GET")).Body["game_tokens"]!;

    Task<(HttpStatusCode Status, JObject Body)> Buy(string duration) => client.Post("items/purchase_item", JObject.Parse($$"""{"item_id": {{Emerald}}, "duration": {{duration}}}"""));

    [Theory]
    [InlineData("items/purchase_item", """{"item_id": 1101, "duration": 7}""", 280)]
    [InlineData("items/purchase_item", """{"item_id": 1101, "duration": 1}""", null)]
    [InlineData("items/purchase_item", """{"item_id": 1101, "duration": -7}""", null)]
    [InlineData("items/purchase_item", """{"item_id": 101, "duration": null}""", null)]
    [InlineData("offers/buy_offer", """{"offer_id": 11, "super_offer_id": 1}""", 500)]
    [InlineData("offers/buy_offer", """{"offer_id": 11, "super_offer_id": 2}""", null)]
    [InlineData("zorva_for_tokens", """{"duration": "7"}""", 2800)]
    [InlineData("zorva_for_tokens", """{"duration": "-7"}""", null)]
    [InlineData("zorva_for_tokens", """{"duration": "90"}""", null)]
    public async Task What_is_for_sale_costs_what_the_catalogue_says(string path, string order, int? price)
    {
        var before = await Tokens();
        Assert.Equal(price is null ? HttpStatusCode.UnprocessableEntity : HttpStatusCode.OK, (await client.Post(path, JObject.Parse(order))).Status);
        Assert.Equal(before - (price ?? 0), await Tokens());
    }

    [Fact]
    public async Task An_offer_is_sold_as_often_as_it_says()
    {
        var order = JObject.Parse("""{"offer_id": 13, "super_offer_id": 1}""");
        Assert.True((bool)(await client.Post("offers/buy_offer", order)).Body["offer"]!["reached_limit"]!);
        Assert.Equal(HttpStatusCode.UnprocessableEntity, (await client.Post("offers/buy_offer", order)).Status);
        Assert.Equal(25_100, await Tokens());
    }

    [Fact]
    public async Task What_was_bought_lies_among_the_items_and_is_worn_one_at_a_time()
    {
        foreach (var duration in new[] { "7", "7", "30" }) await Buy(duration);
        var tiles = await Tiles();
        Assert.Equal([2, 1], tiles.Select(tile => tile["ids"]!.Count()));
        foreach (var tile in tiles) Assert.Equal(HttpStatusCode.OK, (await client.Post("my_items/update_active_items", new() { ["activate_users_item_ids"] = new JArray(tile["ids"]![0]!) })).Status);

        Assert.Equal([(30, true), (7, false), (7, false)], (await Tiles()).Select(tile => ((int)tile["duration_days"]!, (bool)tile["active"]!)));
        Assert.Equal(HttpStatusCode.UnprocessableEntity, (await client.Post("my_items/update_active_items", new() { ["activate_users_item_ids"] = new JArray(99) })).Status);
    }

    async Task<JArray> Tiles() => (JArray)(await client.Post("my_items", new() { ["applies_on"] = "seat_color" }, method: "GET")).Body["my_items"]!;
}
