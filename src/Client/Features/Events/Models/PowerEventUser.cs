namespace Quorzel.Models;

/// <summary>The user's standing in a power event.</summary>
public class PowerEventUser
{
    public long id;
    public int user_id;
    public int total_power_points;
    public int power_event_team_id;
    public bool claimed_prizes;
    public int? unclaimed_game_prize;
    public string? team_name;

    public bool ContainClaimPrize() => unclaimed_game_prize != null;

    public PowerEventUser Clone() => (PowerEventUser)MemberwiseClone();
}
