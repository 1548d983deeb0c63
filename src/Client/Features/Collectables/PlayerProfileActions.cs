using Newtonsoft.Json.Linq;
using Quorzel.Collectables;
using Quorzel.Models;

namespace Quorzel;

public static partial class PlayerProfileActions
{
    /// <param name="userId">-1 for whom the filters mean.</param>
    /// <param name="collectablesCount">The most that come; -1 leaves it to the server.</param>
    /// <param name="onComplete">Gets none after a failure, of which the player is told.</param>
    /// <param name="filters">A query, with its "?".</param>
    public static void LoadProfileCollectables(
        long userId,
        int collectablesCount,
        Action<ItemCollection[]?, Pagination?> onComplete,
        string filters,
        string pageToken
    )
    {
        var data = new JObject();
        if (userId != -1)
            data["filters[user_id]"] = userId;
        if (collectablesCount != -1)
            data["page_size"] = collectablesCount;
        if (pageToken != "")
            data["page_token"] = pageToken;
        QuorzelAPI.Ask(
            "get",
            "item_collections" + filters,
            data,
            answer => onComplete(Json.Read<ItemCollection[]>(answer["item_collections"]), Json.Read<Pagination>(answer["pagination"])),
            () => onComplete(null, null)
        );
    }

    /// <summary>The first page of what a player has collected.</summary>
    internal static void LoadCollectablesOf(long userId, int most, Action<ItemCollection[]?> onComplete) =>
        LoadProfileCollectables(
            userId,
            most,
            (found, _) => onComplete(found),
            FormattableString.Invariant($"?filters%5Buser_id%5D={userId}"),
            ""
        );
}
