using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<DominoTables>]

namespace Quorzel.LocalServer.Features;

/// <summary>Clients know two tables for dominoes.</summary>
sealed class DominoTables : Feature
{
    public override JObject Settings(ApiRequest visit) => new() { ["use_new_dominoes_game"] = NewerScreens };
}
