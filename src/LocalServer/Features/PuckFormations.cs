using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Tables.Pucks;

[assembly: Feature<PuckFormations>]

namespace Quorzel.LocalServer.Features;

/// <summary>Ways to line up pucks, which players buy for ever.</summary>
sealed class PuckFormations : Feature
{
    const string ItemType = "Items::ShootItFormation";

    sealed class Purse
    {
        public HashSet<int> Formations { get; set; } = [];
    }

    public static IReadOnlyCollection<int> OwnedBy(Account? player) => player?.Record<Purse>(nameof(PuckFormations)).Formations ?? [];

    public override JObject Settings(ApiRequest visit) => new() { ["shoot_it_formations_enabled"] = true };

    public override void AddRequests(RouteTable requests)
    {
        requests.Add("GET", "items/items_by_type", _ => ApiAnswer.Ok(new JObject { ["items"] = new JArray(PuckField.Formations.Where(one => one.Price > 0).Select(one => new JObject { ["id"] = one.Id, ["item_version"] = 1 })) }),
            when: request => (string?)request.Body["type"] == ItemType);
        requests.Add("GET", "items", request => ApiAnswer.Ok(new JObject { ["items"] = new JArray(request.Body["id"]!.Select(id => Describe(PuckField.Formation((int)id)!, request.Locale == "ar"))) }),
            when: request => request.Body["id"] is JArray { Count: > 0 } ids && ids.All(id => PuckField.Formation((int)id) is { Price: > 0 }));
        requests.Add("POST", "items/purchase_item", Sell, when: request => PuckField.Formation((int?)request.Body["item_id"] ?? 0) is { Price: > 0 });
    }

    ApiAnswer Sell(ApiRequest request)
    {
        var (player, wanted) = (request.Player!, PuckField.Formation((int)request.Body["item_id"]!)!);
        var owned = RecordOf<Purse>(player).Formations;
        if (owned.Contains(wanted.Id)) return ApiAnswer.Ok(new JObject());
        if (player.Tokens < wanted.Price) return ApiAnswer.Refused(422, "Not enough tokens");
        player.Tokens -= wanted.Price;
        owned.Add(wanted.Id);
        Save();
        State.TellTableOf(player);
        return ApiAnswer.Ok(new JObject());
    }

    static JObject Describe(PuckFormation formation, bool isArabic) => new()
    {
        ["id"] = formation.Id,
        ["name"] = formation.Title,
        ["applies_on"] = "shoot_it_formation",
        ["price"] = formation.Price,
        ["purchasable"] = true,
        ["item_version"] = 1,
        ["rarity"] = "common",
        ["validity_duration"] = new JArray(),
        ["custom_value"] = new JObject { ["title"] = isArabic ? formation.ArabicTitle : formation.Title, ["formation"] = new JArray(formation.Places.Select(place => new JArray(place.x, place.y))) }.Text(),
    };
}
