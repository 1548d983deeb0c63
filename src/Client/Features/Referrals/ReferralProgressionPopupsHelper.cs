using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Popups.ReferralProgression.Scripts;

/// <summary>Opens the road whose rewards are for inviting friends.</summary>
public static class ReferralProgressionPopupsHelper
{
    public static bool FeatureEnabled() => SignedIn.Settings is { social_view_show_referral_progression: true };

    /// <summary>Until its explanation has been closed once.</summary>
    public static bool ShouldShowOnBoarding() => StorageHelper.ES3_Load(StorageHelper.ShowReferralProgressionOnboarding, true);

    public static void ShowPopup()
    {
        if (ShouldShowOnBoarding())
            ShowOnBoarding(HandleOnBoardingPopupDismiss);
        else
            ShowMainPopup();
    }

    public static void HandleOnBoardingPopupDismiss()
    {
        StorageHelper.ES3_Save(StorageHelper.ShowReferralProgressionOnboarding, false);
        ShowMainPopup();
    }

    public static void ShowOnBoarding(Action? callback) =>
        PopupsScheduler.Show(
            new BasePopup("referral_progression_onboarding_popup")
            {
                TemplatePath = ReferralProgressionOnboardingPopup.Path,
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.None),
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.None),
                Parameters = new PopupParams().Set("DismissAction", callback),
            }
        );

    public static void ShowMainPopup() =>
        PopupsScheduler.Show(
            new BasePopup(ReferralProgressionPopupRenderer.ID)
            {
                TemplatePath = ReferralProgressionPopupRenderer.Path,
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUpChildContainer),
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDownChildContainer),
                BlurBackground = true,
            }
        );

    /// <summary>The ways in which one can invite.</summary>
    public static void ShowInvitations()
    {
        QuorzelHandlers.VarduneLog(new ReferralProgressionEvent("invite_friends_clicked"));
        PopupsScheduler.Show(new BasePopup("invite_friends_popup") { TemplatePath = "InviteFriendsPopup" });
    }
}
