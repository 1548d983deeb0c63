using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<Home>]

namespace Quorzel.LocalServer.Features;

/// <summary>Banners and news, and which features home has a button for.</summary>
sealed class Home : Feature
{
    /// <summary>How long the clients of a player who has just come are still told to ask.</summary>
    static readonly TimeSpan Coming = TimeSpan.FromMinutes(1);

    public override JObject Settings(ApiRequest visit)
    {
        if (visit.Player is { } player && !WasAskedToday(player))
        {
            RecordOf<Asked>(player).At = Now;
            Save();
        }
        return new()
        {
            ["news_count"] = 3,
            ["show_homepage_blog_icon"] = true,
            ["ftue_user_journey"] = true,
            ["features_gift_road_level_unlocked"] = 8,
            ["features_piggy_bank_level_unlocked"] = 4,
            ["features_packs_level_unlocked"] = 10,
            ["show_home_gift_road_icon"] = true,
            ["show_home_piggy_bank_icon"] = true,
            ["show_home_packs_icon"] = true,
            ["banners"] = new JArray(
                Banner(visit, 1, "thursday_night", "quorzel://competitions"),
                Banner(visit, 2, "clubs", "quorzel://clubs")
            ),
        };
    }

    public override JObject Profile(Account player, Uri server) =>
        new()
        {
            ["show_home_verification_banner"] =
                player.Proofs.Count == 0 && (!WasAskedToday(player) || Now - RecordOf<Asked>(player).At < Coming),
            ["home_verification_banner_url"] = "quorzel://settings",
        };

    DateTimeOffset Now => State.Time.GetUtcNow();

    bool WasAskedToday(Account player) => RecordOf<Asked>(player).At?.UtcDateTime.Date == Now.UtcDateTime.Date;

    static JObject Banner(ApiRequest visit, int id, string name, string link) =>
        new()
        {
            ["id"] = id,
            ["name"] = name,
            ["image_url"] = new Uri(visit.Server, $"pictures/banners/{name}.{(visit.Locale == "ar" ? "ar" : "en")}.png").AbsoluteUri,
            ["url"] = link,
            ["external_url"] = "",
        };

    /// <summary>To prove who one is. Once a day is enough.</summary>
    sealed class Asked
    {
        public DateTimeOffset? At { get; set; }
    }
}
