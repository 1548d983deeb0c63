using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Features;

/// <summary>What players collect: cards, shards, and wild cards that stand in for them.</summary>
/// <param name="Type">What it is good for; playing cards have their suit here, and their rank as value.</param>
sealed record CollectableCard(int Id, string Name, string Arabic, string English, string Rarity, string Type, string Value = "")
{
    public const string Kind = "collectable",
        Old = "old_card",
        Wild = "wild",
        BackShard = "card_back_shard",
        TableShard = "game_table_shard",
        CueShard = "pool_shard";

    public static readonly IReadOnlyList<string> Rarities = ["common", "uncommon", "rare", "epic", "legendary"],
        Shards = [BackShard, TableShard, CueShard];

    public static readonly IReadOnlyList<CollectableCard> All =
    [
        new(3001, "key", "مفتاح", "Old key", "common", Old),
        new(3002, "fez", "طربوش", "Fez", "common", Old),
        new(3003, "lantern", "فانوس", "Lantern", "common", Old),
        new(3004, "cup", "فنجان", "Coffee cup", "common", Old),
        new(3005, "pot", "دلّة", "Coffee pot", "uncommon", Old),
        new(3006, "carpet", "سجادة", "Carpet", "uncommon", Old),
        new(3007, "burner", "مبخرة", "Incense", "uncommon", Old),
        new(3008, "astrolabe", "أسطرلاب", "Astrolabe", "rare", Old),
        new(3009, "oud", "عود", "Oud", "rare", Old),
        new(3010, "dagger", "خنجر", "Dagger", "epic", Old),
        new(3011, "pearl", "لؤلؤة", "Pearl", "epic", Old),
        new(3012, "lamp", "قنديل", "Lamp", "legendary", Old),
        new(3013, "joker", "الجوكر", "Joker", "legendary", "joker", "red"),
        new(3014, "clubs_ace", "آس السباتي", "Ace of clubs", "epic", "clubs", "A"),
        new(3015, "hearts_queen", "بنت الهاص", "Queen of hearts", "rare", "hearts", "Q"),
        new(3016, "hearts_two", "اثنان هاص", "Two of hearts", "common", "hearts", "2"),
        new(3021, "back_shard_common", "قطعة ظهر", "Shard of a back", "common", BackShard),
        new(3022, "back_shard_rare", "قطعة ظهر نادرة", "Rare shard of a back", "rare", BackShard),
        new(3023, "back_shard_epic", "قطعة ظهر ملحمية", "Epic shard of a back", "epic", BackShard),
        new(3024, "table_shard_common", "قطعة طاولة", "Shard of a table", "common", TableShard),
        new(3025, "table_shard_rare", "قطعة طاولة نادرة", "Rare shard of a table", "rare", TableShard),
        new(3026, "table_shard_epic", "قطعة طاولة ملحمية", "Epic shard of a table", "epic", TableShard),
        new(3027, "cue_shard_common", "قطعة عصا", "Shard of a cue", "common", CueShard),
        new(3028, "cue_shard_rare", "قطعة عصا نادرة", "Rare shard of a cue", "rare", CueShard),
        new(3029, "cue_shard_legendary", "قطعة عصا أسطورية", "Legendary shard of a cue", "legendary", CueShard),
        new(3041, "wild_common", "بطاقة شاملة", "Wild card", "common", Wild),
        new(3042, "wild_rare", "بطاقة شاملة نادرة", "Rare wild card", "rare", Wild),
        new(3043, "wild_epic", "بطاقة شاملة ملحمية", "Epic wild card", "epic", Wild),
        new(3044, "wild_legendary", "بطاقة شاملة أسطورية", "Legendary wild card", "legendary", Wild),
    ];

    public bool IsShard => Shards.Contains(Type);

    public CatalogueItem Item =>
        new(Id, "card_" + Name, Kind)
        {
            Arabic = Arabic,
            English = English,
            Rarity = Rarity,
        };

    public static CollectableCard? Find(int id) => All.FirstOrDefault(card => card.Id == id);

    /// <summary>Stands in for all of that rarity.</summary>
    public static CollectableCard? WildOf(string rarity) => All.FirstOrDefault(card => card.Type == Wild && card.Rarity == rarity);

    public static Uri PictureOf(Uri server, object item) => new(server, $"pictures/items/{item}.png");

    /// <summary>As the constants list it.</summary>
    public JObject Describe(Uri server) =>
        new()
        {
            ["id"] = Id,
            ["name"] = Item.Name,
            ["applies_on"] = Kind,
            ["avatar"] = PictureOf(server, Id).AbsoluteUri,
            ["item_version"] = Item.Version,
            ["rarity"] = Rarity,
            ["data"] = new JObject
            {
                ["trans"] = new JObject { ["ar"] = Arabic, ["en"] = English },
            },
            ["collectable_details"] = new JObject
            {
                ["id"] = Id - 3000,
                ["sort_index"] = 5000 - Id,
                ["type"] = Type,
                ["value"] = Value,
                ["rarity"] = Rarity,
            },
        };
}
