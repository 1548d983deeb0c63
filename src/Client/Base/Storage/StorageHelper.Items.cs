using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using Quorzel.Models;

namespace Quorzel;

public static partial class StorageHelper
{
    static readonly PerRun<ItemCache> items = new(() => new());

    /// <summary>Items of the catalogue by name, or by "id_" and their id.</summary>
    public static Dictionary<string, Item> CachedItems => items.Value.Items;

    /// <summary>Reads the items of earlier runs. They become objects when they are asked for.</summary>
    public static Task LoadCachedItems()
    {
        if (!files.Value[EasySaveFile.ItemsCache].Exists)
            return Task.CompletedTask;
        try
        {
            var text = ES3_Load(CachedItemsKey, "", EasySaveFile.ItemsCache);
            items.Value.Json = text == "" ? [] : Json.Read<Dictionary<string, string>>(text) ?? [];
        }
        catch (JsonException exception)
        {
            Analytics.LogException(exception);
        }
        return Task.CompletedTask;
    }

    public static void UpdateCachedItemValue(Item item, string rawJsonValue, bool useIdAsKey)
    {
        var key = useIdAsKey ? KeyOf(item.id) : item.name!;
        items.Value.Json[key] = rawJsonValue;
        items.Value.Items[key] = item;
        items.Value.Changed = true;
    }

    public static bool TryGetCachedItem(int id, [NotNullWhen(true)] out Item? item) => TryGetCachedItem(KeyOf(id), out item);

    public static bool TryGetCachedItem(string key, [NotNullWhen(true)] out Item? item)
    {
        var cache = items.Value;
        if (cache.Items.TryGetValue(key, out item))
            return true;
        if (!cache.Json.TryGetValue(key, out var json))
            return false;
        if (Json.TryParse(json, out var tree) && tree.Type == Newtonsoft.Json.Linq.JTokenType.Object)
        {
            item = cache.Items[key] = Json.Read<Item>(tree)!;
            return true;
        }
        Log.Warning($"The cached item '{key}' was damaged and is dropped");
        cache.Changed |= cache.Json.Remove(key);
        return false;
    }

    static void ForgetItems()
    {
        items.Value = new();
        files.Value[EasySaveFile.ItemsCache].Clear();
    }

    static string KeyOf(int id) => $"id_{id}";

    static void SaveCachedItems()
    {
        if (!items.Value.Changed)
            return;
        items.Value.Changed = false;
        ES3_Save(CachedItemsKey, Json.Write(items.Value.Json), EasySaveFile.ItemsCache);
    }

    sealed class ItemCache
    {
        public Dictionary<string, Item> Items { get; } = [];
        public Dictionary<string, string> Json { get; set; } = [];
        public bool Changed { get; set; }
    }
}
