using Newtonsoft.Json.Linq;
using Quorzel.Collectables;

namespace Quorzel.Models;

/// <summary>One item of the catalogue: whatever a user can own, win, buy, send or show.</summary>
public partial class Item
{
    static readonly string[] kindsNamedByTerm = ["loot_box"];

    static readonly Dictionary<string, int> rarityRanks = new(StringComparer.OrdinalIgnoreCase)
    {
        ["common"] = 0,
        ["rare"] = 1,
        ["epic"] = 2,
        ["legendary"] = 3,
    };

    public int id;
    public string? name;
    public string? asset_name;
    public int? price;

    /// <summary>The item's kind, such as "emote" or "card_back".</summary>
    public string? applies_on;

    /// <summary>By kind: a ticket's value, a booster's multiplier, a colour.</summary>
    public string? custom_value;
    public string? avatar;
    public string? supplementary_avatar;
    public string? event_image;
    public int? unlocked_at_level;
    public bool? transferable;
    public ItemData? data;
    public List<JToken>? validity_duration;
    public int item_version;
    public bool use_addressable;
    public string? game_module;
    public string? rarity;
    public int? level;
    public bool? purchasable;
    public Cue? pool_cue_details;
    public SpecialMomentDetail? special_moment_item_detail;
    public Level? item_collection_level;
    public LootBoxDetails? loot_box_details;
    public List<PurchasableItemDuration>? purchasable_durations_prices;
    public PartyPaidFeatureDetails? party_paid_feature_details;

    /// <summary>Copies what a list shows of an item; the details of single kinds stay behind.</summary>
    public Item Clone() =>
        new()
        {
            id = id,
            name = name,
            asset_name = asset_name,
            price = price,
            applies_on = applies_on,
            custom_value = custom_value,
            avatar = avatar,
            supplementary_avatar = supplementary_avatar,
            event_image = event_image,
            unlocked_at_level = unlocked_at_level,
            transferable = transferable,
            data = data?.Clone(),
            validity_duration = validity_duration?.ToList(),
            item_version = item_version,
            use_addressable = use_addressable,
            game_module = game_module,
            rarity = rarity,
            level = level,
            item_collection_level = item_collection_level?.Clone(),
            purchasable_durations_prices = purchasable_durations_prices?.ToList(),
        };

    /// <summary>Whether <see cref="name"/> is a translation term for items of that kind.</summary>
    public bool GetNameFromCrowdin(string? appliesOn) => kindsNamedByTerm.Contains(appliesOn);

    public int GetRarityOrder() => rarity == null ? 0 : rarityRanks.GetValueOrDefault(rarity);

    public bool SupplementaryAvatarAvailable() =>
        !string.IsNullOrEmpty(supplementary_avatar) && !supplementary_avatar.Equals("false", StringComparison.OrdinalIgnoreCase);
}
