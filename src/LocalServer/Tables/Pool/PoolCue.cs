/*
 * Holds the list of cues that can be had for pool, with their strength, price and wear. The same
 * values go out in three shapes: Modifiers for the physics, Item for the catalogue and Describe
 * for the state of a table. CueRack finds a player's cues in All by their id and counts the uses
 * left on the owned item, so a cue here never changes.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Items;
using Quorzel.Rules.Physics;

namespace Quorzel.LocalServer.Tables.Pool;

/// <summary>What a cue gives to its player's shots, each from 0 to 1.</summary>
/// <param name="Aim">How much longer the lines are that show where the balls will go.</param>
/// <param name="Time">How much longer the player may aim.</param>
sealed record PoolCue(int Id, string Name, string Arabic, string English, string Rarity, float Power, float Spin, float Aim, float Time)
{
    /// <summary>
    /// Sent as the remaining uses when Describe gets null, since clients are given a number in
    /// every case.
    /// </summary>
    const int NeverWearsOut = 1_000_000;
    /// <summary>
    /// The same for all cues. Physics, catalogue and table state all take it from here, so that
    /// they agree.
    /// </summary>
    const float MasseAngle = 60;

    /// <summary>Belongs to everybody, and never wears out.</summary>
    public static PoolCue Default { get; } = new(8001, "default_cue", "الجوز", "Walnut", "common", 0.3f, 0.3f, 0.5f, 0.3f);

    /// <summary>
    /// Must stay below Default: static initializers run in the order of the text, and above it the
    /// first entry would be null. Ids must differ, because CueRack takes the first cue that
    /// matches.
    /// </summary>
    public static IReadOnlyList<PoolCue> All { get; } =
    [
        Default,
        new(8002, "olive_cue", "الزيتون", "Olive", "common", 0.4f, 0.3f, 0.5f, 0.4f)
        {
            Price = 1_500,
            Shots = 30,
            RepairCost = 60,
        },
        new(8003, "sea_cue", "البحر", "Sea", "rare", 0.5f, 0.6f, 0.6f, 0.5f)
        {
            Price = 3_500,
            Shots = 40,
            RepairCost = 120,
            DayPrices = new Dictionary<double, int> { [3] = 500, [7] = 1_000 },
        },
        new(8004, "rose_cue", "الورد", "Rose", "epic", 0.7f, 0.6f, 0.7f, 0.6f)
        {
            Price = 7_000,
            Shots = 50,
            RepairCost = 240,
        },
        new(8005, "night_cue", "الليل", "Night", "epic", 0.6f, 0.9f, 0.7f, 0.7f)
        {
            Price = 8_500,
            Shots = 50,
            RepairCost = 240,
            Level = 10,
        },
        new(8006, "sultan_cue", "السلطان", "Sultan", "legendary", 0.9f, 0.8f, 0.8f, 0.7f)
        {
            Price = 16_000,
            Shots = 60,
            RepairCost = 400,
        },
    ];

    /// <summary>
    /// Stays 0 where the list sets none, as for the default cue.
    /// </summary>
    public int Price { get; init; }

    /// <summary>
    /// Stays 0 where the list sets none; only the night cue has one, 10.
    /// </summary>
    public int Level { get; init; }

    /// <summary>Until it wants repair; 0 never does.</summary>
    public int Shots { get; init; }

    /// <summary>
    /// Goes to clients twice, in the catalogue's details and in the table's state; nothing is
    /// charged here.
    /// </summary>
    public int RepairCost { get; init; }

    /// <summary>
    /// From a number of days to the price for them. Item makes its Days from the keys: the sea cue
    /// gets 3 and 7, while a cue with no entries gets a single null.
    /// </summary>
    public IReadOnlyDictionary<double, int> DayPrices { get; init; } = new Dictionary<double, int>();

    /// <summary>
    /// Built anew at each call. Aim and Time are not part of it; clients learn them from the
    /// details of Item.
    /// </summary>
    public ExternalPhysics.Pool.Modifiers Modifiers =>
        new()
        {
            power = Power,
            spin = Spin,
            max_masse_angle = MasseAngle,
        };

    /// <summary>As the catalogue has it.</summary>
    public CatalogueItem Item =>
        new(Id, Name, "pool_cue")
        {
            Arabic = Arabic,
            English = English,
            Rarity = Rarity,
            Price = Price,
            Level = Level,
            Uses = Shots > 0 ? Shots : null,
            DayPrices = DayPrices,
            Days = DayPrices.Count > 0 ? [.. DayPrices.Keys.Select(static days => (double?)days)] : [null],
            Details = visit =>
                new()
                {
                    ["avatar"] = new Uri(visit.Server, $"pictures/items/{Id}-original.png").AbsoluteUri,
                    ["supplementary_avatar"] = new Uri(visit.Server, $"pictures/items/{Id}-original.png").AbsoluteUri,
                    ["pool_cue_details"] = new JObject
                    {
                        ["id"] = Id,
                        ["power"] = Power,
                        ["spin"] = Spin,
                        ["aim"] = Aim,
                        ["time"] = Time,
                        ["max_masse_angle"] = MasseAngle,
                        ["max_shots"] = Shots,
                        ["repair_cost"] = RepairCost,
                    },
                },
        };

    /// <summary>As the table's state has it.</summary>
    /// <param name="usesLeft">None for the one that everybody has.</param>
    public JObject Describe(int? usesLeft) =>
        new()
        {
            ["power"] = Power,
            ["spin"] = Spin,
            ["max_masse_angle"] = MasseAngle,
            ["remaining_uses"] = usesLeft ?? NeverWearsOut,
            ["repair_cost"] = RepairCost,
            ["item_version"] = 1,
        };
}
