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
        {
            call.Connection.Session = $"{call.Argument(0)}";
            call.Connection.Player = state.Accounts.FindBySession(call.Connection.Session);
            call.Connection.ReadsEnglish = (string?)call.Argument(1)?["locale"] == "en";
            state.Belongings.CatchUp(call.Connection);
        });
        calls.Add("location", "set_location", call => call.Connection.Place = call.Arguments);
        routes.AddOpen("POST", "main/create_user", CreateUser);
        routes.AddOpen("POST", "main/load_user", LoadUser);
        routes.Add("GET", "main/reload_user_data", request =>
            ApiAnswer.Ok(new JObject { ["game_tokens"] = request.Player!.Tokens, ["total_exp_points"] = request.Player.ExperiencePoints })
        );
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
        if (string.IsNullOrEmpty(device))
            return ApiAnswer.Refused(422, "device_id is missing");

        var known = Present(state.Accounts.FindByDevice(device));
        var account = known ?? state.Accounts.Create(state.Options);
        var session = state.Accounts.OpenSession(account);
        Welcome(account, session, request);
        var answer = new JObject
        {
            ["user"] = state.Belongings.Show(account, session, request.Server),
            ["user_settings"] = new JObject(),
            // New players read what their system does, until they choose.
            ["locale"] = known is null ? null : request.Locale,
        };
        return ApiAnswer.Json(known is null ? 201 : 200, answer) with { Session = session };
    }

    ApiAnswer LoadUser(ApiRequest request)
    {
        if (Present(request.Player) is not { } account)
        {
            // Tells the client to forget its session and to introduce itself anew.
            return ApiAnswer.Ok(new JObject { ["user"] = new JObject { ["pseudoid"] = "unknown" } });
        }
        Welcome(account, request.Session!, request);
        return ApiAnswer.Ok(
            new JObject
            {
                ["user"] = state.Belongings.Show(account, request.Session!, request.Server),
                ["server_consts"] = constants.For(request.Server, (string?)request.Body["app_consts_md5"]),
                ["user_settings"] = SettingsFor(request),
                ["errors"] = new JArray(),
                ["release_notes"] = null,
                ["summary_page"] = null,
            }
        );
    }

    /// <summary>None for an account whose time has come: it is forgotten.</summary>
    Account? Present(Account? account)
    {
        if (account?.DeletedAt + state.Hurried(TimeSpan.FromDays(Account.DeletionTakesDays)) is not { } end || end > state.Time.GetUtcNow())
            return account;
        state.Accounts.Remove(account!);
        return null;
    }

    void Welcome(Account account, string session, ApiRequest request)
    {
        if ((string?)request.Body["device_id"] is not { Length: > 0 } id)
            return;
        var device = state.Accounts.Welcome(account, session, id);
        device.Model = (string?)request.Body["device_model"] ?? device.Model;
        device.System = (string?)request.Body["os_version"] ?? device.System;
        device.Platform = (string?)request.Body["platform"] ?? device.Platform;
        (device.Address, device.LastSeen) = (request.Sender, state.Time.GetUtcNow());
        state.Accounts.Save();
    }

    JObject SettingsFor(ApiRequest request)
    {
        var settings = state.Features.Join(feature => feature.Settings(request));
        settings["addressable_catalogs_urls"] = content.Catalogues(request.Server);
        settings.Merge(
            state.Options.Settings,
            new() { MergeArrayHandling = MergeArrayHandling.Replace, MergeNullValueHandling = MergeNullValueHandling.Merge }
        );
        return settings;
    }
}
