using Quorzel.Models;

namespace Quorzel;

/// <summary>What players wear, and the tickets they hold.</summary>
public static partial class ItemsHelpers
{
    /// <summary>The first item of a kind that the player wears, or none.</summary>
    /// <param name="appliesOn">The kind, such as "seat_color".</param>
    public static void GetActiveItem(string appliesOn, Action<Item?> action) =>
        GetActiveItem(SignedIn.User?.active_custom_items, appliesOn, action);

    /// <param name="activeItems">Anybody's <c>active_custom_items</c>.</param>
    public static void GetActiveItem(string? activeItems, string appliesOn, Action<Item?> action) =>
        GetItem(Worn(activeItems, appliesOn).FirstOrDefault(), action);

    /// <summary>All items of a kind that a player wears.</summary>
    public static Task<List<Item>> GetActiveItems(string? activeItems, string appliesOn)
    {
        var found = new TaskCompletionSource<List<Item>>();
        GetItems(Worn(activeItems, appliesOn), found.SetResult);
        return found.Task;
    }

    /// <summary>The tickets for competitions. The list fills once they are known.</summary>
    public static List<Item> GetCompetitionTickets(IReadOnlyList<CompetitionTicket>? tickets)
    {
        List<Item> found = [];
        GetItems([.. (tickets ?? []).Select(ticket => new MiniItem { id = ticket.id, item_version = ticket.item_version })], items =>
            found.AddRange(items.Where(item => item.applies_on == AppliesOn.Competition))
        );
        return found;
    }

    static List<MiniItem> Worn(string? activeItems, string appliesOn)
    {
        var worn = new ActiveCustomItems(activeItems);
        return worn.GetCustomAppliesOnId(appliesOn).ConvertAll(id => new MiniItem { id = id, item_version = worn[id].version });
    }
}
