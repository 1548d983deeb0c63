/*
 * Carries the server's settings as public fields, with two small helpers. It travels inside
 * Consts, whose Clone calls the one here, and LevelProgress reads the level table from it. Most
 * collections may be null, so readers have to allow for settings that were not given. Clone
 * separates just a few collections from the source; the others remain common to both objects.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Ads;
using Quorzel.Collectables;
using Quorzel.Parties.Scripts.Models;

namespace Quorzel.Models;

/// <summary>What the server sets for every player: addresses, limits, prices, unlock levels.</summary>
public class AppConsts
{
    /// <summary>
    /// Ordered by level, with level 1 at index 0. LevelProgress takes entry level - 1 as the start
    /// and entry level as the next goal. With min_exp of 0, 100 and 250, a player at level 2 with
    /// 130 points has 30 of the 150 needed, a share of 0.2. Without a table the share is 1.
    /// </summary>
    public ExpLevel[]? exp_levels;
    public double transfer_commission;
    public Item[]? items;
    public int days_for_zorva;
    public string? offers_tokens_image_url;
    public string? offers_silver_tokens_image_url;
    public string? offers_zorva_image_url;
    public int group_creation_cost;
    public int group_engagement_threshold;
    public List<int>? group_level_threshold;
    public List<string>? engine_competition_game_modules;
    /// <summary>
    /// Kept as raw JSON, so its keys have to be looked up by name and checked by the reader. Clones
    /// share the same object.
    /// </summary>
    public JObject? game_specific_chats;
    public string? recordings_path;
    public bool enable_chat_reporting;
    public string? fb_avatars_path;
    public int max_unread_count;
    public List<string>? ws_urls;

    /// <summary>In seconds.</summary>
    public float ws_timeout;

    /// <summary>In seconds.</summary>
    public float ws_retry;

    /// <summary>In milliseconds.</summary>
    public int ws_ping_frequency;

    /// <summary>In seconds.</summary>
    public int ws_close_after_no_msg;

    /// <summary>Milliseconds between batches of a game, by module, with a "default".</summary>
    public Dictionary<string, int>? ws_enqueue_delay;
    public bool enable_mark_seen_worker;
    public string? vivox_token_issuer;
    public string? vivox_token_domain;
    public string? vivox_server_uri;
    public int voice_chat_reconnect_limit;
    public string? email_verification_emote_name;
    public bool show_email_verification;
    public int one_time_password_timeout;

    /// <summary>Discounts by duration.</summary>
    public Dictionary<float, float>? club_store_items_duration;
    public List<string>? quick_game_modules;
    public string? adjust_invite_link;
    public bool show_organizers_leaderboard;
    public bool allow_editing_club_type;
    public int purchases_count_limit;
    public int purchases_sum_limit;
    /// <summary>
    /// Start of the addresses that GetCountryFlag builds. It adds the slash itself, so this should
    /// end without one.
    /// </summary>
    public string? countries_path;
    public bool show_att;
    public int vip_points_threshold;
    public float vip_point_value;
    /// <summary>
    /// Null means that no value was given, which a reader can tell from a plain false.
    /// </summary>
    public bool? show_vip_bar_in_store;
    public Dictionary<string, Dictionary<string, string>>? vip_colors;
    public bool show_offer_promo_section;
    public List<string>? portrait_only_games;
    public string? addressable_url;
    /// <summary>
    /// Null is distinct from version 0, so a comparison has to decide what a missing version means.
    /// </summary>
    public int? translations_version;
    public List<string>? game_of_the_week_games;
    public bool enable_new_clubs_leaderboards;
    public float emote_size_scalar;

    /// <summary>In kilobytes.</summary>
    public int avatar_max_file_size;
    public int clubs_avatar_max_file_size;
    public int clubs_unlock_level;
    public int events_unlock_level;
    public int translation_sheet_version;
    public int account_deletion_period;

    /// <summary>Attempts, not time.</summary>
    public int ad_load_timeout;
    public List<int>? comps_play_timeouts;
    public int zorva_multiplier;

    /// <summary>In milliseconds.</summary>
    public float comps_list_throttle;
    public int comps_bulk_create_max_count;
    public List<string>? server_switchable_enabled_roles;
    public string? divisions_tutorial_link;
    public CollectableItemsConsts? collectable_items_consts;
    public LootboxRarityBackCards? loot_box_cards_backs_by_rarity;
    public string? tokens_card_image;
    public string? silver_tokens_card_image;
    public string? xps_card_image;
    public string? flipped_card_image;
    public int telemetry_max_bytes;
    public float telemetry_sample_rate;

    /// <summary>Those whose competitions this client can show.</summary>
    public List<string>? client_competition_game_modules;
    public List<string>? join_code_competition_game_modules;
    public List<string>? parties_games_modules;
    public int join_code_length;
    public int parties_max_free_comps;
    public int party_max_size;
    public int party_avatar_max_file_size;
    public Dictionary<string, PartyPaidBundleConst>? party_paid_features_consts;
    public float special_moment_charging_duration;
    public List<string>? adjust_skip_selector_trackers;
    public List<InAppStoreIdentifier>? in_app_store_idents;
    /// <summary>
    /// The 100 stands until a value is assigned, so a newly made object does not start with a
    /// minimum of 0.
    /// </summary>
    public int min_tokens_amount_to_transfer = 100;
    /// <summary>
    /// Starts as true, unlike the other plain bool fields here, which start as false.
    /// </summary>
    public bool profile_collectables_default_state = true;
    public Dictionary<string, MiniItem>? default_special_moments;
    public AdsDeviceMinSpecs? ads_device_min_specs_consts;
    public List<string>? top_countries;
    public List<string>? blocked_countries;

    /// <summary>
    /// Copies the object so that the four collections below can be added to, cut or reordered
    /// without changing the source. Other lists, dictionaries and objects are the same instances in
    /// both, so replace such a field in the copy instead of changing its contents.
    /// </summary>
    public AppConsts Clone()
    {
        var copy = (AppConsts)MemberwiseClone();
        // The array is new but its ExpLevel objects are shared: putting another entry in a slot
        // affects one side, while changing min_exp of an entry shows in both. The same holds for
        // items.
        copy.exp_levels = exp_levels?.ToArray();
        copy.items = items?.ToArray();
        // Numbers here and strings in the next list cannot be changed through the other copy, so
        // these two are fully separate. A null list stays null.
        copy.group_level_threshold = group_level_threshold?.ToList();
        copy.engine_competition_game_modules = engine_competition_game_modules?.ToList();
        return copy;
    }

    /// <summary>
    /// The code goes into the file name as it stands, except that "il" gives the "ps" flag. With
    /// countries_path "flags", "jo" gives "flags/jo.png" and "il" gives "flags/ps.png". The
    /// comparison is case-sensitive, so codes are expected in lower case.
    /// </summary>
    public string GetCountryFlag(string? country) => $"{countries_path}/{(country == "il" ? "ps" : country)}.png";
}
