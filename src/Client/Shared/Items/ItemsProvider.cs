using Quorzel.Models;

namespace Quorzel;

/// <summary>Items of the catalogue, by id or by name, each in the version asked for or a later one.</summary>
public static class ItemsProvider
{
    static readonly PerRun<Dictionary<string, List<MiniItem>>> itemsByType = new(() => []);

    /// <summary>Calls back with the items in the order asked for, at once if all are known. Those that cannot be had are left out.</summary>
    /// <param name="saveItemInBackground">They are only to be known later, so that no failure is told to the player.</param>
    public static void GetItems(IReadOnlyList<MiniItem> miniItems, Action<List<Item>> callback, bool saveItemInBackground = false)
    {
        var missing = miniItems.Where(wanted => Find(wanted) is not { } item || item.item_version < wanted.item_version).ToList();
        var ids = missing.Where(wanted => string.IsNullOrEmpty(wanted.name) && wanted.id > 0).Select(wanted => wanted.id);
        var names = missing.Select(wanted => wanted.name).OfType<string>().Where(name => name != "");
        ItemsActions.GetItems([.. ids], FetchNames, saveItemInBackground);

        void FetchNames() => ItemsActions.GetItems([.. names], Answer, saveItemInBackground);

        void Answer() => callback([.. miniItems.Select(Find).OfType<Item>()]);
    }

    /// <param name="type">The server's name for it, such as "Items::PoolCue".</param>
    public static void GetItemsByType(string type, Action<List<Item>> callback)
    {
        if (itemsByType.Value.TryGetValue(type, out var known))
            GetItems(known, callback);
        else
            ItemsActions.FetchItemsByType(type, items => GetItems(itemsByType.Value[type] = items, callback));
    }

    static Item? Find(MiniItem wanted)
    {
        Item? item;
        _ = string.IsNullOrEmpty(wanted.name) ? StorageHelper.TryGetCachedItem(wanted.id, out item) : StorageHelper.TryGetCachedItem(wanted.name, out item);
        return item;
    }
}
