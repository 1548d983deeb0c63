using Newtonsoft.Json.Linq;

namespace Quorzel.Models;

/// <summary>A player's progress in an event.</summary>
public class GameEventUser
{
    public long id;
    public MinUser? user;
    public int game_event_id;
    public int wins;
    public int total_wins;
    public int total_score;
    public int losses;
    public int lives;
    public int revivals;
    public JArray? claimed_prizes;
    public string? selected_game_module;
    public int? selected_num_seats;
    public bool can_revive_using_ad_views;
    public ProgressiveAdsDetails? progressive_ads_details;

    public GameEventUser Clone()
    {
        var copy = (GameEventUser)MemberwiseClone();
        copy.user = user?.Clone();
        return copy;
    }

    /// <summary>Ads needed and watched to refill the hearts.</summary>
    public class ProgressiveAdsDetails
    {
        public int? max_views;
        public int current_views;
    }
}
