using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Accounts;

/// <summary>A player's account, as the player's own client is told of it.</summary>
static class UserView
{
    public static JObject Of(Account account, Uri server) => new()
    {
        ["id"] = account.Id,
        ["login"] = account.Login,
        ["avatar"] = Resident.AvatarOf(server, account.Id),
        ["player_number"] = account.Id.ToString(System.Globalization.CultureInfo.InvariantCulture),
        ["level"] = Levels.Of(account.ExperiencePoints),
        ["max_level"] = Levels.Highest,
        ["total_exp_points"] = account.ExperiencePoints,
        ["game_tokens"] = account.Tokens,
        ["silver_tokens"] = account.SilverTokens,
        ["zorva_left"] = account.PremiumDays,
        ["country"] = "Jordan",
        ["ar_country"] = "الأردن",
        ["country_code"] = "jo",
        ["ip_country"] = "JO",
        ["tags"] = new JArray(),
        ["login_changes_left"] = 1,
        ["advertisements_enabled"] = false,
    };
}
