using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Tables.Tricks;

/// <summary>An effect for a card that is played at the right moment. Everybody has one for each type, and may buy others.</summary>
/// <param name="Type">Which cards have it.</param>
/// <param name="Look">What clients make its effects by.</param>
sealed record Moment(int Id, string Type, string Look, string Arabic, string English, int Price = 0)
{
    public const string AceOfTrumps = "ace_of_trumps",
        TrumpOnSuit = "trump_on_suit",
        KingOfHearts = "king_of_hearts";

    public const string Kind = "special_moment";

    static readonly string[] places = ["card_charging", "card_charged", "preview", "card", "table", "player_area", "player_avatar"];

    public static IReadOnlyList<Moment> All { get; } =
    [
        .. new[] { AceOfTrumps, TrumpOnSuit, KingOfHearts }.SelectMany(
            static (type, i) =>
                new Moment[]
                {
                    new(8300 + 10 * i, type, "sparks", "الشرارات", "Sparks"),
                    new(8301 + 10 * i, type, "sand", "العاصفة الرملية", "Sandstorm", 1_800),
                    new(8302 + 10 * i, type, "roses", "مطر الورد", "Rain of roses", 2_400),
                    new(8303 + 10 * i, type, "fireworks", "الألعاب النارية", "Fireworks", 3_200),
                }
        ),
    ];

    /// <summary>What each type has for those who use none of their own.</summary>
    public static JObject Defaults =>
        new(All.Where(static moment => moment.Price == 0).Select(static moment => new JProperty(moment.Type, moment.Item.Reference())));

    public CatalogueItem Item =>
        new(Id, $"moment_{Look}_{Type}", Kind)
        {
            Arabic = Arabic,
            English = English,
            Price = Price,
            Value = Type,
            Details = visit =>
                new()
                {
                    ["avatar"] = new Uri(visit.Server, $"pictures/items/moment-{Look}.png").AbsoluteUri,
                    ["special_moment_item_detail"] = new JObject
                    {
                        ["id"] = Id,
                        ["moment_type"] = Type,
                        ["category"] = Type,
                        ["addressables"] = new JObject(places.Select(place => new JProperty(place, $"moment_{Look}_{place}"))),
                        ["haptic_settings"] = new JObject
                        {
                            ["charging_intensity"] = 0.4,
                            ["charging_end_intensity"] = 0.8,
                            ["charging_end_duration"] = 0.5,
                            ["charged_intensity"] = 0.5,
                            ["hit_intensity"] = 0.8,
                            ["hit_duration"] = 0.6,
                            ["camera_shake"] = 0.4,
                            ["emission_multiplier"] = 3,
                        },
                    },
                },
        };

    /// <summary>What a player uses now, of any type.</summary>
    public static IEnumerable<Moment> UsedBy(Account player) =>
        player
            .Items.Where(static owned => owned.IsActive)
            .Select(owned => All.FirstOrDefault(moment => moment.Id == owned.ItemId))
            .OfType<Moment>();

    /// <summary>The moment of that number, if whoever sits there may play it with such a card.</summary>
    /// <param name="player">None for a resident.</param>
    public static Moment? Find(int? id, string? type, Account? player)
    {
        Moment[] own = player is null ? [] : [.. UsedBy(player)];
        return (own.Length > 0 ? own : All.Where(static moment => moment.Price == 0)).FirstOrDefault(moment =>
            moment.Id == id && moment.Type == type
        );
    }
}
