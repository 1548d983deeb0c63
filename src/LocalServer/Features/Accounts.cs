using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Sockets;

[assembly: Feature<Accounts>]

namespace Quorzel.LocalServer.Features;

/// <summary>Who a player is, and where his account is used.</summary>
sealed partial class Accounts : Feature
{
    public override void AddRequests(RouteTable requests)
    {
        AddNames(requests);
        AddPictures(requests);
        requests.Add("GET", "users/devices", request =>
            ApiAnswer.Ok(
                new JObject
                {
                    ["devices"] = new JArray(
                        request
                            .Player!.Devices.OrderByDescending(device => device.LastSeen)
                            .Select(device => device.Describe(isThisOne: AccountStore.IsAt(device, request.Session!)))
                    ),
                }
            )
        );
        requests.Add("DELETE", "users/devices/{}", SignOut);
        requests.Add("POST", "users/delete_account", request =>
        {
            BeginAnew(State.Players.Others(request.Player!, request.Session!));
            return MarkDeleted(request.Player!, State.Time.GetUtcNow());
        });
        requests.Add("POST", "users/cancel_account_deletion", request => MarkDeleted(request.Player!, null));
        requests.Add("POST", "main/set_country", SetCountry);
    }

    public override JObject Constants(Uri server) =>
        new()
        {
            ["account_deletion_period"] = Account.DeletionTakesDays,
            ["avatar_max_file_size"] = LargestPicture,
            ["top_countries"] = new JArray("JO", "SA", "EG", "IQ", "SY", "LB", "PS", "AE", "KW"),
            ["email_verification_emote_name"] = "Happy",
            ["fb_avatars_path"] = new Uri(server, "pictures/people").AbsoluteUri,
        };

    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["enable_facebook_avatar"] = true,
            ["require_verification_for_avatar"] = true,
            ["show_facebook_signin"] = true,
            ["mobile_verification_enabled"] = true,
            ["show_devices_list"] = true,
            ["show_delete_account"] = true,
        };

    public override JObject Card(Account player, Uri server) =>
        new()
        {
            ["id"] = player.Id,
            ["login"] = player.Login,
            ["avatar"] = PictureOf(player, server),
            ["level"] = player.Level,
            // Anything above 0 marks a premium member.
            ["featurebits"] = player.PremiumDays > 0 ? 1 : 0,
        };

    public override JObject Page(Account player, Uri server) =>
        new()
        {
            ["max_level"] = Math.Max(player.HighestLevel, player.Level),
            ["total_exp_points"] = player.ExperiencePoints,
            ["country"] = Countries.Name(player.Country, isArabic: false),
            ["ar_country"] = Countries.Name(player.Country, isArabic: true),
            ["country_code"] = player.Country.ToLowerInvariant(),
        };

    public override JObject Profile(Account player, Uri server)
    {
        var account = new JObject
        {
            ["player_number"] = player.Id.ToString(CultureInfo.InvariantCulture),
            ["game_tokens"] = player.Tokens,
            ["silver_tokens"] = player.SilverTokens,
            ["zorva_left"] = player.PremiumDays,
            ["ip_country"] = Account.UsualCountry,
            ["deleted_at"] = player.DeletedAt,
            ["tags"] = NewerScreens ? [] : new JArray("vip_progress_bar_user"),
        };
        account.Merge(NameChange(player));
        account.Merge(PictureChange(player));
        return account;
    }

    ApiAnswer SignOut(ApiRequest request)
    {
        if (!State.Accounts.SignOut(request.Player!, request.PathValues[0], request.Session!))
            return ApiAnswer.NotFound;
        BeginAnew(State.Players.Of(request.Player!.Id).Where(client => State.Accounts.FindBySession(client.Session) is null));
        return ApiAnswer.Ok(new JObject());
    }

    /// <summary>The player is no longer there, whatever these clients do.</summary>
    static void BeginAnew(IEnumerable<PlayerConnection> clients)
    {
        foreach (var client in clients)
        {
            client.Push(["accountEnded", client.Player?.Id]);
            client.SignOut();
        }
    }

    ApiAnswer MarkDeleted(Account player, DateTimeOffset? since)
    {
        player.DeletedAt = since;
        Save();
        return ApiAnswer.Ok(new JObject());
    }

    ApiAnswer SetCountry(ApiRequest request)
    {
        var country = request.Body["country"]?.ToString().ToUpperInvariant() ?? "";
        if (!Countries.Exists(country))
            return ApiAnswer.Refused(422, request.Say("لا نعرف هذا البلد.", "We do not know this country."));
        Change(request.Player!, () => request.Player!.Country = country);
        return ApiAnswer.Ok(new JObject());
    }
}
