namespace Quorzel.Collectables.Helpers;

/// <summary>What all who show collections, cards and wild cards ask about them.</summary>
public static partial class CollectablesHelper
{
    static CollectableItemsConsts? Consts => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.collectable_items_consts;

    public static List<Collectable> GetAllCollectables() => Consts?.collectables ?? [];

    /// <summary>In the order in which they are offered.</summary>
    public static List<string> GetAllRarities() => Consts?.rarities ?? [];

    /// <summary>The highest first.</summary>
    public static Collectable[] SortCollectablesBySortIndex(IEnumerable<Collectable> collectables) =>
        [.. collectables.OrderByDescending(collectable => collectable.collectable_details?.sort_index ?? 0)];

    /// <param name="id">Of its details, not of the item.</param>
    public static Collectable? GetUserCollectable(int id) =>
        GetAllCollectables().Find(collectable => collectable.collectable_details?.id == id);

    /// <summary>-1 when the player has never had one.</summary>
    public static int GetUserCollectableCount(Collectable? collectable) =>
        collectable is not null && SignedIn.User?.collectables?.TryGetValue(collectable.id, out var count) == true ? count : -1;

    /// <param name="id">Of its details, not of the item.</param>
    public static int GetUserCollectableCount(int id) => GetUserCollectableCount(GetUserCollectable(id));

    /// <summary>How many of the required ones are there. Both go by the items' ids.</summary>
    public static int GetNumberOfOwnedCollectablesFromRequired(
        Dictionary<int, int>? userCollectables,
        Dictionary<int, int>? requiredCollectables
    ) =>
        (requiredCollectables ?? []).Sum(required =>
            Math.Clamp(userCollectables?.GetValueOrDefault(required.Key) ?? 0, 0, Math.Max(0, required.Value))
        );

    public static bool HasUserCollectedAllRequiredItems(
        Dictionary<int, int>? userCollectables,
        Dictionary<int, int>? requiredCollectables
    ) =>
        (requiredCollectables ?? []).All(required =>
            userCollectables?.TryGetValue(required.Key, out var count) == true && count >= required.Value
        );

    public static bool UserHasPoolShards() =>
        GetAllCollectables()
            .Exists(collectable =>
                collectable.collectable_details is { IsCueShard: true } && SignedIn.User?.collectables?.ContainsKey(collectable.id) == true
            );

    public static Collectable? GetWildCard(string? rarity) =>
        GetAllCollectables().Find(collectable => collectable.collectable_details is { IsWildCard: true } card && card.rarity == rarity);

    /// <summary>The most of them that a player can hold.</summary>
    public static int GetWildCardCap(Collectable wildCard) =>
        wildCard.rarity is { } rarity ? Consts?.wild_caps?.GetValueOrDefault(rarity) ?? 0 : 0;

    public static bool UserHasWildCard(Collectable? wildCard) => GetUserCollectableCount(wildCard) > 0;

    /// <param name="type">Of a shard that is missing.</param>
    public static bool IsWildCardAllowed(string? type) =>
        type is not null && Consts?.types_allowed_for_wild_conversion?.Contains(type) == true;

    public static bool IsPermanentStoreEnabled() => SignedIn.Settings is { enable_permanent_store_collections: true };

    public static bool IsAuctionEnabled() => SignedIn.Settings is { enable_auction_house: true };

    /// <summary>The place of the player's level among those of a collection. After the last one it stays there.</summary>
    public static int GetCurrentLevelIndex(int currentLevelNumber, int numberOfLevels) =>
        currentLevelNumber == numberOfLevels ? numberOfLevels - 1 : currentLevelNumber;

    /// <summary>"locked", "unlocked" or "upgradable".</summary>
    public static string GetCurrentCollectionState(ItemCollection collection, int customLevel)
    {
        if (collection.levels is not [{ claimed: true }, ..])
            return "locked";
        var level = GetCurrentLevelIndex(customLevel, collection.number_of_levels);
        return level < 1 || collection.levels.ElementAtOrDefault(level) is null or { claimed: true } ? "unlocked" : "upgradable";
    }

    /// <summary>Whole seconds that are left now.</summary>
    /// <param name="timeResponseReceived">When there were <paramref name="timeLeftInSeconds"/> left, in seconds since the start.</param>
    public static int CalculateTimeLeftInSeconds(float timeLeftInSeconds, float timeResponseReceived) =>
        (int)Math.Floor(Math.Max(0, timeLeftInSeconds - (Time.SinceStart - timeResponseReceived)));
}
