using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>Items of the catalogue, and what players wear of them.</summary>
public static partial class ItemsHelpers
{
    /// <summary>What a name is written on, which decides its colour.</summary>
    public const int DARK_BACKGROUND = 0, LIGHT_BACKGROUND = 1, TIMEOUT_BACKGROUND = 2, WHITE_BACKGROUND = 3;

    /// <summary>Calls back at once when the item is known in that version or a later one.</summary>
    public static void GetItem(MiniItem miniItem, Action<Item?> callback)
    {
        if (StorageHelper.TryGetCachedItem(miniItem.id, out var known) && known.item_version >= miniItem.item_version)
            callback(known);
        else if (SignedIn.Settings is { remove_items_from_app_consts: false } && FindCommon(miniItem.id) is { } common)
            callback(common);
        else
            ItemsActions.GetItem(miniItem.id, callback);
    }

    /// <summary>Calls back once all answers are in, with the items in the order asked for. Those that do not exist are left out.</summary>
    public static void GetItems(IReadOnlyList<MiniItem>? miniItems, Action<List<Item>> action)
    {
        if (miniItems != null && SignedIn.Settings is { remove_items_from_app_consts: true })
        {
            ItemsProvider.GetItems(miniItems, action);
            return;
        }
        var found = new Item?[miniItems?.Count ?? 0];
        var left = found.Length;
        if (left == 0)
            action([]);
        for (var i = 0; i < found.Length; i++)
        {
            var place = i;
            GetItem(miniItems![i], item =>
            {
                found[place] = item;
                if (--left == 0)
                    action([.. found.OfType<Item>()]);
            });
        }
    }

    /// <summary>The first item of a kind that a player wears, or none.</summary>
    /// <param name="activeItems">The player's <c>active_custom_items</c>.</param>
    /// <param name="appliesOn">The kind, such as "seat_color".</param>
    public static void GetActiveItem(string? activeItems, string appliesOn, Action<Item?> action)
    {
        var worn = new ActiveCustomItems(activeItems);
        if (worn.GetCustomAppliesOnId(appliesOn) is [var id, ..])
            GetItem(new() { id = id, item_version = worn[id].version }, action);
        else
            action(null);
    }

    /// <summary>Transparent black for an item without a colour.</summary>
    public static SKColor GetSeatColor(Item? item) => Colors.Parse(item?.custom_value);

    /// <summary>Of a player's messages, given the "font_color" item worn.</summary>
    public static SKColor GetChatColor(Item? item) => item is null ? DesignConsts.GRAY : Colors.Parse(item.custom_value);

    public static string? GetAssetName(Item item) => item.asset_name;

    static Item? FindCommon(int id) =>
        UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.items?.FirstOrDefault(item => item.id == id);
}
