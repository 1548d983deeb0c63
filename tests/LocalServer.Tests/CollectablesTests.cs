using System.Net;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tests;

public sealed class CollectablesTests : IAsyncLifetime
{
    const int Key = 3001,
        RareShard = 3022,
        RareWild = 3042;

    LocalServerHost server = null!;
    TestClient client = null!;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(new() { AnswerDelay = TimeSpan.Zero, Seed = 4 });
        client = new TestClient(server.Address);
        await client.SignIn();
        await client.Connect();
    }

    public async Task DisposeAsync()
    {
        client.Dispose();
        await server.DisposeAsync();
    }

    Task<(HttpStatusCode Status, JObject Body)> Post(string path, string body = "{}") => client.Post(path, JObject.Parse(body));

    async Task<JObject> Get(string path, string? body = null) =>
        (await client.Post(path, body is null ? null : JObject.Parse(body), "GET")).Body;

    async Task<JObject> User() => (JObject)(await client.Post("main/load_user")).Body["user"]!;

    async Task<JToken> Cards() => (await User())["collectables"]!;

    [Fact]
    public async Task A_box_gives_its_content_once_however_often_it_is_opened()
    {
        Assert.Equal(1, (int)(await Get("special_items_store/onboarding_data"))["loot_box_slots"]![0]!["id"]!);
        await Post("special_items_store/onboarding_finished");
        await Post("special_items_store/onboarding_finished");
        Assert.Empty(await Get("special_items_store/onboarding_data"));
        var slots = (await Get("loot_box_slots"))["slots"]!;
        Assert.Equal([true, false, null, null], slots.Select(slot => (bool?)slot["unlocked"]));
        Assert.Equal(
            HttpStatusCode.UnprocessableEntity,
            (await Post("my_items/open_loot_box", $"{{ user_item_id: {slots[1]!["user_item_id"]} }}")).Status
        );

        var before = (await Cards()).Sum(card => (int)card.First!);
        var order = $"{{ user_item_id: {slots[0]!["user_item_id"]} }}";
        var answers = new[] { await Post("my_items/open_loot_box", order), await Post("my_items/open_loot_box", order) };
        Assert.Equal(answers[0].Body.ToString(), answers[1].Body.ToString());
        Assert.Equal(before + answers[0].Body["items"]!.Count(), (await Cards()).Sum(card => (int)card.First!));
        Assert.Null((await Get("loot_box_slots/1"))["slot"]!["loot_box"]);
    }

    [Fact]
    public async Task What_the_first_visit_unlocks_is_owned_afterwards()
    {
        await Post("special_items_store/onboarding_finished");
        await Post("special_items_store/onboarding_finished");
        var shown = (await Get("item_collections/1"))["item_collection"]!;
        Assert.Equal((2, 2), ((int)shown["current_level_number"]!, (int)shown["current_level"]!["level"]!));
        Assert.Equal([true, true, false], shown["levels"]!.Select(level => (long?)level["user_item_id"] > 0));
    }

    [Fact]
    public async Task One_box_unlocks_at_a_time_and_tokens_open_it_at_once()
    {
        await Post("special_items_store/onboarding_finished");
        var started = (await Post("loot_box_slots/2/start_unlocking")).Body;
        Assert.Equal((false, 90), ((bool)started["unlocked"]!, (int)started["tokens_to_unlock_now"]!));
        var tokens = (int)(await User())["game_tokens"]!;
        await Post("loot_box_slots/2/unlock_by_tokens");
        var box = (await client.Receive("lootBoxRewarded"))[1];
        Assert.Equal(tokens - 90, (int)(await User())["game_tokens"]!);
        Assert.Equal(box["user_item_id"], (await Get("special_items_store"))["unopened_loot_boxes"]![0]!["user_item_id"]);
        Assert.Equal(HttpStatusCode.OK, (await Post("my_items/open_loot_box", $"{{ user_item_id: {box["user_item_id"]} }}")).Status);
    }

    [Fact]
    public async Task Levels_are_paid_with_cards_in_their_order()
    {
        await Post("special_items_store/onboarding_finished");
        const string shards = "item_collections/3";
        var levels = (await Get(shards))["item_collection"]!["levels"]!;
        Assert.Equal(
            HttpStatusCode.UnprocessableEntity,
            (await Post("item_collection_levels/advance", $"{{ id: {levels[1]!["id"]} }}")).Status
        );
        var after = (await Post("item_collection_levels/advance", $"{{ id: {levels[0]!["id"]} }}")).Body["item_collection"]!;
        Assert.Equal((1, true), ((int)after["current_level_number"]!, (long?)after["levels"]![0]!["user_item_id"] > 0));
        Assert.Equal(
            HttpStatusCode.UnprocessableEntity,
            (await Post("item_collection_levels/advance", $"{{ id: {levels[1]!["id"]} }}")).Status
        );

        await Post("items/convert_wild_collectables", $"{{ shard_id: {RareShard}, target_count: 3 }}");
        Assert.Equal((3, 1), ((int)(await Cards())[$"{RareShard}"]!, (int)(await Cards())[$"{RareWild}"]!));
        Assert.Equal(
            HttpStatusCode.UnprocessableEntity,
            (await Post("items/convert_wild_collectables", $"{{ shard_id: {RareShard}, target_count: 2 }}")).Status
        );
    }

    [Theory]
    [InlineData("[3001, 3001, 3005]", HttpStatusCode.OK)]
    [InlineData("[3001, 3001]", HttpStatusCode.UnprocessableEntity)]
    [InlineData("[3001, 3001, 3008]", HttpStatusCode.UnprocessableEntity)]
    public async Task Cards_are_swapped_by_the_rule_of_the_one_wanted(string paid, HttpStatusCode expected)
    {
        await Post("special_items_store/onboarding_finished");
        var keys = (int)(await Cards())[$"{Key}"]!;
        Assert.Equal(
            expected,
            (await Post("special_items_store/apply_item_exchange", $"{{ desired_item_id: 3009, item_ids_to_pay: {paid} }}")).Status
        );
        Assert.Equal(expected == HttpStatusCode.OK ? keys - 2 : keys, (int)(await Cards())[$"{Key}"]!);
        Assert.Equal(
            expected == HttpStatusCode.OK ? 2 : 3,
            (int)(await Get("special_items_store"))["user_item_exchange"]!["exchange_limit"]!
        );
    }

    [Fact]
    public async Task Long_lists_come_in_pages()
    {
        await Post("special_items_store/onboarding_finished");
        foreach (var path in new[] { "special_items_store/permanent_store_collections", "item_collections?filters%5Bstate%5D=in_progress" })
        {
            var first = await Get(path, "{ page_size: 12 }");
            var second = await Get(path, $"{{ page_size: 12, page_token: '{first["pagination"]!["next_page_token"]}' }}");
            Assert.Equal((true, false), ((bool)first["pagination"]!["has_next_page"]!, (bool)second["pagination"]!["has_next_page"]!));
            Assert.Equal(
                14,
                first["item_collections"]!.Concat(second["item_collections"]!).Select(found => (int)found["id"]!).Distinct().Count()
            );
        }
    }
}
