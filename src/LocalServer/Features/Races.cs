using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<Races>]

namespace Quorzel.LocalServer.Features;

/// <summary>Cards find their places by themselves, and players may end a race.</summary>
sealed class Races : Feature
{
    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["solitaire_smart_matching"] = true,
            ["solitaire_smart_matching_single_player"] = true,
            ["spider_solitaire_smart_matching"] = true,
            ["spider_solitaire_smart_selection"] = true,
            ["minesweeper_finish_button"] = true,
        };
}
