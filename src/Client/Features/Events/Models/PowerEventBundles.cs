namespace Quorzel.Models;

/// <summary>An entry ticket on sale, with what it grants.</summary>
public class PowerEventTickets : RewardBundle
{
    public int id;
    public int power_event_id;
    public int price;
    public string? name;
    public string? color_1;
    public string? color_2;
    public int power_points;

    /// <summary>Bought to play at once.</summary>
    public bool pay_to_win;

    public bool ContainPowerPoints() => power_points > 0;

    public bool ContainColor() => color_1 != null && color_2 != null;
}

public class PowerEventPrizes : RewardBundle
{
    public int min_power_points;
    public bool losing_team;
}

/// <summary>The prize for a band of ranks, both ends included.</summary>
public class PowerEventLeaderBoardPrizes : RewardBundle
{
    public int minimum_rank;
    public int maximum_rank;
}
