using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;

[assembly: Feature<Emotes>]

namespace Quorzel.LocalServer.Features;

/// <summary>Faces to send, and card backs: one that everybody has, and one that new players find among their things.</summary>
sealed class Emotes : Feature
{
    static readonly CatalogueItem defaultCardBack = new(101, "card_back_night", "card_back") { AssetName = "card_back_night" };
    static readonly CatalogueItem givenCardBack = new(102, "card_back_pomegranate", "card_back")
    {
        AssetName = "card_back_pomegranate",
        Arabic = "ظهر الرمان",
        English = "Pomegranate back",
    };

    static readonly CatalogueItem[] forEverybody =
    [
        Emote(1, "Happy", "Merry", "مبتهج"),
        Emote(2, "Sad", "Sad", "حزين"),
        Emote(3, "SmileWithTeeth", "Laughing", "ضاحك"),
        Emote(4, "Angry", "Angry", "غاضب"),
        Emote(5, "Confused", "Puzzled", "محتار"),
    ];

    static readonly CatalogueItem[] forSale =
    [
        Emote(6, "Joy", "Trill of joy", "زغرودة", 900),
        Emote(7, "Camel", "Cool camel", "جمل أنيق", 1200),
        Emote(8, "Tortoise", "Tea is coming", "الشاي قادم", 700),
        Emote(9, "Cat", "Sleepy cat", "قطة نعسانة", 700),
        Emote(10, "Coffee", "Coffee", "قهوة", 500),
        Emote(11, "Bead", "Blue bead", "خرزة زرقاء", 500),
        Emote(12, "Drum", "Drum", "طبلة", 900),
    ];

    public override IEnumerable<CatalogueItem> Items => [.. forEverybody, .. forSale, defaultCardBack, givenCardBack];

    public override JObject Constants(Uri server) => new() { ["emote_size_scalar"] = 1 };

    public override JObject Settings(ApiRequest visit) =>
        new() { ["default_emotes_names"] = forEverybody.Select(emote => emote.Name).ToJson(), ["preload_user_emotes"] = true };

    public override JObject Profile(Account player, Uri server) =>
        new()
        {
            ["default_card_back"] = new JObject(defaultCardBack.Reference())
            {
                ["asset_name"] = defaultCardBack.AssetName,
                ["applies_on"] = defaultCardBack.Kind,
            },
        };

    static CatalogueItem Emote(int id, string name, string english, string arabic, int price = 0) =>
        new(id, name, "emote")
        {
            AssetName = name,
            English = english,
            Arabic = arabic,
            Price = price,
            Details = visit => new() { ["supplementary_avatar"] = new Uri(visit.Server, $"pictures/items/{id}.png").AbsoluteUri },
        };
}
