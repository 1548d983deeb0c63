using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Sockets;

namespace Quorzel.LocalServer.Http;

/// <summary>Signing in, and what clients are told then.</summary>
sealed class AccountRequests(ServerState state)
{
    readonly ServerConstants constants = new(state.Features);
    readonly ContentRequests content = new(state.Features);

    public void AddTo(RouteTable routes, CallTable calls)
    {
        content.AddTo(routes);
        calls.AddOpen("self", "authenticate", call =>
            call.Connection.Player = state.Accounts.FindBySession((string?)call.Argument(0)));
        routes.AddOpen("POST", "main/create_user", CreateUser);
        routes.AddOpen("POST", "main/load_user", LoadUser);
        routes.Add("GET", "main/reload_user_data", request => ApiAnswer.Ok(new JObject
        {
            ["game_tokens"] = request.Player!.Tokens,
            ["total_exp_points"] = request.Player.ExperiencePoints,
        }));
        routes.Add("POST", "main/upsert_device_token", _ => ApiAnswer.Ok(new JObject()));
        routes.Add("POST", "users/reset_device", ResetDevice);
    }

    // The device's next visit creates another player.
    ApiAnswer ResetDevice(ApiRequest request)
    {
        state.Accounts.ForgetDevice((string?)request.Body["cur_device_id"] ?? "");
        return ApiAnswer.Ok(new JObject());
    }

    ApiAnswer CreateUser(ApiRequest request)
    {
        var device = (string?)request.Body["device_id"];
        if (string.IsNullOrEmpty(device)) return ApiAnswer.Refused(422, "device_id is missing");

        var known = state.Accounts.FindByDevice(device);
        var account = known ?? state.Accounts.Create(device, state.Options);
        var answer = new JObject
        {
            ["user"] = state.Features.OwnAccount(account, request.Server),
            ["user_settings"] = new JObject(),
            // New players read what their system does, until they choose.
            ["locale"] = known is null ? null : request.Locale,
        };
        return ApiAnswer.Json(known is null ? 201 : 200, answer) with { Session = state.Accounts.OpenSession(account) };
    }

    ApiAnswer LoadUser(ApiRequest request)
    {
        if (request.Player is not { } account)
        {
            // Tells the client to forget its session and to introduce itself anew.
            return ApiAnswer.Ok(new JObject { ["user"] = new JObject { ["pseudoid"] = "unknown" } });
        }
        return ApiAnswer.Ok(new JObject
        {
            ["user"] = state.Features.OwnAccount(account, request.Server),
            ["server_consts"] = constants.For(request.Server, (string?)request.Body["app_consts_md5"]),
            ["user_settings"] = SettingsFor(request),
            ["errors"] = new JArray(),
            ["release_notes"] = null,
            ["summary_page"] = null,
        });
    }

    JObject SettingsFor(ApiRequest request)
    {
        var settings = state.Features.Join(feature => feature.Settings(request));
        settings["addressable_catalogs_urls"] = content.Catalogues(request.Server);
        settings.Merge(state.Options.Settings, new() { MergeArrayHandling = MergeArrayHandling.Replace, MergeNullValueHandling = MergeNullValueHandling.Merge });
        return settings;
    }
}
