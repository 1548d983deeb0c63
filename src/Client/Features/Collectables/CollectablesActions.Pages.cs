/*
 * Fetches collections page by page, both those in progress and those of the permanent store. The
 * public methods build the query and leave the rest to GetPage, which asks the server, dispatches
 * the list with the action creator it was given, and then calls one of the two callbacks. The
 * caller drives the paging by handing back a page token.
 */
using System.Text;
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Collectables;

public static partial class CollectablesActions
{
    /// <summary>
    /// Already percent-encoded: %5B and %5D are square brackets, so the first filter reads
    /// filters[state]=in_progress.
    /// </summary>
    const string InProgress = "item_collections?filters%5Bstate%5D=in_progress&filters%5Bseason_state%5D=inactive";

    /// <summary>A page of the collections that the player has begun.</summary>
    /// <param name="onFail">Also when there are none.</param>
    public static void GetUpgradableItemCollectionsFullList(
        Action<List<ItemCollection>, Pagination?>? onSuccess,
        Action? onFail,
        string? pageToken,
        int pageSize
    )
    {
        var page = new JObject { ["page_size"] = pageSize };
        if (!string.IsNullOrEmpty(pageToken))
            page["page_token"] = pageToken;
        GetPage(InProgress, page, CollectablesReducer.ActionCreator.UpdateUpgradableItemCollectionsFullList, onSuccess, onFail);
    }

    /// <summary>A page of the collections that are there for ever.</summary>
    /// <param name="onFail">Also when there are none.</param>
    /// <param name="nextPageToken">Of the page before; the first page takes the filters instead.</param>
    /// <param name="rarity">None for all, like the kind of item.</param>
    public static void GetPermanentCollectables(
        Action<List<ItemCollection>, Pagination?>? onComplete,
        Action? onFail,
        int pageSize,
        string? nextPageToken,
        string? rarity,
        string? appliesOn
    )
    {
        var page = new JObject { ["page_size"] = pageSize };
        // The token made for a first page goes into the path alone, while one from the caller goes
        // into the path and the parameters.
        if (string.IsNullOrEmpty(nextPageToken))
            nextPageToken = FirstPage(rarity, appliesOn);
        else
            page["page_token"] = nextPageToken;
        GetPage(
            $"special_items_store/permanent_store_collections?page_size={pageSize}&page_token={Uri.EscapeDataString(nextPageToken)}",
            page,
            CollectablesReducer.ActionCreator.UpdatePermanentStoreCollections,
            onComplete,
            onFail
        );
    }

    /// <summary>
    /// Rarity "rare" without a kind gives an object whose filters hold just that rarity, as Base64
    /// of its UTF-8 JSON. Base64 may contain +, / and =, hence the escaping where the path is
    /// built.
    /// </summary>
    static string FirstPage(string? rarity, string? appliesOn)
    {
        var filters = new JObject();
        if (!string.IsNullOrEmpty(rarity))
            filters["rarity"] = rarity;
        if (!string.IsNullOrEmpty(appliesOn))
            filters["applies_on"] = appliesOn;
        return Convert.ToBase64String(Encoding.UTF8.GetBytes(Json.Write(new JObject { ["filters"] = filters })));
    }

    static void GetPage(
        string path,
        JObject page,
        Func<List<ItemCollection>, CollectablesReducer.Action> tell,
        Action<List<ItemCollection>, Pagination?>? onSuccess,
        Action? onFail
    ) =>
        QuorzelAPI.Ask(
            "get",
            path,
            page,
            answer =>
            {
                var found = Json.Read<List<ItemCollection>>(answer["item_collections"]) ?? [];
                // Dispatched before the count is checked, so an empty page reaches the store too
                // and replaces nothing silently: onFail follows it.
                UniduxWrapper.Dispatch(tell(found));
                if (found.Count == 0)
                    onFail?.Invoke();
                else
                    onSuccess?.Invoke(found, Json.Read<Pagination>(answer["pagination"]));
            },
            onFail
        );
}
