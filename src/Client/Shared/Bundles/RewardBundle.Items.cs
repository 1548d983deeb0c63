namespace Quorzel.Models;

/// <summary>The items of the catalogue that a bundle names. Those that cannot be had are left out.</summary>
public partial class RewardBundle
{
    public void GetItems(Action<List<Item>>? callback)
    {
        if (callback != null)
            ItemsHelpers.GetItems(mini_items, callback);
    }

    /// <summary>Each item with its line. An item named twice has two lines, in their order.</summary>
    public void GetItemsWithDetails(Action<List<(Item Item, ItemDetails? Details)>> callback) =>
        GetItems(items =>
        {
            var lines = (items_details ?? []).ToList();
            callback(
                items.ConvertAll(item =>
                {
                    var line = lines.Find(line => line.id == item.id);
                    // The last one stands for all others.
                    if (lines.Count(other => other.id == item.id) > 1)
                        lines.Remove(line!);
                    return (item, line);
                })
            );
        });
}
