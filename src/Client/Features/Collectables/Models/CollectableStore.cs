/*
 * Holds the data of the collectables' screen, with its seasonal part, and copies it in depth.
 * Clone first takes a shallow copy of the store and then replaces nested objects and lists with
 * clones, passing lists of collections through Copy.
 */
using Newtonsoft.Json;
using Quorzel.Models;

namespace Quorzel.Collectables;

/// <summary>All that the collectables' screen shows.</summary>
public class CollectableStore
{
    public SeasonalItemCollections? seasonal_item_collections;

    /// <summary>The first page.</summary>
    public List<ItemCollection>? upgradable_item_collections;
    public bool upgradable_item_collections_view_more;
    public List<CollectableSuperOffer>? super_offers;
    public List<LootBoxInfo>? unopened_loot_boxes;

    /// <summary>
    /// The JSON name differs from the field's, so the attribute is what ties them together.
    /// </summary>
    [JsonProperty("user_item_exchange")]
    public UserItemExchange? ExchangeBanner;
    public List<ItemCollection>? pool_cues_item_collections;
    public List<SuperOfferBanner>? banners;

    /// <summary>Set by the client, from pages of their own.</summary>
    public List<ItemCollection>? upgradable_item_collections_full_list;

    /// <summary>The first page.</summary>
    public List<ItemCollection>? permanent_store_collections;
    public bool permanent_store_collections_view_more;

    public CollectableStore Clone()
    {
        // At this point both stores share their lists. A new field of a reference type stays
        // shared unless a line below replaces it.
        var copy = (CollectableStore)MemberwiseClone();
        copy.seasonal_item_collections = seasonal_item_collections?.Clone();
        copy.ExchangeBanner = ExchangeBanner?.Clone();
        copy.upgradable_item_collections = Copy(upgradable_item_collections);
        copy.upgradable_item_collections_full_list = Copy(upgradable_item_collections_full_list);
        copy.permanent_store_collections = Copy(permanent_store_collections);
        copy.pool_cues_item_collections = Copy(pool_cues_item_collections);
        copy.super_offers = super_offers?.ConvertAll(offer => offer.Clone());
        copy.banners = banners?.ConvertAll(banner => banner.Clone());
        return copy;
    }

    /// <summary>
    /// A null list stays null, so "not given" is still distinct from "empty" in the copy. Otherwise
    /// both the list and each collection in it are new.
    /// </summary>
    internal static List<ItemCollection>? Copy(List<ItemCollection>? collections) =>
        collections?.ConvertAll(collection => collection.Clone());
}

public class SeasonalItemCollections
{
    public ItemCollectionSeason? item_collection_season;
    public List<ItemCollection>? featured_item_collections;
    public List<ItemCollection>? normal_item_collections;

    /// <summary>
    /// Built field by field, so a field added to this class is lost in copies until it is added
    /// here too.
    /// </summary>
    public SeasonalItemCollections Clone() =>
        new()
        {
            item_collection_season = item_collection_season?.Clone(),
            featured_item_collections = CollectableStore.Copy(featured_item_collections),
            normal_item_collections = CollectableStore.Copy(normal_item_collections),
        };
}

public class ItemCollectionSeason
{
    public int id;
    public string? name;
    public long? remaining_time_in_seconds;
    public bool running;

    /// <summary>
    /// A shallow copy is enough, since the fields are plain values and an immutable string.
    /// </summary>
    public ItemCollectionSeason Clone() => (ItemCollectionSeason)MemberwiseClone();
}
