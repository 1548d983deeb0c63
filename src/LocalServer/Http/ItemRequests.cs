using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Http;

static class ItemRequests
{
    public static void AddTo(RouteTable routes) => routes.Add("GET", "items", Items);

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
