using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Tricks;

[assembly: Feature<SpecialMoments>]

namespace Quorzel.LocalServer.Features;

/// <summary>Effects for cards that are played at the right moment. Which cards have one, their games say.</summary>
sealed class SpecialMoments : Feature
{
    const double SecondsToCharge = 1.5;

    public override IEnumerable<CatalogueItem> Items => Moment.All.Select(static moment => moment.Item);

    public override JObject Constants(Uri server) =>
        new() { ["special_moment_charging_duration"] = SecondsToCharge, ["default_special_moments"] = Moment.Defaults };

    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["show_special_moments"] = true,
            ["can_play_special_moment"] = true,
            ["special_moment_store_category"] = true,
        };

    /// <summary>Clients make the effects ready before the first card is played.</summary>
    public override JObject AtTable(Table table, int seat) =>
        new()
        {
            ["players_special_moments"] = new JObject(
                table.Players.Select(static player => new JProperty(
                    $"{player.Id}",
                    new JArray(Moment.UsedBy(player).Select(static moment => moment.Item.Reference()))
                ))
            ),
            ["default_special_moments"] = Moment.Defaults,
        };
}
