using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Settings;

/// <summary>The constants that clients keep, and fetch again only when their digest differs.</summary>
sealed class ServerConstants(int translationSheetVersion)
{
    public JObject For(Uri server, string? digestHeld)
    {
        var constants = Describe(server);
        var digest = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(constants.Text())));
        var answer = new JObject { ["app_consts_md5"] = digest };
        if (digest != digestHeld) answer["app_consts"] = constants;
        return answer;
    }

    JObject Describe(Uri server) => new()
    {
        // Two addresses of one server, so that a client has somewhere to turn after a failure.
        ["ws_urls"] = new JArray(SocketAddress(server, "mux/1"), SocketAddress(server, "mux/2")),
        ["ws_timeout"] = 6,
        ["ws_retry"] = 3,
        ["ws_ping_frequency"] = 5000,
        ["ws_close_after_no_msg"] = 15,
        ["ws_enqueue_delay"] = new JObject { ["default"] = 100 },
        ["exp_levels"] = Levels.Describe(),
        ["translation_sheet_version"] = translationSheetVersion,
        ["addressable_url"] = new Uri(server, "content").AbsoluteUri,
        ["countries_path"] = new Uri(server, "pictures/countries").AbsoluteUri,
        ["recordings_path"] = new Uri(server, "recordings").AbsoluteUri,
        ["clubs_unlock_level"] = 3,
        ["events_unlock_level"] = 5,
        ["engine_competition_game_modules"] = Games("Vavader", "Baloot", "TrixComplex"),
        ["quick_game_modules"] = Games([.. NewPlayer.Games]),
        ["parties_games_modules"] = Games("Vavader", "Ludo"),
        ["portrait_only_games"] = Games([.. NewPlayer.Games]),
        ["join_code_competition_game_modules"] = new JArray(),
        ["server_switchable_enabled_roles"] = Games("admin"),
        ["group_creation_cost"] = 5000,
        ["zorva_multiplier"] = 2,
        ["vip_points_threshold"] = 1000,
        ["emote_size_scalar"] = 1,
        ["max_unread_count"] = 99,
        ["comps_list_throttle"] = 1000,
    };

    static string SocketAddress(Uri server, string path) =>
        new UriBuilder(new Uri(server, path)) { Scheme = server.Scheme == "https" ? "wss" : "ws" }.Uri.AbsoluteUri;

    static JArray Games(params string[] names) => names.ToJson();
}
