using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;

namespace Quorzel.LocalServer.Accounts;

/// <summary>The constants that clients keep, and fetch again only when their digest differs.</summary>
sealed class ServerConstants(FeatureSet features)
{
    /// <summary>Of the experience that premium members gain.</summary>
    public const int PremiumMultiplier = 2;

    public JObject For(Uri server, string? digestHeld)
    {
        var constants = features.Join(feature => feature.Constants(server));
        constants.Merge(OfAll(server));
        var digest = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(constants.Text())));
        var answer = new JObject { ["app_consts_md5"] = digest };
        if (digest != digestHeld)
            answer["app_consts"] = constants;
        return answer;
    }

    static JObject OfAll(Uri server) =>
        new()
        {
            // Two addresses of one server, so that a client has somewhere to turn after a failure.
            ["ws_urls"] = new JArray(SocketAddress(server, "mux/1"), SocketAddress(server, "mux/2")),
            ["ws_timeout"] = 6,
            ["ws_retry"] = 3,
            ["ws_ping_frequency"] = 5000,
            ["ws_close_after_no_msg"] = 15,
            ["ws_enqueue_delay"] = new JObject { ["default"] = 100 },
            ["exp_levels"] = Levels.Describe(),
            ["addressable_url"] = new Uri(server, "content").AbsoluteUri,
            ["countries_path"] = new Uri(server, "pictures/countries").AbsoluteUri,
            ["server_switchable_enabled_roles"] = new JArray("admin"),
            ["zorva_multiplier"] = PremiumMultiplier,
            ["telemetry_max_bytes"] = 64 * 1024,
            ["telemetry_sample_rate"] = 0.5,
        };

    public static string SocketAddress(Uri server, string path) =>
        new UriBuilder(new Uri(server, path)) { Scheme = server.Scheme == "https" ? "wss" : "ws" }
            .Uri
            .AbsoluteUri;
}
