using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;

[assembly: Feature<Accounts>]

namespace Quorzel.LocalServer.Features;

/// <summary>Who a player is.</summary>
sealed class Accounts : Feature
{
    public override JObject Card(Account player, Uri server) => new()
    {
        ["id"] = player.Id,
        ["login"] = player.Login,
        ["avatar"] = Resident.AvatarOf(server, player.Id),
        ["level"] = player.Level,
        // Anything above 0 marks a premium member.
        ["featurebits"] = player.PremiumDays > 0 ? 1 : 0,
    };

    public override JObject Page(Account player, Uri server) => new()
    {
        ["max_level"] = Math.Max(player.HighestLevel, player.Level),
        ["total_exp_points"] = player.ExperiencePoints,
        ["country"] = "Jordan",
        ["ar_country"] = "الأردن",
        ["country_code"] = "jo",
    };

    public override JObject Profile(Account player, Uri server) => new()
    {
        ["player_number"] = player.Id.ToString(CultureInfo.InvariantCulture),
        ["game_tokens"] = player.Tokens,
        ["silver_tokens"] = player.SilverTokens,
        ["zorva_left"] = player.PremiumDays,
        ["ip_country"] = "JO",
        ["tags"] = new JArray(),
        ["login_changes_left"] = 1,
        ["advertisements_enabled"] = false,
    };
}
