/*
 * Holds everything known of one account as public fields, most of them optional because a profile
 * need not carry them all. The other half of the class clones it, derives the emote lists and
 * converts it to a Coplayer; MinUser takes the compact part. Several fields hang together, such as
 * the emotes with their names and versions, and have to be changed together.
 */
using Quorzel.Divisions;
using Quorzel.Shared.UI.Popups;
using Quorzel.Store.Subscriptions;

namespace Quorzel.Models;

/// <summary>An account in full: the signed-in player's own, or another's profile.</summary>
public partial class User
{
    public long id;
    public string? login;
    public string? email;
    public string? avatar;
    public string? high_quality_avatar;
    public int game_tokens;
    /// <summary>
    /// Counted over all levels. LevelProgress.Of expects such a total and subtracts the start of
    /// the level itself.
    /// </summary>
    public int total_exp_points;
    /// <summary>
    /// IsZorva compares this with 0, and a null fails that comparison: 3 gives true, while 0 and
    /// null give false.
    /// </summary>
    public int? zorva_left;
    /// <summary>
    /// Null means not given; ToCoPlayer turns it into 0, after which the two cannot be told apart.
    /// </summary>
    public int? featurebits;
    public int level;
    public int max_level;
    public string? fb_uid;
    public bool has_fb;
    public int login_changes_left;
    public int change_login_items;
    public DateTime? last_login_change;
    public int change_login_cost;
    public bool free_login_change;
    public string? country;
    public string? country_code;
    public string? ar_country;
    public Group? group;
    public string[]? default_games;
    /// <summary>
    /// Null here turns into an empty dictionary in a clone, so test for both when asking whether
    /// there are badges.
    /// </summary>
    public Dictionary<string, string>? badges;
    /// <summary>
    /// Clone does not copy this list, so adding to it through a clone also changes the source.
    /// </summary>
    public List<int>? profile_badges;
    /// <summary>
    /// Text, unlike last_login_change, so it must be parsed before it is compared with a time.
    /// </summary>
    public string? chat_ban_till;

    /// <summary>The JSON text of <see cref="ActiveCustomItems"/>.</summary>
    public string? active_custom_items;
    public string? role;
    public int news_count;
    public string? comps_ban_till;
    public int? quorzel_time;
    public string[]? tags;
    public List<string>? popular_games;
    public List<GameBanner>? games_banners;
    /// <summary>
    /// A clone gets its own list but the same ticket objects.
    /// </summary>
    public List<CompetitionTicket>? competition_tickets;

    /// <summary>Taken from the emotes owned, as the versions.</summary>
    public List<string>? emote_items_names;
    public Dictionary<string, int>? emote_items_versions;
    /// <summary>
    /// Source of the two fields above. Call ListEmotes after changing it, or names and versions
    /// keep describing the old emotes. Clones share this list.
    /// </summary>
    public List<MiniEmote>? emote_items;
    public UserRank[]? user_ranks;
    public int voice_chat_tickets;
    public Dictionary<string, string>? connected_auths;
    /// <summary>
    /// Null means that nothing was said, which is not the same as an unverified address.
    /// </summary>
    public bool? email_verified;
    public string? ip_country;
    public bool is_reseller;
    public bool check_fraud;
    public int purchases_count;
    public int purchases_sum;
    public int vip_points;
    public List<GroupJoinRequest>? group_join_requests;
    public string? player_number;

    /// <summary>Counts by item id.</summary>
    public Dictionary<int, int>? game_items;
    public Item? default_profile_cover;
    public Item? default_card_back;
    public Group? group_for_guest;
    public long? group_guest_id;
    public bool free_avatar_change;
    public int change_avatar_cost;
    public int change_avatar_items_count;
    public DateTime? deleted_at;
    public List<string>? home_hidden_games;
    public List<string>? beta_games;
    /// <summary>
    /// Starts as true, so accounts built by ToUser have it on although an IPlayer says nothing of
    /// it.
    /// </summary>
    public bool advertisements_enabled = true;
    public bool purchase_blocked;
    public bool show_home_verification_banner;
    public string? home_verification_banner_url;
    public SocialGiftingModels.GiftsSettings? gifting_settings;
    public string? tokens_change_source;
    public Competition? suggested_competition;
    public QuickCompetitionCarouselData? suggested_competitions;
    public List<long>? comps_with_active_games;
    public SubscriptionInfo? my_subscription;
    /// <summary>
    /// The tier as plain text, which MinUser copies; my_subscription stays with the full account.
    /// </summary>
    public string? subscription_tier;
    public DivisionTitle? division_title;
    public bool? appears_offline;
    public int silver_tokens;

    /// <summary>Counts by item id.</summary>
    public Dictionary<int, int>? collectables;
    public bool collections_red_dot_enabled;
    public XpsData? xps_data;

    /// <summary>Filled by the client.</summary>
    public XpsLogResponse? xpsLogs;

    /// <summary>Filled by the client.</summary>
    public List<Group>? deletedClubsList;
    /// <summary>
    /// Shared between clones: changing a section's order or enabled flag in one changes it in the
    /// other.
    /// </summary>
    public ProfileSettings? profile_settings;
    public string? bio;
    public string? masked_mobile_number;

    /// <summary>A premium member whose days are not over.</summary>
    public bool IsZorva() => zorva_left > 0;
}
