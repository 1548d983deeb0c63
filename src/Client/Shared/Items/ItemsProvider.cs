using Quorzel.Models;

namespace Quorzel;

/// <summary>
/// Items of the catalogue, each in the version asked for or a later one. Older servers list common items among the
/// constants, newer ones have every item asked for; whoever asks here need not know.
/// </summary>
public static class ItemsProvider
{
    static readonly PerRun<Dictionary<string, List<MiniItem>>> itemsByType = new(() => []);

    /// <summary>What is known without asking the server, in whatever version.</summary>
    public static Item? Find(MiniItem wanted)
    {
        var isNamed = !string.IsNullOrEmpty(wanted.name);
        Item? kept;
        _ = isNamed ? StorageHelper.TryGetCachedItem(wanted.name!, out kept) : StorageHelper.TryGetCachedItem(wanted.id, out kept);
        var common = ItemsHelpers.AllCommonItems.FirstOrDefault(item => isNamed ? item.name == wanted.name : item.id == wanted.id);
        return common != null && common.item_version >= (kept?.item_version ?? 0) ? common : kept;
    }

    /// <summary>In the version wanted or a later one.</summary>
    public static bool IsKnown(MiniItem wanted) => IsRecent(Find(wanted), wanted);

    /// <summary>Calls back at once when the item is known. An outdated one is better than none.</summary>
    public static void GetItem(MiniItem wanted, Action<Item?> callback)
    {
        var known = Find(wanted);
        if (IsRecent(known, wanted) || !PointsAtItem(wanted))
            callback(known);
        else if (string.IsNullOrEmpty(wanted.name))
            ItemsActions.GetItem(wanted.id, Answer);
        else
            ItemsActions.GetItem(wanted.name, Answer);

        void Answer(Item? item) => callback(item ?? known);
    }

    /// <summary>
    /// Calls back with the items in the order asked for, at once if all are known. Those that cannot be had are left out.
    /// Takes a request for all without a name, and one for all others.
    /// </summary>
    /// <param name="saveItemInBackground">They are only to be known later, so that no failure is told to the player.</param>
    public static void GetItems(IReadOnlyList<MiniItem> miniItems, Action<List<Item>> callback, bool saveItemInBackground = false)
    {
        var missing = miniItems
            .Where(wanted => PointsAtItem(wanted) && !IsKnown(wanted))
            .ToLookup(wanted => string.IsNullOrEmpty(wanted.name));
        ItemsActions.GetItems([.. missing[true].Select(wanted => wanted.id).Distinct()], _ => FetchNames(), saveItemInBackground);

        void FetchNames() =>
            ItemsActions.GetItems([.. missing[false].Select(wanted => wanted.name!).Distinct()], _ => Answer(), saveItemInBackground);

        void Answer() => callback([.. miniItems.Select(Find).OfType<Item>()]);
    }

    /// <param name="type">The server's name for it, such as "Items::PoolCue".</param>
    public static void GetItemsByType(string type, Action<List<Item>> callback)
    {
        if (itemsByType.Value.TryGetValue(type, out var known))
            GetItems(known, callback);
        else
            ItemsActions.FetchItemsByType(type, items =>
            {
                if (items != null)
                    itemsByType.Value[type] = items;
                GetItems(items ?? [], callback);
            });
    }

    static bool PointsAtItem(MiniItem wanted) => wanted.id > 0 || !string.IsNullOrEmpty(wanted.name);

    static bool IsRecent(Item? known, MiniItem wanted) => known != null && known.item_version >= wanted.item_version;
}
