using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Asks the server for items of the catalogue and keeps them in the cache.</summary>
public static class ItemsActions
{
    static readonly PerRun<Dictionary<int, List<Action<Item?>>>> waiting = new(() => []);

    /// <summary>Whoever asks for an item that is on its way waits for the same answer. Calls back with none when there is no such item.</summary>
    public static void GetItem(int id, Action<Item?> action)
    {
        if (waiting.Value.TryGetValue(id, out var others))
        {
            others.Add(action);
            return;
        }
        waiting.Value[id] = [action];
        Fetch("id", new JArray { id }, items => Answer(id, items.FirstOrDefault()));
    }

    /// <summary>Calls back once the items are in the cache under their ids, or cannot be had.</summary>
    public static void GetItems(List<int> ids, Action action, bool isSilent = false) => FetchAny("id", new JArray(ids), action, isSilent);

    /// <summary>Calls back once the items are in the cache under their names, or cannot be had.</summary>
    public static void GetItems(List<string> names, Action action, bool isSilent = false) => FetchAny("name", new JArray(names), action, isSilent);

    /// <summary>A failure is told to the player, and calls nobody back.</summary>
    public static void FetchItemsByType(string type, Action<List<MiniItem>> action) => QuorzelAPI.HTTPRequest(new()
    {
        [QuorzelAPI.URL] = "items/items_by_type",
        [QuorzelAPI.DATA] = new JObject { ["type"] = type },
        [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack((_, text) => action(Json.TryParse(text, out var answer) ? Json.Read<List<MiniItem>>(answer["items"]) ?? [] : [])),
    });

    static void FetchAny(string key, JArray wanted, Action action, bool isSilent)
    {
        if (wanted.Count == 0)
            action();
        else
            Fetch(key, wanted, _ => action(), isSilent);
    }

    /// <param name="key">What the items are asked for by: "id" or "name".</param>
    static void Fetch(string key, JArray wanted, Action<List<Item>> answer, bool isSilent = false) => QuorzelAPI.HTTPRequest(new()
    {
        [QuorzelAPI.URL] = "items/",
        [QuorzelAPI.DATA] = new JObject { [key] = wanted },
        [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack((_, text) => answer(Read(text, key == "id"))),
        [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack(response =>
        {
            answer([]);
            if (!isSilent)
                QuorzelAPI.HandleErrors(response);
        }),
    });

    static void Answer(int id, Item? item)
    {
        if (!waiting.Value.Remove(id, out var actions))
            return;
        foreach (var action in actions)
            Guard.Run(action, item);
    }

    static List<Item> Read(string text, bool useIdAsKey)
    {
        List<Item> items = [];
        if (!Json.TryParse(text, out var answer) || answer is not JObject || answer["items"] is not JArray found)
            return items;
        foreach (var tree in found.OfType<JObject>())
        {
            if (Json.Read<Item>(tree) is not { } item || (!useIdAsKey && item.name is null))
                continue;
            StorageHelper.UpdateCachedItemValue(item, Json.Write(tree), useIdAsKey);
            items.Add(item);
        }
        return items;
    }
}
