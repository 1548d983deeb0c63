using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<Home>]

namespace Quorzel.LocalServer.Features;

/// <summary>Banners and news, and which features home has a button for.</summary>
sealed class Home : Feature
{
    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["news_count"] = 2,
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

    public override JObject Profile(Account player, Uri server) =>
        new() { ["show_home_verification_banner"] = player.Proofs.Count == 0, ["home_verification_banner_url"] = "quorzel://settings" };

    static JObject Banner(ApiRequest visit, int id, string name, string link) =>
        new()
        {
            ["id"] = id,
            ["name"] = name,
            ["image_url"] = new Uri(visit.Server, $"pictures/banners/{name}.{(visit.Locale == "ar" ? "ar" : "en")}.png").AbsoluteUri,
            ["url"] = link,
            ["external_url"] = "",
        };
}
