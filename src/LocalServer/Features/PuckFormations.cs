using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Tables.Pucks;

[assembly: Feature<PuckFormations>]

namespace Quorzel.LocalServer.Features;

/// <summary>Ways to line up pucks, which players buy for ever.</summary>
sealed class PuckFormations : Feature
{
    const string Kind = "shoot_it_formation";

    public override IEnumerable<CatalogueItem> Items =>
        PuckField
            .Formations.Where(one => one.Price > 0)
            .Select(one => new CatalogueItem(one.Id, one.Title, Kind)
            {
                Arabic = one.ArabicTitle,
                English = one.Title,
                Price = one.Price,
                Details = visit =>
                    new()
                    {
                        ["custom_value"] = new JObject
                        {
                            ["title"] = visit.Locale == "ar" ? one.ArabicTitle : one.Title,
                            ["formation"] = new JArray(one.Places.Select(place => new JArray(place.x, place.y))),
                        }.Text(),
                    },
            });

    public static IReadOnlyCollection<int> OwnedBy(Account? player)
    {
        if (player is null)
            return [];

        // Where they were kept before all belongings lay in one place.
        var purse = player.Record<Purse>(nameof(PuckFormations)).Formations;
        return [.. purse.Union(player.Items.Select(owned => owned.ItemId).Where(id => PuckField.Formation(id) is not null))];
    }

    public override JObject Settings(ApiRequest visit) => new() { ["shoot_it_formations_enabled"] = true };

    public override void AddRequests(RouteTable requests) =>
        requests.Add("POST", "items/purchase_item", Sell, when: request => State.Catalogue.Find(request.Body["item_id"])?.Kind == Kind);

    ApiAnswer Sell(ApiRequest request)
    {
        var (player, wanted) = (request.Player!, State.Catalogue.Find(request.Body["item_id"])!);
        return
            OwnedBy(player).Contains(wanted.Id)
            || State.Belongings.Trade(player, new() { Tokens = wanted.Price }, new() { Items = [new(wanted.Id)] }, "item")
            ? ApiAnswer.Ok(new JObject())
            : TooDear(request);
    }

    sealed class Purse
    {
        public HashSet<int> Formations { get; set; } = [];
    }
}
