using Quorzel.Models;

namespace Quorzel.Parties.Scripts.Models;

/// <summary>A party's week.</summary>
public class PartyStatsResponse
{
    public PartyStats? party_stats;
    public UserStats? user_stats;

    /// <summary>Whoever is named below by id.</summary>
    public List<MinUser> users_info = [];

    /// <summary>In seconds.</summary>
    public int week_ends_in;

    public MinUser? GetUserInfo(long userId) => users_info.Find(user => user.id == userId);
}

public class PartyStats
{
    public int total_competitions;
    public ConsecutiveWins? consecutive_wins;
    public List<TopPlayer> top_players = [];
    public List<BestPartner> best_partners = [];
}

public class ConsecutiveWins
{
    public List<long> users_ids = [];
    public int best_consecutive_wins;
}

public class TopPlayer
{
    public long user_id;
    public int total_competition_wins;
    public List<GameStat> competition_game_stats = [];
    public int rank;
}

public class BestPartner
{
    public long user_id;
    public long partner_id;
    public int wins;
    public List<GameStat> game_stats = [];
}

/// <summary>The player's own week.</summary>
public class UserStats
{
    public int played_games;
    public int best_consecutive_wins;
    public float wins_percentage;
    public List<OpponentRecord> opponent_records = [];
}

public class OpponentRecord
{
    public long opponent_id;
    public int wins_against;
    public int losses_against;
    public List<GameStat> game_stats = [];
}

public class GameStat
{
    /// <summary>The game's module.</summary>
    public string? gm;
    public int wins;
    public int losses;
}
