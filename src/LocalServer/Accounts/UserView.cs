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
        ["default_games"] = account.FavouriteGames.ToJson(),
        ["popular_games"] = NewPlayer.Games.ToJson(),
        ["active_custom_items"] = "",
        ["default_card_back"] = new JObject { ["asset_name"] = "card_back_night", ["applies_on"] = "card_back" },
        ["group_join_requests"] = new JArray(),
        ["emote_items"] = new JArray(),
        ["tags"] = new JArray(),
        ["login_changes_left"] = 1,
        ["advertisements_enabled"] = false,
    };
}
