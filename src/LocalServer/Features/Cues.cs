using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Tables.Pool;

[assembly: Feature<Cues>]

namespace Quorzel.LocalServer.Features;

/// <summary>Players buy cues, and have them repaired once they are worn.</summary>
sealed class Cues : Feature
{
    public override IEnumerable<CatalogueItem> Items => PoolCue.All.Select(static cue => cue.Item);

    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["default_pool_cue"] = PoolCue.Default.Item.Reference(),
            ["pool_game_store"] = true,
            ["pool_game_store_cues_tab"] = true,
            ["pool_cue_rarity_enabled"] = true,
            ["enable_pool_cues_category_store"] = true,
        };

    public override void AddRequests(RouteTable requests) => requests.Add("POST", "items/repair_item", Repair);

    /// <summary>What was bought or repaired during a game can be used at once.</summary>
    public override void PlayerChanged(Account player, bool isSeen)
    {
        if (State.Tables.Of(player) is { Module: "Pool" } table)
            table.Refresh();
    }

    ApiAnswer Repair(ApiRequest request)
    {
        var player = request.Player!;
        if (
            State.Belongings.Of(player).FirstOrDefault(owned => owned.Id == (long?)request.Body["user_item_id"]) is not { } owned
            || PoolCue.All.FirstOrDefault(cue => cue.Id == owned.ItemId) is not { Shots: > 0 } cue
        )
            return Refuse(request, "لا يمكن إصلاح هذا.", "This can't be repaired.");
        if (owned.UsesLeft == cue.Shots)
            return Refuse(request, "هذه العصا كالجديدة.", "It is as good as new.");
        if (!State.Belongings.Take(player, new() { Tokens = cue.RepairCost }, "repair"))
            return TooDear(request);
        Change(player, () => owned.UsesLeft = cue.Shots);
        return ApiAnswer.Ok(new JObject { ["user_item"] = owned.Describe(cue.Item, player.Id, State.Time.GetUtcNow()) });
    }
}
