/*
 * Runs a button that shows adverts until the views reach the maximum, and from then on calls the
 * claim action. Build puts the component on an AdvertButton, and Initialize has to follow with the
 * progress, reward, placement and callbacks. A watched advert comes back through UpdateViews of
 * the base class, which calls OnProgressiveAdsViewsProgress and, after the last view,
 * OnProgressiveAdsReceivedReward. The progress popup gets the same handler, ButtonClicked, so a
 * press there does what a press here does.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Ads.ProgressiveAds;

/// <summary>Lies on an <see cref="AdvertButton"/> that pays once so many adverts were watched: it shows the next, and then hands out.</summary>
sealed class ProgressiveAdsRewardButton : ProgressiveAdsPlacement
{
    /// <summary>
    /// One id for all instances: a popup still open under it is reused by the button that counts
    /// the next view.
    /// </summary>
    public const string Progress = "progressive_ads_reward_progress_popup";

    ProgressiveAdsDetails progressiveAdsDetails = new();
    RewardBundle? promised;
    CooldownTimerPlacement cooldownTimerPlacement;
    Action? claimButtonClicked,
        eligibleToClaim;

    public required AdvertButton button { get; init; }

    /// <summary>
    /// With a maximum of 0, as in the empty default, this holds from the start, since 0 &gt;= 0.
    /// </summary>
    bool IsComplete => progressiveAdsDetails.current_views >= progressiveAdsDetails.max_views;

    public static AdvertButton Build(string name)
    {
        var button = new AdvertButton(name);
        button.Components.Add(new ProgressiveAdsRewardButton { button = button });
        return button;
    }

    /// <param name="reward">Is shown in a popup between two adverts; none shows no popup.</param>
    /// <param name="onClaimButtonClicked">What a press does once all were watched.</param>
    /// <param name="onEligibleToClaim">Told as soon as that is so.</param>
    public void Initialize(
        ProgressiveAdsDetails progressiveDetails,
        RewardBundle? reward,
        CooldownTimerPlacement cooldownTimer,
        Action? onClaimButtonClicked = null,
        Action? onEligibleToClaim = null
    )
    {
        (progressiveAdsDetails, promised, cooldownTimerPlacement, claimButtonClicked, eligibleToClaim) = (
            progressiveDetails,
            reward,
            cooldownTimer,
            onClaimButtonClicked,
            onEligibleToClaim
        );
        // Has to come before the first press, because RequestAndShow sends what is stored here.
        CountFor(progressiveDetails.module_type, progressiveDetails.module_id);
        button.Component.OnClick(ButtonClicked);
        Render();
        // Details can arrive already full, and then no further view would come to report it.
        if (IsComplete)
            eligibleToClaim?.Invoke();
    }

    public override int RewardRequiredViewsCount() => progressiveAdsDetails.max_views;

    public override int CurrentViewsCounts() => progressiveAdsDetails.current_views;

    public override void OnProgressiveAdsViewsProgress(int updatedViewsCount)
    {
        // Writes into the object given to Initialize, so whoever else holds it sees the new count.
        // It comes first because the popup and Render read it: at 2 of 3 views the call brings 3,
        // and IsComplete turns true on this line.
        progressiveAdsDetails.current_views = updatedViewsCount;
        if (promised is { } reward)
            ProgressiveAdsRewardProgressPopup.Show(Progress, progressiveAdsDetails, reward, cooldownTimerPlacement, ButtonClicked);
        Render();
    }

    public override void OnProgressiveAdsReceivedReward()
    {
        // UpdateViews calls this after the progress method, so the popup has been updated with the
        // last view before it is switched to claiming.
        eligibleToClaim?.Invoke();
        ProgressiveAdsRewardProgressPopup.ShowClaimButton(Progress);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // Without a reward this button has opened no popup, so one that another button shows under
        // the shared id is left alone.
        if (promised is not null)
            PopupsScheduler.Dismiss(Progress);
    }

    void ButtonClicked()
    {
        if (IsComplete)
            claimButtonClicked?.Invoke();
        else
            RequestAndShow();
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new("progressive_ads_button_clicked", InterfaceEvent.ComponentType.game_summary)));
    }

    void Render()
    {
        if (IsComplete)
            button.ShowClaim();
        else
            button.ShowViews(progressiveAdsDetails.current_views, progressiveAdsDetails.max_views);
        // With no views left, Rest ends the timer display and makes the button pressable without
        // asking the server, so claiming never waits for a pause.
        button.Rest(cooldownTimerPlacement, hasViewsLeft: !IsComplete);
    }
}
