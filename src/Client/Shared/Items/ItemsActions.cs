using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Asks the server for items of the catalogue and keeps them in the cache.</summary>
public static class ItemsActions
{
    static readonly PerRun<Dictionary<JToken, List<Action<Item?>>>> waiting = new(() => new(JToken.EqualityComparer));

    /// <summary>Whoever asks for an item that is on its way waits for the same answer. Calls back with none when it cannot be had.</summary>
    public static void GetItem(int id, Action<Item?> action) => GetOne("id", id, item => item.id == id, action);

    public static void GetItem(string name, Action<Item?> action) => GetOne("name", name, item => item.name == name, action);

    /// <summary>Calls back with those that there are, once they are in the cache under their ids.</summary>
    /// <param name="isSilent">No failure is told to the player.</param>
    public static void GetItems(List<int> ids, Action<List<Item>> action, bool isSilent = false) =>
        GetAny("id", new JArray(ids), action, isSilent);

    /// <summary>Calls back with those that there are, once they are in the cache under their names.</summary>
    /// <param name="isSilent">No failure is told to the player.</param>
    public static void GetItems(List<string> names, Action<List<Item>> action, bool isSilent = false) =>
        GetAny("name", new JArray(names), action, isSilent);

    /// <summary>Calls back with none when they cannot be had.</summary>
    public static void FetchItemsByType(string type, Action<List<MiniItem>?> action) =>
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = "items/items_by_type",
                [QuorzelAPI.DATA] = new JObject { ["type"] = type },
                [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack(
                    (_, text) =>
                        action(
                            Json.TryParse(text, out var answer) && answer is JObject ? Json.Read<ItemsbyAppliesOnAPI>(answer)?.items : null
                        )
                ),
                [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack(response =>
                {
                    action(null);
                    QuorzelAPI.HandleErrors(response);
                }),
            }
        );

    static void GetOne(string key, JToken wanted, Predicate<Item> isWanted, Action<Item?> action)
    {
        if (waiting.Value.TryGetValue(wanted, out var others))
        {
            others.Add(action);
            return;
        }
        waiting.Value[wanted] = [action];
        Fetch(key, new JArray { wanted }, isSilent: false, items =>
        {
            if (!waiting.Value.Remove(wanted, out var actions))
                return;
            foreach (var waits in actions)
                Guard.Run(waits, items.Find(isWanted));
        });
    }

    static void GetAny(string key, JArray wanted, Action<List<Item>> action, bool isSilent)
    {
        if (wanted.Count == 0)
            action([]);
        else
            Fetch(key, wanted, isSilent, action);
    }

    /// <param name="key">What the items are asked for by: "id" or "name".</param>
    static void Fetch(string key, JArray wanted, bool isSilent, Action<List<Item>> answer) =>
        QuorzelAPI.HTTPRequest(
            new()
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
            }
        );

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
