using Newtonsoft.Json.Linq;

namespace Quorzel.Models;

/// <summary>The items that a player has switched on, by item id. People's records carry it as JSON text.</summary>
public class ActiveCustomItems : Dictionary<int, ActiveItem>
{
    public ActiveCustomItems() { }

    public ActiveCustomItems(string? text) => DeserializeObject(text);

    public ActiveCustomItems(JToken? json) => DeserializeObject(json?.ToString());

    /// <summary>Adds the items of the text, in place of those with the same ids.</summary>
    public void DeserializeObject(string? text)
    {
        if (!Json.TryParse(text, out var tree) || tree is not JObject)
            return;
        foreach (var (id, item) in Json.Read<Dictionary<int, ActiveItem?>>(tree)!)
            if (item != null)
                this[id] = item;
    }

    public List<int> GetCustomAppliesOnId(string kind) =>
        this.Where(entry => entry.Value.applies_on == kind).Select(entry => entry.Key).ToList();

    public bool CheckVersion(int id, int version) => TryGetValue(id, out var item) && item.version == version;

    public bool HasCrown() => Has("seat_name");

    public bool HasWhite() => Has("seat_white");

    public bool HasBlack() => Has("seat_black");

    public bool HasColorItem() => Has("seat_color");

    bool Has(string kind) => Values.Any(item => item.applies_on == kind);
}

public class ActiveItem(int version, string appliesOn)
{
    public int version = version;
    public string? applies_on = appliesOn;

    public ActiveItem()
        : this(0, "") { }
}
