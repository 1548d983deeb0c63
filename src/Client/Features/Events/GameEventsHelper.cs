using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>What screens ask about the open event, its levels and their prizes. Levels count from 1.</summary>
public static partial class GameEventsHelper
{
    static GameEventState Slice => UniduxWrapper.State.GetState<GameEventState>();

    static GameEvent? Open => Slice.currentEvent;

    public static bool PrizeExists(int level) => BundlesOf(level).Count > 0;

    public static bool CheckIfClaimedAPrize(int level) =>
        Slice.currentUser?.claimed_prizes?.Any(claimed => claimed.ToText() == Key(level)) == true;

    /// <summary>With more than one the player takes one of them.</summary>
    public static int GetRewardBundleCount(int level) => BundlesOf(level).Count;

    public static int GetPrizesCountInBundle(int level, int bundleIndex) => BundlesOf(level)[bundleIndex].CountNumberOfRewardsInBundle();

    public static int GetItemsCount(int level) => BundlesOf(level).Sum(bundle => bundle.mini_items?.Count ?? 0);

    public static int GetRewardBundleID(int level, int bundleIndex) => BundlesOf(level)[bundleIndex].reward_bundle_id;

    /// <summary>With the item's id for items, and -1 for all else.</summary>
    public static List<(PrizesTypes Type, int Item)> GetPrizesListInRewardBundle(int level, int bundleIndex)
    {
        var bundle = BundlesOf(level)[bundleIndex];
        var prizes = new List<(PrizesTypes, int)>();
        if (bundle.ContainsTokens())
            prizes.Add((PrizesTypes.Tokens, -1));
        if (bundle.ContainsZorva())
            prizes.Add((PrizesTypes.Zorva, -1));
        if (bundle.ContainsXPs())
            prizes.Add((PrizesTypes.XP, -1));
        if (bundle.lives_cnt > 0)
            prizes.Add((PrizesTypes.Life, -1));
        prizes.AddRange((bundle.mini_items ?? []).Select(item => (PrizesTypes.Items, item.id)));
        return prizes;
    }

    /// <summary>Adds to the first bundle of a level, in the open event.</summary>
    public static void RaisePrize(int level, RewardBundle more) =>
        UniduxWrapper.Dispatch(GameEventReducer.ActionCreator.UpdatePrize(level, Json.ToTree(new[] { Sum(BundlesOf(level)[0], more) })));

    /// <summary>What a level would give beyond its first bundle, in words.</summary>
    public static string TellRaise(int level, RewardBundle more) =>
        RewardBundleHelper.GetAdditionalRewardBundleText(BundlesOf(level)[0], Sum(BundlesOf(level)[0], more));

    /// <summary>-1 for an item that no level gives.</summary>
    public static int GetItemVersion(int itemId) =>
        (Open?.levels_reward_bundles ?? [])
            .Properties()
            .SelectMany(level => Read(level.Value))
            .SelectMany(bundle => bundle.mini_items ?? [])
            .FirstOrDefault(item => item.id == itemId)
            ?.item_version
        ?? -1;

    public static MiniItem GetMiniItem(int itemId) => new() { id = itemId, item_version = GetItemVersion(itemId) };

    public static bool IsEventStarted() => Open is { } open && Seconds(Time.UtcNow) > Seconds(open.starts_at);

    public static bool IsEventOver() => Open is { } open && Seconds(Time.UtcNow) > Seconds(open.ends_at);

    /// <summary>In minutes; below 0 once it is over.</summary>
    public static double TimeToBeOver() => Open is { } open ? (open.ends_at.ToUniversalTime() - Time.UtcNow).TotalMinutes : 0;

    /// <summary>Before joining the player has to say which game it will be.</summary>
    public static bool ShouldSelectGameModule() => Open is { game_modules.Count: > 1 } && Slice.currentUser is null;

    static double Seconds(DateTime date) => TimeAgo.ConvertToUnixTimestamp(date);

    static List<GameEventsRewardBundle> BundlesOf(int level) => Read(Open?.levels_reward_bundles?[Key(level)]);

    static List<GameEventsRewardBundle> Read(JToken? bundles) => bundles is JArray ? Json.Read<List<GameEventsRewardBundle>>(bundles)! : [];

    static GameEventsRewardBundle Sum(GameEventsRewardBundle level, RewardBundle more)
    {
        // On its left side the level's own bundle would only add up hearts.
        var sum = new RewardBundle() + level + more;
        return new()
        {
            reward_bundle_id = level.reward_bundle_id,
            lives_cnt = level.lives_cnt,
            tokens = sum.tokens,
            zorva_days = sum.zorva_days,
            xps = sum.xps,
            items_details = sum.items_details,
            mini_items = [.. (level.mini_items ?? []).UnionBy(more.mini_items ?? [], static item => item.id)],
        };
    }

    static string Key(int level) => level.ToString(CultureInfo.InvariantCulture);

    /// <summary>Icons are named after them.</summary>
    public enum PrizesTypes
    {
        Tokens,
        Zorva,
        XP,
        Chest,
        Life,
        Items,
        Bundles,
    }
}
