using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;

[assembly: Feature<Emotes>]

namespace Quorzel.LocalServer.Features;

/// <summary>Faces to send, and the card back that everybody has.</summary>
sealed class Emotes : Feature
{
    static readonly CatalogueItem defaultCardBack = new(101, "card_back_night", "card_back") { AssetName = "card_back_night" };

    static readonly string[] forEverybody = ["Happy", "Sad", "SmileWithTeeth", "Angry", "Confused"];

    public override IEnumerable<CatalogueItem> Items =>
        [.. forEverybody.Select((name, i) => new CatalogueItem(1 + i, name, "emote")), defaultCardBack];

    public override JObject Constants(Uri server) => new() { ["emote_size_scalar"] = 1 };

    public override JObject Settings(ApiRequest visit) => new()
    {
        ["default_emotes_names"] = forEverybody.ToJson(),
        ["preload_user_emotes"] = true,
    };

    public override JObject Profile(Account player, Uri server) => new()
    {
        ["default_card_back"] = new JObject(defaultCardBack.Reference()) { ["asset_name"] = defaultCardBack.AssetName, ["applies_on"] = defaultCardBack.Kind },
    };
}
