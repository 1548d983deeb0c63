using Newtonsoft.Json.Linq;
using Quorzel.Collectables;
using Quorzel.Collectables.Helpers;
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<CollectableSamples>]

namespace Quorzel.Look;

/// <summary>Boxes, cards, and what they are good for.</summary>
sealed class CollectableSamples : ISamples
{
    static readonly string[] rarities = ["common", "uncommon", "rare", "epic", "legendary"];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["loot_box"] = OpenBox,
            ["loot_box_details"] = () =>
            {
                SamplePictures.Serve();
                CollectablesPopupsHelper.ShowLootboxDetailsPopup(
                    Json.Read<TimedLootBoxSlot>(Slot(1, "palace", 12 * 3600))!,
                    collectablesScene: true
                );
            },
            ["loot_box_drawer"] = () =>
            {
                SamplePictures.Serve();
                ServerClock.Hear(1);
                var slots = new JArray(Slot(0, "palace", 12 * 3600), Slot(1, "caravan", 3 * 3600), Slot(2, "bazaar", 8 * 3600));
                CollectablesPopupsHelper.ShowSleevesDrawer(
                    new() { Slots = Json.Read<List<TimedLootBoxSlot>>(slots), Slot = Json.Read<TimedLootBoxSlot>(slots[2]) },
                    slotsAreFull: false
                );
            },
            ["auction_lot"] = ShowLot,
            ["collectables_first_item"] = () =>
            {
                SamplePictures.Serve();
                StorageHelper.UpdateCachedItemValue(
                    new Item
                    {
                        id = 30,
                        rarity = "epic",
                        avatar = SamplePictures.Address("Tables/midnight"),
                    },
                    "{}",
                    useIdAsKey: true
                );
                PopupsScheduler.Show(
                    new BasePopup("collectables_first_item")
                    {
                        TemplatePath = "Prefabs/Popups/Collectables/CollectablesOnboardingItemPopup",
                    }
                );
                UniduxWrapper.Dispatch(
                    CollectablesReducer.ActionCreator.UpdatePreviewItemCollection(
                        new()
                        {
                            id = 1,
                            name = "collections.table_indigo",
                            number_of_levels = 3,
                            levels = [new() { item = new() { id = 30 } }],
                        }
                    )
                );
            },
            ["collectables_first_cards"] = () =>
            {
                ServeCards(("joker", "legendary", "red"), ("clubs", "epic", "A"), ("hearts", "rare", "Q"), ("hearts", "common", "2"));
                PopupsScheduler.Show(
                    new BasePopup("collectables_first_cards") { TemplatePath = "Prefabs/Popups/Collectables/CollectablesOnboardingPopup" }
                );
            },
            ["collectables_info"] = () => CollectablesPopupsHelper.ShowInfoPopup(200_000, CollectablesPopupsHelper.InfoPopupType.Seasonal),
            ["collectables_guide"] = () =>
                CollectablesPopupsHelper.RenderKelvoOnBoardingPopup(
                    PopupsScheduler.LBCanvas,
                    "collectables.onboarding.lootbox",
                    OnBoardingPopup.KelvoOrientation.Center,
                    withBackground: true,
                    toolTipPosition: new(0, -2),
                    title: "collectables.onboarding.lootbox.title"
                ),
        };

    /// <summary>As a server describes it.</summary>
    public static JObject Slot(int place, string box, int seconds) =>
        new()
        {
            ["id"] = place + 1,
            ["slot_index"] = place,
            ["seconds_to_unlock"] = seconds,
            ["tokens_to_unlock"] = 90,
            ["usable"] = true,
            ["unlocked"] = place == 0,
            ["slot_gradient"] = new JArray("#6E4C98", "#2C1D4A"),
            ["loot_box"] = new JObject
            {
                ["id"] = 100 + place,
                ["name"] = "collectables.box." + box,
                ["asset_name"] = box,
                ["applies_on"] = "loot_box",
                ["rarity"] = "epic",
                ["avatar"] = SamplePictures.Address($"Skeletons/Pack/{box}-front"),
                ["loot_box_details"] = new JObject
                {
                    ["min_silver_tokens"] = 10,
                    ["max_silver_tokens"] = 30,
                    ["content"] = new JObject { ["will_include"] = Cards("common", "uncommon"), ["might_include"] = Cards("rare") },
                },
            },
        };

    static JObject Cards(params string[] kinds) =>
        new(
            kinds.Select(kind => new JProperty(
                kind,
                new JObject
                {
                    ["min"] = "1",
                    ["max"] = "3",
                    ["icon"] = SamplePictures.Address("Collectables/back-" + kind),
                }
            ))
        );

    static void ServeCards(params (string Type, string Rarity, string Value)[] kinds)
    {
        SamplePictures.Serve();
        CollectableItemsConsts known = new()
        {
            collectables =
            [
                .. kinds.Select(
                    (kind, i) =>
                        new Collectable
                        {
                            id = i + 1,
                            avatar = SamplePictures.Address("Collectables/back-" + kind.Rarity),
                            rarity = kind.Rarity,
                            collectable_details = new()
                            {
                                type = kind.Type,
                                rarity = kind.Rarity,
                                value = kind.Value,
                            },
                        }
                ),
            ],
        };
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateConsts(new() { app_consts = new() { collectable_items_consts = known } })
        );
    }

    static void ShowLot()
    {
        ServeCards(("old_card", "rare", ""), ("old_card", "epic", ""));
        var lot = Resources.Load<Template>("Collectables/LotPanel")!.Create(Scenes.Find("LightBoxCanvas")!);
        lot.Get<LotPanelView>()!
            .RenderFullDetails(
                new()
                {
                    id = 12,
                    ends_at = Time.UtcNow.AddHours(5),
                    highest_bid = 1250,
                    my_bid = 1250,
                    user = new() { id = 7, login = "Samar" },
                    items = [new() { id = 1 }, new() { id = 2 }],
                }
            );
    }

    static void OpenBox()
    {
        SamplePictures.Serve();
        foreach (var (rarity, i) in rarities.Select((rarity, i) => (rarity, i)))
            StorageHelper.UpdateCachedItemValue(
                new Item
                {
                    id = 10 + i,
                    applies_on = "collectable",
                    rarity = rarity,
                    avatar = SamplePictures.Address("Collectables/guide-glad"),
                    data = new()
                    {
                        trans = new() { ar = "فانوس", en = "Lantern" },
                    },
                },
                "{}",
                useIdAsKey: true
            );
        CollectablesPopupsHelper.ShowLootBoxPopup(
            new() { loot_box = new() { asset_name = "bazaar" } },
            new QuorzelBundle { silver_tokens = 40, items = [.. rarities.Select((_, i) => new ItemInfo { id = 10 + i })] },
            null,
            "loot_box"
        );
    }
}
