namespace Quorzel.Models;

/// <summary>A contest between teams, in full.</summary>
public class PowerEvent : MiniPowerEvent
{
    public string? name;
    public string? description;
    public string? game_module;
    public string? banner_image;
    public int num_seats;
    public DateTime shown_at;

    /// <summary>By power points; the losing team's is among them.</summary>
    public List<PowerEventPrizes>? prizes;
    public bool zorva_only;
    public bool clubs_only;
    public bool first_two_winners;
    public bool has_leaderboard;
    public bool full_length_games;

    /// <summary>Only the scores are new.</summary>
    public bool is_scores_update;
    public int min_level;
    public List<PowerEventTeam>? teams;
    public List<PowerEventTickets>? entry_tickets;
    public List<PowerEventLeaderBoardPrizes>? leaderboard_prizes;

    public PowerEventTickets? GetTicketById(long ticketId) => entry_tickets?.Find(ticket => ticket.id == ticketId);

    public PowerEventTeam? GetTeamById(int teamId) => teams?.Find(team => team.id == teamId);

    public float GetTimerOnMinutes() => time_left / 60;

    public bool IamWinner(int teamId) => winning_team == teamId;

    public bool ContainLoosePrize() => prizes?.Exists(prize => prize.losing_team) == true;

    public PowerEventLeaderBoardPrizes? GetLeaderBoardPrizeByRank(int rank) =>
        leaderboard_prizes?.Find(prize => prize.minimum_rank <= rank && rank <= prize.maximum_rank);

    /// <summary>Copies the event itself, without the user's standing, the winner and the prizes by points.</summary>
    public new PowerEvent Clone()
    {
        var copy = (PowerEvent)MemberwiseClone();
        copy.winning_team = 0;
        copy.index_image = null;
        copy.tutorial_link = null;
        copy.user_joined = false;
        copy.blog_link = null;
        copy.power_event_user = null;
        copy.prizes = null;
        return copy;
    }
}
