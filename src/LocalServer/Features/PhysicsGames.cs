using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<PhysicsGames>]

namespace Quorzel.LocalServer.Features;

/// <summary>Games in which clients may work out a shot by themselves, and need not wait for the server.</summary>
sealed class PhysicsGames : Feature
{
    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["pool_client_side_prediction_enabled"] = true,
            ["shoot_it_client_side_prediction_enabled"] = true,
            ["csp_desync_tolerance_count"] = 3,
            ["shoot_it_sync_player_inputs_enabled"] = true,
            ["shoot_it_enable_game_options_goals"] = true,
        };
}
