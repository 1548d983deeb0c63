using Quorzel.Models;

namespace Quorzel;

/// <summary>Items of the catalogue, and the rules that all who show them share.</summary>
public static partial class ItemsHelpers
{
    /// <summary>The items that the server lists among its constants.</summary>
    public static IReadOnlyList<Item> AllCommonItems => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.items ?? [];

    /// <summary>Always calls back: at once when the item is known in that version or a later one, with none when there is no such item.</summary>
    public static void GetItem(MiniItem? miniItem, Action<Item?> callback)
    {
        if (miniItem is null)
            callback(null);
        else
            ItemsProvider.GetItem(miniItem, callback);
    }

    public static void GetItem(int id, Action<Item?> callback) => GetItem(new MiniItem { id = id }, callback);

    public static void GetItem(string name, Action<Item?> callback) => GetItem(new MiniItem { name = name }, callback);

    public static Task<Item?> GetItemAsync(MiniItem? miniItem)
    {
        var found = new TaskCompletionSource<Item?>();
        GetItem(miniItem, found.SetResult);
        return found.Task;
    }

    /// <summary>What is known of it now. For rules that must answer at once.</summary>
    public static Item? GetItem(int id) => ItemsProvider.Find(new() { id = id });

    /// <summary>What is known of it now, or an item without id and name.</summary>
    public static Item GetItem(string name) => ItemsProvider.Find(new() { name = name }) ?? new();

    /// <summary>Always calls back, with the items in the order asked for. Those that do not exist are left out.</summary>
    public static void GetItems(IReadOnlyList<MiniItem>? miniItems, Action<List<Item>> action) =>
        ItemsProvider.GetItems(miniItems ?? [], action);

    /// <summary>Always calls back, with each entry and the item that it refers to. Entries without an item are left out.</summary>
    public static void Resolve<TEntry>(
        IReadOnlyList<TEntry>? entries,
        Func<TEntry, MiniItem?> reference,
        Action<List<(TEntry Entry, Item Item)>> action
    )
    {
        var referring = (entries ?? [])
            .Select(entry => (Entry: entry, Wanted: reference(entry)!))
            .Where(pair => pair.Wanted != null)
            .ToList();
        GetItems(referring.ConvertAll(pair => pair.Wanted), _ =>
            action([.. referring.Select(pair => (pair.Entry, Item: ItemsProvider.Find(pair.Wanted)!)).Where(pair => pair.Item != null)])
        );
    }

    /// <summary>Calls back once these items are known in these versions, as far as they can be had.</summary>
    /// <param name="versions">By item id.</param>
    public static void CheckItems(IReadOnlyDictionary<int, int> versions, Action action) =>
        GetItems([.. versions.Select(entry => new MiniItem { id = entry.Key, item_version = entry.Value })], _ => action());

    /// <summary>The common items of a kind.</summary>
    public static List<Item> GetItemsWhichAppliesOn(string kind) => [.. AllCommonItems.Where(item => item.applies_on == kind)];
}
