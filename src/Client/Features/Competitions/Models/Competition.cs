using Newtonsoft.Json.Linq;

namespace Quorzel.Models;

/// <summary>A tournament of tables played in rounds, organised by a player, a club, a party or the system.</summary>
public partial class Competition
{
    public long id;
    public int rapid_competition_id;
    public Sponsor? sponsor;
    public string? game_module;

    /// <summary>0 not started, -1 finished.</summary>
    public int? round;
    public int? num_seats;
    public int? entry_fee;
    public int? prize;
    public bool? manual_start;
    public Group? group;
    public int? seats_per_comp_game;

    /// <summary>The creator. The id -1 marks a competition of the system, named by <see cref="name_term"/>.</summary>
    public MinUser? user;

    /// <summary>Unix seconds.</summary>
    public int? start_time;

    /// <summary>Unix seconds.</summary>
    public int? must_start_before;
    public bool? play_now;
    public double? sort_index;
    public int? filled_seats;
    public string? name;
    public string? name_term;
    public bool? mine;
    public int players_threshold;
    public DateTime? updated_at;
    public bool allow_comp_chat;
    public JArray? result;
    public int play_timeout;
    public DateTime? start_date;
    public int? round_hour;
    public int num_rounds;
    public MinUser? organizer;
    public string? state;
    public DateTime? on_hold_ends_at;
    public DateTime? play_now_ends_at;
    public DateTime? ends_at;
    public bool? auto_start;
    public bool? auto_accept;
    public bool? auto_shuffle;
    public DateTime? dispute_ends_at;
    public DateTime? org_frozen_ends_at;
    public bool? hide_players;
    public int? final_score;
    public List<CompetitionUser>? join_requests;
    public List<CompetitionLog>? competition_logs;
    public bool? i_am_organizer;
    public bool? i_am_moderator;
    public List<CompetitionGame>? competition_games;
    public List<CompetitionUser>? players;
    public List<CompetitionOrganizerAction>? organizer_actions;
    public List<CompetitionUser>? competition_users;
    public bool? system_shuffled;
    public bool hide_invite_button;

    /// <summary>Set by the client, to list an event among the competitions.</summary>
    public MinGameEvent? duvaEvent;
    public bool? rapid_competition;
    public bool? ads_competition;
    public bool? quick;
    public bool? new_complain_system_enabled;
    public CompetitionComplain? user_competition_complaint;
    public RematchInfo? rematch_info;
    public ProgressiveAdsDetails? progressive_ads_details;
    public RewardBundle? reward_bundle;
    public int? division_points;
    public PoolOptions? pool_options;
    public List<long>? ai_character_ids;
    public bool? with_ai_partnering;
    public bool? locked;
    public int? current_streak_count;
    public int? daily_limit;
    public bool join_code_competition;
    public string? join_code;
    public RoomData? room_data;
    public bool no_group_xps;
    public bool? allow_change_seats;
    public bool? party_paid_feature_competition;
    public bool? party_competition;
    public bool? close_doubled_cards;
    public bool? direct_mode;
    public JObject? game_options;

    /// <summary>What its game is played by, by the key of the choice. The oldest choices may stand by themselves.</summary>
    public JToken? Chosen(string key)
    {
        var chosen = game_options?[key]
            ?? key switch
            {
                "final_score" => final_score,
                "close_doubled_cards" => close_doubled_cards,
                "direct_mode" => direct_mode,
                _ => null,
            };
        return chosen is { Type: not JTokenType.Null } ? chosen : null;
    }
}
