namespace Quorzel.Models;

/// <summary>A row of any leaderboard.</summary>
public class LeaderboardUser
{
    public long user_id;

    /// <summary>The same person within the season.</summary>
    public int zozura_user_id;
    public string? login;
    public string? avatar;
    public string? rank;
    public int score;
    public int? points;
    public string? badge;
    public int? featurebits;

    /// <summary>The JSON text of <see cref="ActiveCustomItems"/>.</summary>
    public string? active_custom_items;
    public string? subscription_tier;

    public LeaderboardUser Clone() => (LeaderboardUser)MemberwiseClone();

    public bool IsMyUser() => user_id == SignedIn.User?.id;

    /// <summary>Describes the given row, not this one.</summary>
    public MinUser ToMinUser(LeaderboardUser entry) =>
        new()
        {
            id = entry.user_id,
            login = entry.login,
            avatar = entry.avatar,
            active_custom_items = entry.active_custom_items,
            featurebits = entry.featurebits,
            subscription_tier = entry.subscription_tier,
        };
}
