namespace Quorzel.Models;

/// <summary>The items of the catalogue that a bundle names. Those that cannot be had are left out.</summary>
public partial class QuorzelBundle
{
    public void GetItems(Action<List<Item>>? callback) =>
        ItemsHelpers.Resolve(items, Shown, found => callback?.Invoke(found.ConvertAll(line => line.Item)));

    /// <summary>Those of one kind.</summary>
    public void GetItems(string appliedOn, Action<List<Item>>? callback) =>
        GetItems(found => callback?.Invoke(found.FindAll(item => item.applies_on == appliedOn)));

    /// <summary>Each item with the one that was turned into it, if there was one.</summary>
    public void GetItemsWithReplacement(Action<List<(Item Shown, Item? Replaced)>>? callback) =>
        ItemsHelpers.Resolve(items, Shown, shown =>
            ItemsHelpers.Resolve(
                items,
                line => line.replacement_of,
                replaced =>
                    callback?.Invoke(shown.ConvertAll(line => (line.Item, (Item?)replaced.Find(other => other.Entry == line.Entry).Item)))
            )
        );

    /// <summary>What was turned into something else, by the id of what it has become.</summary>
    public void GetReplacedItems(Action<Dictionary<int, Item>>? callback) =>
        ItemsHelpers.Resolve(
            items,
            line => line.replacement_of,
            replaced =>
            {
                Dictionary<int, Item> found = [];
                foreach (var (line, item) in replaced)
                    found[Shown(line).id] = item;
                callback?.Invoke(found);
            }
        );

    internal static MiniItem Shown(ItemInfo line) => line.mini_item ?? new() { id = line.id };
}
