using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<Emotes>]

namespace Quorzel.LocalServer.Features;

/// <summary>Faces to send, and what else players may wear or use.</summary>
sealed class Emotes : Feature
{
    public override void AddRequests(RouteTable requests) => requests.Add("GET", "items", Items);

    public override JObject Constants(Uri server) => new() { ["emote_size_scalar"] = 1 };

    public override JObject Settings(ApiRequest visit) => new()
    {
        ["default_emotes_names"] = new JArray("Happy", "Sad", "SmileWithTeeth", "Angry", "Confused"),
        ["preload_user_emotes"] = true,
    };

    public override JObject Profile(Account player, Uri server) => new()
    {
        ["emote_items"] = new JArray(),
        ["active_custom_items"] = "",
        ["default_card_back"] = new JObject { ["asset_name"] = "card_back_night", ["applies_on"] = "card_back" },
    };

    // One item for each entry asked, in the order asked: the client pairs them by position.
    static ApiAnswer Items(ApiRequest request)
    {
        var ids = (request.Body["id"] as JArray ?? []).Select(id => Item((int)id, $"item_{id}", request.Server));
        var names = (request.Body["name"] as JArray ?? []).Select(name => Item(IdOf((string)name!), (string)name!, request.Server));
        return ApiAnswer.Ok(new JObject { ["items"] = new JArray(ids.Concat(names)) });
    }

    static JObject Item(int id, string name, Uri server) => new()
    {
        ["id"] = id,
        ["name"] = name,
        ["asset_name"] = "",
        ["applies_on"] = "emote",
        ["avatar"] = new Uri(server, $"pictures/items/{id}.png").AbsoluteUri,
        ["supplementary_avatar"] = "false",
        ["item_version"] = 1,
        ["rarity"] = "common",
        ["validity_duration"] = new JArray(),
    };

    static int IdOf(string name) => name.Aggregate(17, (sum, letter) => (sum * 31 + letter) & 0xFFFFFF);
}
