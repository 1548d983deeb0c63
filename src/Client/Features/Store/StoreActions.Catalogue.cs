using Quorzel.Models;

namespace Quorzel;

public static partial class StoreActions
{
    public static void GetStoreItems() => QuorzelAPI.Ask("get", "items/store_items.json", [], answer =>
    {
        if (Json.Read<StoreItems>(answer["store_items"]) is { } catalogue)
            OnStoreItemsDeserialized(catalogue);
    });

    /// <param name="onComplete">Told whether it worked; then the player is told, too.</param>
    public static void GetStoreCategories(Action<bool, StoreModels.StoreCategories?> onComplete) => QuorzelAPI.Ask("get", "item_categories",
        onSuccess: answer => onComplete(true, Json.Read<StoreModels.StoreCategories>(answer)), onFailure: () => onComplete(false, null));

    /// <summary>What helps out a player who lacks tokens.</summary>
    /// <param name="source">The place that wanted to spend them.</param>
    public static void LoadInstantItems(int requireTokens, string source, Action<StoreInstantItems>? items) =>
        QuorzelAPI.Ask("get", "instant_purchases", new() { ["required_tokens"] = requireTokens, ["source"] = source }, answer => items?.Invoke(Json.Read<StoreInstantItems>(answer)!));

    /// <summary>Whether the tokens safe may be bought out now.</summary>
    public static void CheckTokensSafe(int safeID, Action onSuccess, Action? onFailure = null) =>
        QuorzelAPI.Ask("get", $"in_app_purchases/check_piggy_bank?piggy_bank_id={safeID}", onSuccess: _ => onSuccess(), onFailure: onFailure);

    /// <summary>Takes the prices that the platform's store asks.</summary>
    public static void UpdateProductsPrice(JProduct[] products) => UniduxWrapper.Dispatch(StoreReducer.ActionCreator.UpdateProductsPrice(products));

    static void OnStoreItemsDeserialized(StoreItems items) => UniduxWrapper.Dispatch(StoreReducer.ActionCreator.SetStoreItems(items));
}
