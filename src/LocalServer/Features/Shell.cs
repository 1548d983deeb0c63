using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<Shell>]

namespace Quorzel.LocalServer.Features;

/// <summary>What surrounds all features: start, screens, sounds.</summary>
sealed class Shell : Feature
{
    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["use_new_routes_management"] = false,
            ["easy_save_cache_files"] = true,
            ["user_interface_sounds"] = true,
            ["splash_image"] = "",
            ["ftue_selector"] = false,
            // The theme of the festive month brings all of these.
            ["enable_ramadan_theme"] = false,
            ["enable_ramadan_background"] = true,
            ["enable_ramadan_particles"] = true,
            ["enable_ramadan_sounds"] = true,
        };
}
