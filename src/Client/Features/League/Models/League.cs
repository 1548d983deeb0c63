namespace Quorzel.Models;

/// <summary>The season of ranked play.</summary>
public class League
{
    public int id;
    public bool active;

    /// <summary>Seconds until ranked play opens or closes, at <see cref="ReceivedAt"/>.</summary>
    public string? time_to_active;

    /// <summary>By the wall clock; filled by the client.</summary>
    [Newtonsoft.Json.JsonIgnore]
    public DateTime ReceivedAt { get; set; }

    /// <summary>The hours of play, a text for each.</summary>
    public string[]? intervals;
    public string? banner_en;
    public string? banner_ar;
    public string? web_url;

    /// <summary>Unix time in seconds.</summary>
    public int ends_at;
    public int prize;
    public int? min_level;
    public bool has_codes;

    public bool leagueEnded() => ends_at < new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds();

    public League Clone()
    {
        var copy = (League)MemberwiseClone();
        copy.intervals = intervals?.ToArray();
        return copy;
    }
}

public class LeagueLeaderboard
{
    public LeaderboardUser[]? leaderboard;
    public LeaderboardUser[]? countryLeaderboard;

    /// <summary>The user's own row.</summary>
    public LeaderboardUser? my_rank;
    public string? local_rank;

    public LeagueLeaderboard Clone() =>
        new()
        {
            leaderboard = leaderboard?.Select(row => row.Clone()).ToArray(),
            countryLeaderboard = countryLeaderboard?.Select(row => row.Clone()).ToArray(),
            my_rank = my_rank?.Clone(),
            local_rank = local_rank,
        };
}

public class LeagueProfile
{
    public int id;
}

/// <summary>What a search for a ranked game may take.</summary>
public class ZozuraCountdown
{
    public int leagueId;
    public int findingMatchEstTime;
    public bool isHighRanked;

    public ZozuraCountdown Clone() => (ZozuraCountdown)MemberwiseClone();
}
