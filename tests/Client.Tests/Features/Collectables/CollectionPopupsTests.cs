using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;
using Quorzel.Collectables;
using Quorzel.Collectables.Helpers;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Collectables;

public sealed class CollectionPopupsTests : IDisposable
{
    const int Card = 5,
        Wild = 6,
        Collection = 12;
    const string Advance = "post api/v4/item_collection_levels/advance";

    readonly ScriptedServer server = new(height: 200);

    public CollectionPopupsTests()
    {
        Scenes.Find("OurWebSocket")!.Destroy();
        SettingsState.consts!.app_consts!.collectable_items_consts = Json.Read<CollectableItemsConsts>(
            """
            {"collectables": [{"id": 5, "rarity": "rare", "collectable_details": {"id": 1, "type": "card_back_shard", "rarity": "rare"}}, {"id": 6, "rarity": "rare", "collectable_details": {"id": 2, "type": "wild", "rarity": "rare"}}],
             "wild_caps": {"rare": 10}, "types_allowed_for_wild_conversion": ["card_back_shard"]}
            """
        );
        StorageHelper.UpdateCachedItemValue(new() { id = 31, rarity = "rare" }, "{}", useIdAsKey: true);
    }

    public void Dispose() => server.Dispose();

    static SettingsState SettingsState => UniduxWrapper.State.GetState<SettingsState>();

    static bool IsOffered(string button) => Scenes.Find(button) is { IsActive: true };

    static string? Label => Scenes.Find("Label") is { IsActive: true } label ? label.Get<Label>()!.Text : null;

    void Own(int cards, int wildCards = 0) =>
        server.Push("mergeUser", $$"""[{"collectables": {"{{Card}}": {{cards}}, "{{Wild}}": {{wildCards}} } }]""");

    void Open(int claimed, bool isSingle)
    {
        server.Answer($"get api/v4/item_collections/{Collection}", Describe(claimed, isSingle));
        CollectablesPopupsHelper.ShowItemCollectionPopup(
            new Quorzel.Collectables.ItemCollection { id = Collection, single_shard = isSingle }
        );
        server.Host.Until(() => Scenes.Find("Content") is { IsActive: true }, "the collection");
    }

    static bool Shines() => Scenes.Find("Advance")!.Get<RoundedImage>()!.Material.GetFloat(Material.ShineLocation) is > 0 and < 1;

    void Pay()
    {
        server.Host.Click("Advance");
        server.Host.Click("Confirm");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_level_is_paid_for_with_cards_that_may_come_while_it_is_open(bool isSingle)
    {
        Own(2);
        Open(claimed: 0, isSingle);
        // Something is missing: that is said, and nothing asked for.
        server.Host.Click("Advance");
        Assert.False(PopupsScheduler.ContainsPopup("advance_confirmation_popup"));
        Assert.False(Shines());
        Own(3);
        server.Host.Until(Shines, "light on the button once it can be pressed");

        // Refused, all stays as it is, and can be tried again.
        Pay();
        server.Host.Until(() => server.Asked.Contains(Advance + " {\"id\":40}"));
        PopupsScheduler.Dismiss("something_went_wrong");
        server.Answer(Advance, Describe(1, isSingle));
        Pay();
        server.Host.Until(() => Scenes.Find("Tap")?.Get<Label>() is { Color.Alpha: 255 }, "the item to be presented");
        server.Host.Click("Tap");
        server.Host.Until(
            () => UniduxWrapper.State.GetState<CollectablesState>().previewItemCollection is { current_level_number: 1 },
            "the next level"
        );
        Assert.True(IsOffered("Advance"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Where_the_button_is_to_be_held_it_pays_once_and_only_if_nothing_is_missing(bool isSingle)
    {
        SignedIn.Settings!.hold_to_advance_item = true;
        Own(3);
        Open(claimed: 0, isSingle);
        if (isSingle)
        {
            // Levels that take one kind of card are asked about all the same.
            server.Host.Click("Advance");
            server.Host.Until(() => PopupsScheduler.ContainsPopup("advance_confirmation_popup"));
            return;
        }
        Own(2);
        Hold();
        Own(3);
        Hold();
        server.Host.Until(
            () => server.Asked.Exists(static asked => asked.StartsWith(Advance, StringComparison.Ordinal)),
            "the next level to be asked for"
        );
        Assert.Single(server.Asked, static asked => asked.StartsWith(Advance, StringComparison.Ordinal));

        void Hold()
        {
            server.Host.Press("Advance");
            server.Host.Seconds(3);
            server.Host.Release();
        }
    }

    [Fact]
    public void An_item_is_shown_as_worn_once_the_server_has_agreed()
    {
        Open(claimed: 2, isSingle: false);
        foreach (var status in new[] { 500, 200 })
        {
            server.Answer("post api/v4/my_items/update_active_items", "{}", status);
            server.Host.Click("Use");
            server.Host.Click(Scenes.Find("collectables_item_use_popup")!.GetAllInChildren<Button>()[^2].Object);
            server.Host.Until(() => !PopupsScheduler.ContainsPopup("collectables_item_use_popup"));
            Assert.Equal(status == 200, Label == "In use");
            PopupsScheduler.Dismiss("something_went_wrong");
        }
        Assert.False(IsOffered("Use"));
    }

    [Theory]
    [InlineData(1, 5, 2)]
    [InlineData(0, 1, 1)]
    public void Wild_cards_stand_in_for_as_many_shards_as_are_missing(int owned, int wildCards, int converted)
    {
        SignedIn.Settings!.enable_wild_card_button = true;
        Own(owned, wildCards);
        Open(claimed: 0, isSingle: true);
        server.Answer("post api/v4/items/convert_wild_collectables", "{}");
        server.Host.Click("WildCards");
        server.Host.Click("Convert");
        server.Host.Until(() => PopupsScheduler.ContainsPopup("wild_card_convert_success_popup"));
        Assert.Contains($"{{\"shard_id\":{Card},\"target_count\":{converted}}}", server.Asked[^1]);
        Own(3);
        PopupsScheduler.Dismiss("wild_card_convert_success_popup");
        server.Host.Until(() => !IsOffered("WildCards"));
    }

    /// <summary>Two levels, of which so many are claimed.</summary>
    static string Describe(int claimed, bool isSingle) =>
        Json.Write(
            new JObject
            {
                ["item_collection"] = new JObject
                {
                    ["id"] = Collection,
                    ["name"] = "collections.season",
                    ["number_of_levels"] = 2,
                    ["current_level_number"] = claimed,
                    ["single_shard"] = isSingle,
                    ["levels"] = new JArray(
                        Enumerable
                            .Range(0, 2)
                            .Select(i => new JObject
                            {
                                ["id"] = 40 + i,
                                ["level"] = i,
                                ["claimed"] = i < claimed,
                                ["item"] = new JObject { ["id"] = 31 },
                                ["user_item_id"] = i < claimed ? 900 : null,
                                ["collectable_payment_details"] = new JObject
                                {
                                    ["required_collectable_items"] = new JObject { [$"{Card}"] = 3 },
                                },
                                ["shard"] = isSingle ? new JObject { ["id"] = Card } : null,
                                ["number_of_shards"] = isSingle ? 3 : null,
                            })
                    ),
                },
            }
        );
}
