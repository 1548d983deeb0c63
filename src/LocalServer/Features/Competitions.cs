using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Sockets;

[assembly: Feature<Competitions>]

namespace Quorzel.LocalServer.Features;

sealed class Competitions : Feature
{
    public override void AddCalls(CallTable calls) =>
        calls.Add("web", "fetch_suggested_competitions_list", call => call.Reply("mergeUser", new JObject
        {
            ["suggested_competitions"] = new JObject
            {
                ["competitions"] = new JArray(),
                ["selected_competiton_index"] = 0,
                ["show_all_competitions_button"] = true,
            },
        }));

    public override JObject Constants(Uri server) => new()
    {
        ["events_unlock_level"] = 5,
        ["engine_competition_game_modules"] = new JArray("Vavader", "Baloot", "TrixComplex"),
        ["join_code_competition_game_modules"] = new JArray(),
        ["comps_list_throttle"] = 1000,
    };

    public override JObject Settings(ApiRequest visit) => new()
    {
        ["shown_competitions_game_modules"] = NewPlayer.Games.ToJson(),
        ["quick_access_carousel_competitions"] = false,
    };
}
