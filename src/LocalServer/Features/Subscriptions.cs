using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<Subscriptions>]

namespace Quorzel.LocalServer.Features;

/// <summary>The tiers that players can subscribe to. Some residents wear one.</summary>
sealed class Subscriptions : Feature
{
    static readonly Tier[] tiers =
    [
        new("silver", "فانوس", "Lantern", 500, ["#D8F3EC", "#6FC3B2"], ["#2C8478", "#BFE9DF"], ["#2C8478", "#1A5A52", "#0C3F3A"]),
        new("gold", "نجمة", "Star", 1200, ["#FFE9A8", "#D9982B"], ["#D9982B", "#FFE08A"], ["#3A6C98", "#254E73", "#16324E"]),
        new("royal", "تاج", "Crown", 3000, ["#FFD0DF", "#E0678F"], ["#8A2C50", "#FFB3CB"], ["#8A2C50", "#61193D", "#3A0C2C"]),
    ];

    static readonly Dictionary<long, string> worn = new() { [11] = "royal", [13] = "gold", [15] = "gold", [18] = "silver", [21] = "silver" };

    public override JObject Settings(ApiRequest visit) => new()
    {
        ["premium_subscriptions"] = true,
        ["subscriptions"] = new JArray(tiers.Select((tier, i) => tier.Describe(i + 1, visit))),
    };

    public override JObject Card(Account player, Uri server) => new() { ["subscription_tier"] = worn.GetValueOrDefault(player.Id) };

    /// <param name="Name">From above to below, as the login is written.</param>
    sealed record Tier(string Key, string Arabic, string English, int DailyTokens, string[] Name, string[] Glow, string[] Card)
    {
        public JObject Describe(int number, ApiRequest visit) => new()
        {
            ["id"] = number,
            ["tier"] = Key,
            ["translated_tier"] = visit.Say(Arabic, English),
            ["tier_order"] = number,
            ["purchasable"] = true,
            ["daily_tokens"] = DailyTokens,
            ["image"] = new Uri(visit.Server, $"pictures/tiers/{Key}.png").AbsoluteUri,
            ["login_gradient"] = Name.ToJson(),
            ["name_icon_gradient"] = Name.ToJson(),
            ["profile_gradient"] = Glow.ToJson(),
            ["details_bg_gradient"] = Card.ToJson(),
            ["price_bg_gradient"] = Name.ToJson(),
            ["banner_gradient"] = Glow.ToJson(),
            ["name_icon_image"] = new Uri(visit.Server, $"pictures/tiers/{Key}.png").AbsoluteUri,
            ["prize_info"] = new JArray(visit.Say($"{DailyTokens} توكنز كل يوم", $"{DailyTokens} tokens every day"), visit.Say("اسم ملوّن وإطار متحرك", "A coloured name and a moving frame")),
        };
    }
}
