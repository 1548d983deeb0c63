using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.AchievementsState>]

namespace Quorzel;

/// <summary>Which badges there are.</summary>
public sealed class AchievementsState : Slice<AchievementsState>
{
    public List<BadgeGroup> badges_groupes = [];

    /// <summary>The picture of each badge, by its id.</summary>
    public Dictionary<int, string?> badges_hash = [];
}
