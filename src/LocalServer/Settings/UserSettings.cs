using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Settings;

/// <summary>The switches that a player's client is given; all others stay off.</summary>
static class UserSettings
{
    static readonly string[] Phrases =
    [
        "game_chat.msgs.sorry", "game_chat.msgs.faster", "game_chat.msgs.thank_you", "game_chat.msgs.nice_move",
        "game_chat.msgs.congrats", "game_chat.msgs.why", "game_chat.msgs.laugh", "game_chat.msgs.its_ok",
        "game_chat.msgs.hard_luck",
    ];

    public static JObject For(Uri server, string locale) => new()
    {
        ["use_new_routes_management"] = false,
        ["easy_save_cache_files"] = true,
        ["new_game_summary"] = true,
        ["new_player_turn"] = true,
        ["new_ingame_cards_stacker"] = true,
        ["user_interface_sounds"] = true,
        ["splash_image"] = "",
        ["addressable_catalogs_urls"] = new JArray(),
        ["radio_stations"] = new JArray(),
        ["default_emotes_names"] = new[] { "Happy", "Sad", "SmileWithTeeth", "Angry", "Confused" }.ToJson(),
        ["preload_user_emotes"] = true,
        ["default_chat_phrases"] = new JArray(Enumerable.Range(1, Phrases.Length)),
        ["quick_chat_phrases"] = new JArray(Phrases.Select((phrase, i) => new JObject
        {
            ["id"] = i + 1,
            ["content"] = phrase,
            ["country"] = "",
            ["zorva_only"] = false,
        })),
        ["shown_competitions_game_modules"] = NewPlayer.Games.ToJson(),
        ["quick_access_carousel_competitions"] = false,
        ["safe"] = new JObject
        {
            ["id"] = 1,
            ["tokens"] = 3_200,
            ["minimum_amount_to_purchase"] = 2_000,
            ["maximum_amount"] = 10_000,
            ["store_identifier"] = "",
            ["value"] = "150",
            ["criterias"] = new JArray(new JObject { ["amount"] = 50 }),
        },
        ["offers_count"] = 1,
        ["events_count"] = 4,
        ["news_count"] = 2,
        ["show_homepage_blog_icon"] = true,
        ["features_gift_road_level_unlocked"] = 8,
        ["features_piggy_bank_level_unlocked"] = 4,
        ["features_packs_level_unlocked"] = 10,
        ["show_home_gift_road_icon"] = true,
        ["show_home_piggy_bank_icon"] = true,
        ["show_home_packs_icon"] = true,
        ["banners"] = new JArray(
            Banner(server, locale, 1, "thursday_night", "quorzel://competitions"),
            Banner(server, locale, 2, "clubs", "quorzel://clubs")),
    };

    static JObject Banner(Uri server, string locale, int id, string name, string link) => new()
    {
        ["id"] = id,
        ["name"] = name,
        ["image_url"] = new Uri(server, $"pictures/banners/{name}.{(locale == "ar" ? "ar" : "en")}.png").AbsoluteUri,
        ["url"] = link,
        ["external_url"] = "",
    };
}
