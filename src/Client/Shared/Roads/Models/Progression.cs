using Quorzel.Models;

namespace Quorzel.Shared.UI.ApplicationRoads.Models;

/// <summary>A road of milestones, each of which gives something. Missions and invitations have one.</summary>
public class Progression
{
    public int id;
    public string? name;

    /// <summary>In the order of their thresholds: the last one ends the road.</summary>
    public ProgressionMilestone[] milestones = [];

    public virtual int GetMilestoneRequiredPoints(int index) => milestones[index].threshold;

    public virtual int GetLastMilestoneThreshold() => GetMilestoneRequiredPoints(milestones.Length - 1);

    /// <summary>Where it stands on the road, from 0 to 1.</summary>
    public float GetMilestonePercentage(int index) => (float)GetMilestoneRequiredPoints(index) / GetLastMilestoneThreshold();

    public List<float> GetMilestonesPercentages() => [.. milestones.Select((_, index) => GetMilestonePercentage(index))];

    public virtual bool FinishedMilestone(ProgressionUser? user, int index) => user?.progress >= GetMilestoneRequiredPoints(index);

    public virtual bool ClaimedMilestone(ProgressionUser? user, int index) => user?.claimed_rewards?.Contains(milestones[index].id) == true;

    /// <summary>The first that the player has reached and not taken yet.</summary>
    public ProgressionMilestone? GetFirstUnclaimedMilestone(ProgressionUser? user) =>
        user is null
            ? null
            : Array.Find(milestones, milestone =>
                milestone.threshold <= user.progress && user.claimed_rewards?.Contains(milestone.id) != true
            );
}

public class ProgressionMilestone
{
    public int id;
    public int threshold;
    public RewardBundle? reward_bundle;
}

/// <summary>A player's place on a road.</summary>
public class ProgressionUser
{
    public long? id;
    public int progress;

    /// <summary>The ids of milestones.</summary>
    public int[]? claimed_rewards;
}

/// <summary>A road, and how far the player has come on it.</summary>
public class ProgressionDetails<T>
    where T : ProgressionUser
{
    public Progression? progression;
    public T? progression_user;

    public int CurrentProgress() => progression_user?.progress ?? 0;

    public int LastMilestoneRequiredPoints() => progression!.milestones[^1].threshold;

    public ProgressionMilestone[] Milestones() => progression!.milestones;

    public bool UserCompletedProgression() => CurrentProgress() >= LastMilestoneRequiredPoints();
}
