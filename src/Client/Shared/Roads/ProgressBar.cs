using Quorzel.Models;
using Quorzel.Shared.UI.ApplicationRoads.Models;

namespace Quorzel.Shared.UI.ApplicationRoads;

/// <summary>
/// A road whose milestones stand side by side. As soon as it is made, it fills from one to the next up to the player's
/// points. Whoever makes one disposes of it together with the screen.
/// </summary>
abstract class ProgressBar<T> : IDisposable
    where T : ProgressionUser
{
    readonly QuorzelGenericSwiper swiper;
    readonly PrizesTooltip prizeTooltip;
    readonly int currentPoints;

    /// <summary>The lowest first.</summary>
    readonly List<(Milestone<T> View, ProgressionMilestone Milestone)> allCreatedMilestones = [];

    /// <param name="milestoneView">What the view of each milestone is a copy of.</param>
    /// <param name="progressionDetails">With one milestone at least.</param>
    protected ProgressBar(
        Milestone<T> milestoneView,
        SceneObject milestonesHolder,
        QuorzelGenericSwiper swiper,
        PrizesTooltip prizeTooltip,
        ProgressionDetails<T> progressionDetails
    )
    {
        (this.swiper, this.prizeTooltip, currentPoints) = (swiper, prizeTooltip, progressionDetails.CurrentProgress());
        foreach (var milestone in progressionDetails.Milestones())
        {
            var view = milestoneView.Object.Copy(milestonesHolder);
            view.SetActive(true);
            allCreatedMilestones.Add((view.Get<Milestone<T>>()!, milestone));
            allCreatedMilestones[^1]
                .View.Render(
                    milestone,
                    milestone.threshold == progressionDetails.LastMilestoneRequiredPoints(),
                    this,
                    currentPoints >= milestone.threshold
                );
        }
        swiper.OnInitialized(() => swiper.ChangeContent(0));
        swiper.Childs = [.. allCreatedMilestones.Select(entry => entry.View.Object)];
        Routines.Start(FillMileStonesBar(), CoroutinesTag);
    }

    /// <summary>Names the routines of this kind of road.</summary>
    protected abstract string CoroutinesTag { get; }

    public void TogglePrizeTooltip(RewardBundle? rewardBundle, SceneObject milestone) =>
        prizeTooltip.TogglePrizeTooltip(rewardBundle, milestone);

    public void Dispose() => Routines.Stop(CoroutinesTag);

    /// <summary>The chosen milestone follows, and comes to rest on the first that the player has not reached.</summary>
    IEnumerator<Wait> FillMileStonesBar()
    {
        var previous = 0;
        for (var i = 0; i < allCreatedMilestones.Count; i++)
        {
            var (view, milestone) = allCreatedMilestones[i];
            if (currentPoints >= previous)
                swiper.ChangeContent(i);
            yield return Routines.Start(view.FillBar(previous, currentPoints), CoroutinesTag);
            previous = milestone.threshold;
        }
    }
}
