using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Features;

// The first visit is played with a box that is free, and with levels that nobody pays for.
sealed partial class Collectables
{
    const int LevelsOfVisit = 2;

    static readonly LootBox freeBox = LootBox.All[0];

    static readonly Bundle freeContent = new() { SilverTokens = 60, Items = [new(3001), new(3002), new(3005), new(3008)] };

    /// <summary>Enough to try everything.</summary>
    static readonly Bundle equipment = new()
    {
        SilverTokens = 600,
        Items =
        [
            new(3001, MostOfCard),
            new(3002, 4),
            new(3003, 2),
            new(3004, 5),
            new(3005, 4),
            new(3006),
            new(3007, 3),
            new(3008, 3),
            new(3009, 2),
            new(3010),
            new(3022, 5),
            new(3025, 3),
            new(3027, 6),
            new(3028, 4),
            new(3042, 4),
            new(3043),
        ],
    };

    void AddFirstVisit(RouteTable requests)
    {
        requests.Add("GET", "special_items_store/onboarding_data", request =>
            ApiAnswer.Ok(RecordOf<Progress>(request.Player!).HasVisited ? new JObject() : DescribeVisit(request))
        );
        requests.Add("POST", "special_items_store/onboarding_finished", request =>
        {
            if (RecordOf<Progress>(request.Player!) is not { HasVisited: false } progress)
                return ApiAnswer.Ok(new JObject());
            progress.HasVisited = true;
            var unlocked = ItemCollection.All[0];
            var claimed = ClaimedOf(unlocked, request.Player!);
            progress.Levels[unlocked.Id] = Math.Max(claimed, LevelsOfVisit);
            State.Belongings.Give(
                request.Player!,
                freeContent with
                {
                    Items =
                    [
                        .. freeContent.Items,
                        .. unlocked.Levels.Take(LevelsOfVisit).Skip(claimed).Select(level => new BundledItem(level.Item.Id)),
                    ],
                },
                "collectables"
            );
            Equip(request.Player!);
            return ApiAnswer.Ok(new JObject()) with { ComesAfterPushes = true };
        });
    }

    JObject DescribeVisit(ApiRequest request) =>
        new()
        {
            ["loot_box_user_item_id"] = 0,
            ["loot_box_slots"] = new JArray(
                Enumerable
                    .Range(0, SlotsOfAll)
                    .Select(index =>
                        index > 0
                            ? new JObject { ["slot_index"] = index }
                            : new JObject
                            {
                                ["id"] = 1,
                                ["slot_index"] = 0,
                                ["usable"] = true,
                                ["unlocked"] = true,
                                ["loot_box"] = freeBox.Describe(request.Server, TimeSpan.Zero),
                                ["slot_gradient"] = freeBox.Gradient.ToJson(),
                            }
                    )
            ),
            ["loot_box_contents"] = new JObject { [$"{freeBox.Id}"] = freeContent.DescribeNewer(State.Catalogue) },
            ["item_collection"] = ItemCollection.All[0].Describe(claimed: 0, _ => null),
            ["onboarding_image"] = CollectableCard.PictureOf(request.Server, freeBox.Id).AbsoluteUri,
        };

    /// <summary>Once, after the first visit: cards, a collection that is complete, a box that can be opened and one that is locked.</summary>
    void Equip(Account player)
    {
        var progress = RecordOf<Progress>(player);
        if (progress.IsEquipped || !progress.HasVisited && (bool?)State.Options.Settings["user_got_collections_onboarding"] != true)
            return;
        progress.IsEquipped = true;
        var complete = ItemCollection.All.First(collection => collection.Name == "back_copper");
        progress.Levels[complete.Id] = complete.Levels.Count;
        State.Belongings.Give(
            player,
            equipment with
            {
                Items = [.. equipment.Items, .. complete.Levels.Select(level => new BundledItem(level.Item.Id))],
            },
            "collectables"
        );
        if (Put(player, LootBox.All[2]) is >= 0 and var ready)
            Change(player, () => progress.Slots[ready].StartedAt = DateTimeOffset.UnixEpoch);
        Put(player, LootBox.All[0]);
        Save();
    }
}
