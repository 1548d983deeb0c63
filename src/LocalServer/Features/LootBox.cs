using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Features;

/// <summary>A kind of box that is won at tables.</summary>
/// <param name="Skin">How clients draw it; also a part of the term that names it.</param>
/// <param name="Price">In tokens, to open it at once.</param>
sealed record LootBox(int Id, string Skin, string Rarity, int Hours, int Price, int LeastSilver, int MostSilver, string[] Gradient)
{
    const string Kind = "loot_box";

    public static readonly IReadOnlyList<LootBox> All =
    [
        new(3101, "caravan", "common", 3, 90, 10, 30, ["#B0643A", "#4A2110"])
        {
            Sure = { ["common"] = 3, ["uncommon"] = 1 },
            Maybe = { ["rare"] = 1 },
        },
        new(3102, "bazaar", "rare", 8, 240, 30, 60, ["#2F6F9F", "#12304A"])
        {
            Sure =
            {
                ["common"] = 3,
                ["uncommon"] = 2,
                ["rare"] = 1,
            },
            Maybe = { ["epic"] = 1, ["wild_rare"] = 1 },
            Tokens = 200,
        },
        new(3103, "palace", "epic", 12, 360, 80, 150, ["#6E4C98", "#2C1D4A"])
        {
            Sure =
            {
                ["common"] = 4,
                ["uncommon"] = 2,
                ["rare"] = 2,
                ["epic"] = 1,
            },
            Maybe = { ["legendary"] = 1, ["wild_epic"] = 1 },
            Tokens = 500,
        },
    ];

    public static LootBox? Find(int id) => All.FirstOrDefault(box => box.Id == id);

    /// <summary>How many cards of each rarity are in it for sure, wild ones among them, and how many there may be.</summary>
    public Dictionary<string, int> Sure { get; } = [];

    public Dictionary<string, int> Maybe { get; } = [];

    public int Tokens { get; init; }

    public TimeSpan Unlocks => TimeSpan.FromHours(Hours);

    public CatalogueItem Item =>
        new(Id, "collectables.box." + Skin, Kind)
        {
            Rarity = Rarity,
            AssetName = Skin,
            Details = visit => new() { ["loot_box_details"] = Details(visit.Server, Unlocks) },
        };

    public JObject Describe(Uri server, TimeSpan unlocks) =>
        new(Item.Reference())
        {
            ["name"] = Item.Name,
            ["asset_name"] = Skin,
            ["applies_on"] = Kind,
            ["avatar"] = CollectableCard.PictureOf(server, Id).AbsoluteUri,
            ["rarity"] = Rarity,
            ["loot_box_details"] = Details(server, unlocks),
        };

    public JObject Details(Uri server, TimeSpan unlocks) =>
        new()
        {
            ["seconds_to_unlock"] = (int)unlocks.TotalSeconds,
            ["tokens_to_unlock"] = Price,
            ["number_of_cards_info"] = $"{Sure.Values.Sum()}-{Sure.Values.Sum() + Maybe.Values.Sum()}",
            ["cards_rarity_info"] = "",
            ["description_lines"] = new JArray(),
            ["min_silver_tokens"] = LeastSilver,
            ["max_silver_tokens"] = MostSilver,
            ["content"] = new JObject
            {
                ["will_include"] = Count(Sure, isSure: true, server),
                ["might_include"] = Count(Maybe, isSure: false, server),
            },
        };

    static JObject Count(Dictionary<string, int> numbers, bool isSure, Uri server) =>
        new(
            numbers.Select(entry => new JProperty(
                entry.Key,
                new JObject
                {
                    ["min"] = isSure ? $"{entry.Value}" : "0",
                    ["max"] = $"{entry.Value}",
                    ["icon"] = CollectableCard
                        .PictureOf(
                            server,
                            entry.Key.StartsWith("wild_", StringComparison.Ordinal)
                                ? CollectableCard.All.First(card => card.Name == entry.Key).Id
                                : "back-" + entry.Key
                        )
                        .AbsoluteUri,
                }
            ))
        );
}
