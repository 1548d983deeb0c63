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
        QuorzelAPI.HTTPRequest(new()
        {
            [QuorzelAPI.URL] = "items/",
            [QuorzelAPI.DATA] = new JObject { ["id"] = new JArray { id } },
            [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack((_, text) => Answer(id, Read(text))),
            [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack(response =>
            {
                Answer(id, null);
                QuorzelAPI.HandleErrors(response);
            }),
        });
    }

    static void Answer(int id, Item? item)
    {
        if (!waiting.Value.Remove(id, out var actions))
            return;
        foreach (var action in actions)
            Guard.Run(action, item);
    }

    static Item? Read(string text)
    {
        if (!Json.TryParse(text, out var answer) || answer is not JObject || answer["items"] is not JArray { First: JObject first } || Json.Read<Item>(first) is not { } item)
            return null;
        StorageHelper.UpdateCachedItemValue(item, Json.Write(first), useIdAsKey: true);
        return item;
    }
}
