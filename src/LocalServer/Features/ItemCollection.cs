using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Pictures;
using Quorzel.LocalServer.Tables.Pool;

namespace Quorzel.LocalServer.Features;

/// <summary>Where clients find a collection.</summary>
enum Shelf
{
    Featured,
    Season,
    Past,
    Permanent,
    Cues,
}

/// <summary>A card back, a table, a cover or a cue that players unlock with cards, and upgrade level by level.</summary>
/// <param name="Name">Clients have a term for it, "collections.NAME".</param>
/// <param name="Shard">The one card that all levels are paid with; 0 for several.</param>
sealed record ItemCollection(int Id, string Name, Shelf Shelf, int Shard, IReadOnlyList<CollectionLevel> Levels)
{
    public const int LevelsOfAll = 3;

    const int FirstBack = 1301,
        FirstCosmetic = 1400;

    static readonly string[][] ladders =
    [
        ["common", "rare", "epic"],
        ["common", "uncommon", "rare"],
        ["rare", "epic", "legendary"],
    ];

    /// <summary>The first one is that of the first visit.</summary>
    public static readonly IReadOnlyList<ItemCollection> All =
    [
        Backs(1, "sapphire", "الياقوت الأزرق", "Sapphire", Shelf.Featured),
        Cosmetic(5, 0, Shelf.Featured),
        Backs(2, "amethyst", "الجمشت", "Amethyst", Shelf.Season),
        Backs(3, "cedar", "الأرز", "Cedar", Shelf.Season, shard: 3022),
        Backs(4, "copper", "النحاس", "Copper", Shelf.Season),
        Cosmetic(6, 1, Shelf.Season),
        Cosmetic(7, 2, Shelf.Season),
        Cosmetic(8, 3, Shelf.Season),
        .. Enumerable.Range(4, 14).Select(i => Cosmetic(5 + i, i, Shelf.Past)),
        .. Enumerable.Range(18, 14).Select(i => Cosmetic(5 + i, i, Shelf.Permanent, shard: i == 18 ? 3025 : 0)),
        Cues(41, "garden", 3027, 8002, 8004),
        Cues(42, "shore", 3028, 8003, 8005),
        Cues(43, "court", 3029, 8006),
    ];

    static ItemCollection Backs(int id, string name, string arabic, string english, Shelf shelf, int shard = 0) =>
        new(id, "back_" + name, shelf, shard, MakeLevels(id, ladders[id % 3], shard, (level, rarity) => new CatalogueItem(
                    FirstBack + (id - 1) * LevelsOfAll + level,
                    $"card_back_{name}_{level + 1}",
                    "card_back"
                )
                {
                    Arabic = $"ظهر {arabic} {level + 1}",
                    English = $"{english} back {level + 1}",
                    Rarity = rarity,
                    AssetName = $"card_back_{name}_{level + 1}",
                }));

    /// <summary>Each cloth makes a table and a cover.</summary>
    static ItemCollection Cosmetic(int id, int number, Shelf shelf, int shard = 0)
    {
        var (cloth, isTable) = (Cloth.All[number / 2], number % 2 == 0);
        var kind = isTable ? "table" : "cover";
        return new(id, $"{kind}_{cloth.Name}", shelf, shard, MakeLevels(id, ladders[number % 3], shard, (level, rarity) =>
            {
                var item = FirstCosmetic + number * LevelsOfAll + level;
                return new CatalogueItem(item, $"{kind}_{cloth.Name}_{level + 1}", isTable ? "game_table" : "profile_cover")
                {
                    Arabic = $"{(isTable ? "طاولة" : "غلاف")} {cloth.Arabic} {level + 1}",
                    English = $"{cloth.English} {kind} {level + 1}",
                    Rarity = rarity,
                    Details = visit =>
                        new()
                        {
                            ["avatar"] = new Uri(visit.Server, $"pictures/cosmetics/{item}-original.png").AbsoluteUri,
                            ["supplementary_avatar"] = isTable
                                ? new Uri(visit.Server, $"pictures/cosmetics/{item}-wide.png").AbsoluteUri
                                : "false",
                        },
                };
            }));
    }

    /// <summary>Cues that are sold, too.</summary>
    static ItemCollection Cues(int id, string name, int shard, params int[] cues) =>
        new(
            id,
            "cues_" + name,
            Shelf.Cues,
            shard,
            [
                .. cues.Select(
                    (cue, level) =>
                        new CollectionLevel(
                            id * 10 + level,
                            PoolCue.All.First(known => known.Id == cue).Item,
                            60 * (level + 1),
                            new() { [shard] = 5 * (level + 1) }
                        )
                ),
            ]
        );

    static List<CollectionLevel> MakeLevels(int collection, string[] ladder, int shard, Func<int, string, CatalogueItem> item) =>
        [
            .. ladder.Select(
                (rarity, level) =>
                {
                    // Whoever collects shards goes on with the same ones.
                    if (CollectableCard.Find(shard) is { } needed)
                        return new CollectionLevel(
                            collection * 10 + level,
                            item(level, needed.Rarity),
                            40 * (level + 1),
                            new() { [shard] = 5 * (level + 1) }
                        );
                    var cost = new Dictionary<int, int>();
                    Need(CollectableCard.Rarities.TakeWhile(lower => lower != rarity).LastOrDefault("common"), 2);
                    Need(rarity, 1);
                    if (level > 0)
                        Need("common", level);
                    return new CollectionLevel(collection * 10 + level, item(level, rarity), level * 60, cost);

                    void Need(string kind, int count)
                    {
                        var known = CollectableCard.All.Where(card => card.Type == CollectableCard.Old && card.Rarity == kind).ToList();
                        var card = known[(collection + level) % known.Count].Id;
                        cost[card] = cost.GetValueOrDefault(card) + count;
                    }
                }
            ),
        ];

    /// <summary>A table or a cover, as big as its name says: "1400-wide".</summary>
    public static byte[]? Draw(string name)
    {
        if (name.Split('-') is not [var id, var size] || !int.TryParse(id, out var item))
            return null;
        var (number, level) = Math.DivRem(item - FirstCosmetic, LevelsOfAll);
        if (level < 0 || number < 0 || number / 2 >= Cloth.All.Count)
            return null;
        var (cloth, height) = (
            Cloth.All[number / 2],
            size switch
            {
                "thumb" => 160,
                "medium" => 320,
                _ => 640,
            }
        );
        return number % 2 == 0
            ? cloth.Table(level, size == "wide" ? 1343 : height * 1024 / 860, height)
            : cloth.Cover(level, height * 3 / 2, height * 3 / 4);
    }

    /// <param name="claimed">How many levels the player has.</param>
    /// <param name="pieceOf">The piece that he owns of an item.</param>
    public JObject Describe(int claimed, Func<int, long?> pieceOf)
    {
        var levels = Levels
            .Select(
                (level, number) =>
                    new JObject
                    {
                        ["id"] = level.Id,
                        ["item_collection_id"] = Id,
                        ["level"] = number,
                        ["item_id"] = level.Item.Id,
                        ["item"] = level.Item.Reference(),
                        ["claimed"] = number < claimed,
                        ["user_item_id"] = number < claimed ? pieceOf(level.Item.Id) : null,
                        ["collectable_payment_details"] = new JObject
                        {
                            ["required_collectable_items"] = JObject.FromObject(level.Cards),
                            ["silver_tokens_amount"] = level.SilverTokens,
                        },
                        ["shard"] = CollectableCard.Find(Shard)?.Item.Reference(),
                        ["number_of_shards"] = Shard > 0 ? level.Cards[Shard] : null,
                        ["price_in_silver_tokens"] = Shard > 0 ? level.SilverTokens : null,
                    }
            )
            .ToList();
        return new()
        {
            ["id"] = Id,
            ["name"] = "collections." + Name,
            ["number_of_levels"] = levels.Count,
            ["current_level_number"] = claimed,
            ["current_level"] = levels[Math.Min(claimed, levels.Count - 1)].DeepClone(),
            ["levels"] = new JArray(levels),
            ["single_shard"] = Shard > 0,
            ["season_exclusive"] = Shelf is Shelf.Featured or Shelf.Season,
        };
    }
}

/// <param name="Cards">How many of each it takes.</param>
sealed record CollectionLevel(int Id, CatalogueItem Item, int SilverTokens, Dictionary<int, int> Cards)
{
    public Bundle Price => new() { SilverTokens = SilverTokens, Items = [.. Cards.Select(card => new BundledItem(card.Key, card.Value))] };
}
