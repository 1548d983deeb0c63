using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Http;

namespace Quorzel.LocalServer.Items;

/// <summary>Something that players can own, wear, use or send, as the feature that brings it lists it.</summary>
/// <param name="Id">Stays the same for ever, since accounts keep it.</param>
/// <param name="Name">Clients find emotes and some others by it.</param>
/// <param name="Kind">What clients call "applies_on", such as "emote".</param>
sealed record CatalogueItem(int Id, string Name, string Kind)
{
    public string? Arabic { get; init; }

    public string? English { get; init; }

    /// <summary>In tokens; 0 for what cannot be bought.</summary>
    public int Price { get; init; }

    /// <summary>For how many days it is sold; none is for ever.</summary>
    public IReadOnlyList<double?> Days { get; init; } = [null];

    /// <summary>What it costs for some of these days, where the price does not follow from their number.</summary>
    public IReadOnlyDictionary<double, int> DayPrices { get; init; } = new Dictionary<double, int>();

    /// <summary>How often it can be used until it wants repair; none does not wear out.</summary>
    public int? Uses { get; init; }

    /// <summary>Players below it may not buy it.</summary>
    public int Level { get; init; }

    /// <summary>Clients fetch it again when this has grown.</summary>
    public int Version { get; init; } = 1;

    public string Rarity { get; init; } = "common";

    /// <summary>What clients load it by, if it is among their content.</summary>
    public string AssetName { get; init; } = "";

    /// <summary>By kind: a colour, the factor of a booster, the value of a ticket.</summary>
    public string? Value { get; init; }

    /// <summary>Whatever else clients are told. The visit says in which language, and where the server is.</summary>
    public Func<ApiRequest, JObject>? Details { get; init; }

    /// <summary>Players have so many of it, and no single piece with a time of its own.</summary>
    public bool IsCounted => Kind == "collectable";

    /// <summary>How others refer to it.</summary>
    public JObject Reference() => new() { ["id"] = Id, ["item_version"] = Version };

    public JObject Describe(ApiRequest visit)
    {
        var item = new JObject
        {
            ["id"] = Id,
            ["name"] = Name,
            ["asset_name"] = AssetName,
            ["applies_on"] = Kind,
            ["avatar"] = new Uri(visit.Server, $"pictures/items/{Id}.png").AbsoluteUri,
            ["supplementary_avatar"] = "false",
            ["item_version"] = Version,
            ["rarity"] = Rarity,
            ["price"] = Price,
            ["purchasable"] = Price > 0,
            ["validity_duration"] = new JArray(Days),
        };
        if (DayPrices.Count > 0)
            item["purchasable_durations_prices"] = new JArray(
                DayPrices.Select(offer => new JObject { ["duration"] = offer.Key, ["price"] = offer.Value })
            );
        if (Level > 0)
            item["unlocked_at_level"] = Level;
        if (Value is not null)
            item["custom_value"] = Value;
        if (English is not null)
            item["data"] = new JObject
            {
                ["trans"] = new JObject { ["ar"] = Arabic, ["en"] = English },
            };
        item.Merge(Details?.Invoke(visit) ?? []);
        return item;
    }

    /// <summary>Clients ask for a kind by its name, "pool_cue", or as "Items::PoolCue".</summary>
    public bool IsOfType(string? type) =>
        type == Kind || type == "Items::" + string.Concat(Kind.Split('_').Select(word => char.ToUpperInvariant(word[0]) + word[1..]));
}
