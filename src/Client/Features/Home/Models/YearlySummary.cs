namespace Quorzel.Models;

/// <summary>The user's year in figures. Shares run from 0 to 1.</summary>
public class YearlySummary
{
    public int game_events_finished;
    public int events_Played;
    public int xps;
    public int tokens;
    public int comps_won;
    public int comps_games_won;
    public int games_played;
    public float win_rate;
    public float partering_games;
    public float solo_games;

    /// <summary>In the order of <see cref="fav_games"/>.</summary>
    public float[]? fav_games_win_rate;
    public string[]? fav_games;
    public User[]? top_3_friends;
    public int friends_this_year;
    public int collected_emotes;
    public int total_emotes;

    public YearlySummary Clone() => (YearlySummary)MemberwiseClone();
}
