using System.Globalization;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A place in a ranking of players.</summary>
/// <param name="Rank">As it is shown; empty without one.</param>
/// <param name="Score">Points or wins.</param>
sealed record RankedPlayer(string Rank, MinUser Player, int Score)
{
    /// <summary>Beside the wins, if the ranking tells it.</summary>
    public float? WinRatio { get; init; }

    /// <summary>1 to 3 where the best have medals.</summary>
    public int? Medal { get; init; }

    /// <summary>What this place wins is told above the button given; none if it wins nothing.</summary>
    public Action<SceneObject>? TellPrize { get; init; }

    /// <summary>Other places win something: the numbers stay in their column.</summary>
    public bool HasPrizes { get; init; }

    public bool IsMyUser => SignedIn.Is(Player);

    /// <summary>Of a ranking that counts the places itself.</summary>
    public static RankedPlayer Of(LeaderboardUser user) => new(user.rank ?? "", user.ToMinUser(user), user.score);

    /// <param name="place">From 1, where the ranking is only in order.</param>
    public static RankedPlayer Of(LeaderboardUser user, int place) => Of(user) with { Rank = place.ToString(CultureInfo.InvariantCulture) };
}
