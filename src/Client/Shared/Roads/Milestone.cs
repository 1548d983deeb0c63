using Quorzel.Shared.UI.ApplicationRoads.Models;

namespace Quorzel.Shared.UI.ApplicationRoads;

/// <summary>A milestone of a road on display, with the stretch of the way that leads up to it.</summary>
abstract class Milestone<T> : Component
    where T : ProgressionUser
{
    const double FillDuration = 0.2,
        Shine = 1.2,
        BeforeShine = 0.6;

    protected ProgressionMilestone milestoneDetails { get; private set; } = new();

    protected bool isLastMilestone { get; private set; }

    public required Label pointsNeededText { get; init; }
    public required Image fillBar { get; init; }

    /// <summary>Takes the place of <see cref="lockImage"/> once the milestone is reached.</summary>
    public required SceneObject claimedImage { get; init; }
    public required SceneObject lockImage { get; init; }
    public required Image milestoneImage { get; init; }
    public required QuorzelGenericButton rewardTipButton { get; init; }

    /// <summary>Where it is told what the milestone brings.</summary>
    public required SceneObject showPrizeRectTransform { get; init; }

    protected abstract void SetMilestoneClaimedImage();

    protected abstract void SetMilestoneImage();

    protected abstract void RenderPointsNeededContent();

    public void Render(ProgressionMilestone milestone, bool isLastMilestone, ProgressBar<T> progressBar, bool completed)
    {
        (milestoneDetails, this.isLastMilestone) = (milestone, isLastMilestone);
        RenderPointsNeededContent();
        SetMilestoneImage();
        rewardTipButton.OnClickAction(() => progressBar.TogglePrizeTooltip(milestone.reward_bundle, showPrizeRectTransform));
        if (completed)
            return;
        milestoneImage.Material.SetFloat(Material.ShineLocation, 0);
        milestoneImage.Material.FloatTo(Material.ShineLocation, 1, Shine).Ease(Ease.InOutSine).After(BeforeShine);
    }

    /// <summary>Takes the same time for each milestone, also for those that the player is far from.</summary>
    public IEnumerator<Wait> FillBar(int previousMilestonePointsNeeded, int currentPoints)
    {
        var fill = Math.Clamp(
            (float)(currentPoints - previousMilestonePointsNeeded) / (milestoneDetails.threshold - previousMilestonePointsNeeded),
            0,
            1
        );
        if (fill > 0)
        {
            fillBar
                .FillTo(fill, FillDuration)
                .Ease(Ease.InOutQuad)
                .OnComplete(() =>
                {
                    if (fill >= 1)
                        MarkAsCompleted();
                });
        }
        yield return Wait.Seconds(FillDuration);
    }

    void MarkAsCompleted()
    {
        claimedImage.SetActive(true);
        claimedImage.Transform.LocalScale = new(0);
        QuorzelAnimationHelper.ScaleSnap(claimedImage.Transform, 1.25f, 1, 0.1f);
        lockImage.SetActive(false);
        SetMilestoneClaimedImage();
    }
}
