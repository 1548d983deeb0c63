using Newtonsoft.Json.Linq;

namespace Quorzel.Models;

/// <summary>A challenge of several levels played with a limited number of hearts.</summary>
public class GameEvent
{
    public int id;
    public string? name;
    public string? game_module;
    public int num_seats;
    public string? description;
    public string? state;
    public int entry_fee;
    public int num_levels;
    public DateTime starts_at;
    public DateTime ends_at;
    public bool zorva_only;
    public bool clubs_only;
    public int initial_lives;
    public int max_lives;
    public int revival_cost;
    public int min_level;
    public int max_revivals;

    /// <summary>Lists of reward bundles by level.</summary>
    public JObject? levels_reward_bundles;
    public List<EventsAdditionalPrize>? ads_prizes;
    public JArray? final_prize;
    public string? banner_image;
    public string? index_image;
    public bool retake_event;
    public bool has_leaderboard;
    public bool has_entry_code;
    public bool full_length_games;
    public string? tutorial_link;
    public bool allow_gifting_hearts;
    public int heart_request_threshold;
    public bool is_duva_event;
    public List<List<string>>? game_modules;
    public List<GameEventLeaderboardItem>? leaderboard;
    public GameEventLeaderboardItem? current_user_data;
    public List<GameEventLeaderboardPrizes>? leaderboard_prizes;
    public int ads_revival_lives;
    public bool tokens_revival_allowed;

    public GameEventLeaderboardPrizes? GetLeaderBoardPrizeByRank(int rank) =>
        leaderboard_prizes?.Find(band => band.minimum_rank <= rank && rank <= band.maximum_rank);

    public GameEvent Clone()
    {
        var copy = (GameEvent)MemberwiseClone();
        copy.leaderboard = leaderboard?.ToList();
        copy.leaderboard_prizes = leaderboard_prizes?.ToList();
        return copy;
    }

    /// <summary>An extra prize of a level, which watching ads unlocks.</summary>
    public class EventsAdditionalPrize
    {
        public int level;
        public RewardBundle? reward_bundle;
        public Ads.ProgressiveAdsDetails? progressive_ads_details;
        public bool available;
        public bool claimed;
    }
}
