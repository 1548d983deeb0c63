namespace Quorzel.Models;

/// <summary>A player's ranked record in one game.</summary>
public class UserRank
{
    public int? id;
    public int? points;
    public int? time_to_play;

    /// <summary>"1" for won, "0" for lost, "-1" for left.</summary>
    public string[]? latest_games;
    public int? games_played;

    public float GetWinPercentage() => Share("1");

    public float GetLosePercentage() => Share("0");

    public float GetLeavePercentage() => Share("-1");

    float Share(string result) =>
        latest_games is { Length: > 0 } ? latest_games.Count(game => game == result) / (float)latest_games.Length : 0;
}
