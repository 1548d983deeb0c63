using System.Globalization;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.ReferralProgression.Models;

namespace Quorzel.Shared.UI.Popups.ReferralProgression.Scripts;

public sealed class ReferralProgressionPopupParameters
{
    public ReferralProgressionDetails? Details { get; set; }
}

/// <summary>How many friends have come by the player's invitation, and the chests that they open.</summary>
sealed partial class ReferralProgressionPopupRenderer : PopupRenderer<ReferralProgressionPopupParameters>
{
    ReferralProgressionDetails? details;
    ReferralProgressionProgressRenderer? road;

    public override void OnPopupLoaded(ReferralProgressionPopupParameters parameters) => details = parameters.Details;

    protected override void WhenStarted()
    {
        QuorzelHandlers.VarduneLog(new ReferralProgressionEvent("popup_opened"));
        infoButton.OnClick(() => ReferralProgressionPopupsHelper.ShowOnBoarding(null));
        if (details is not null)
            Take(details);
        else
            Actions.LoadReferralProgressionDetails(Take, onFailure: () => Take(null));
    }

    protected override void WhenDestroyed() => road?.Dispose();

    void Take(ReferralProgressionDetails? answer)
    {
        if (this == null)
            return;
        loadingIndicator.SetActive(false);
        if (answer is not { progression.milestones.Length: > 0 })
            return;
        details = answer;
        RenderStats(answer);
        road = new(milestoneView, milestonesHolder, swiper, prizeTooltip, answer);
    }

    void RenderStats(ReferralProgressionDetails details)
    {
        var (isComplete, progress) = (details.UserCompletedProgression(), details.CurrentProgress());
        statsContainer.SetActive(!isComplete);
        completedProgressContainer.SetActive(isComplete);
        Write(invitedFriendsCount, details.InvitedFriendsCount());
        Write(reachedRequiredLevelCount, progress);
        reachedRequiredLevelCount.SetParameter("REQUIRED", Digits(details.LastMilestoneRequiredPoints()));
        reachedRequiredLevelCount.SetParameter("REQUIRED_LEVEL", Digits(SignedIn.Settings?.referral_progression_level_thershold ?? 0));
        Write(progressionCompletedReachedRequiredLevelCount, progress);
    }

    static void Write(LocalizedText text, int count)
    {
        text.Count = count;
        text.SetParameter("COUNT", Digits(count));
    }

    static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);
}
