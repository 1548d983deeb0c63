namespace Quorzel.Models;

/// <summary>A badge that the player has just earned.</summary>
public class BadgeClaimed
{
    public int badge_group_id;
    public int badge_id;

    /// <summary>The player's, in the group.</summary>
    public int progress;
}

public class ProgressionList
{
    public List<AchievementsProgressionData> badges_progress = [];
}

public class AchievementsProgressionData
{
    public int badge_group_id;
    public int progress;
}
