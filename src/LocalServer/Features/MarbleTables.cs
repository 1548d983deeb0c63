using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<MarbleTables>]

namespace Quorzel.LocalServer.Features;

/// <summary>Zadezuza can be played by two as well.</summary>
sealed class MarbleTables : Feature
{
    public override JObject Settings(ApiRequest visit) => new() { ["zadezuza_two_players"] = true };
}
