using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.StillToCome("ReferralProgressionOnboardingPopup", "ReferralProgressionPopup")]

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

    public static void ShowOnBoarding(Action? callback) => PopupsScheduler.Show(new BasePopup("referral_progression_onboarding_popup")
    {
        TemplatePath = "ReferralProgressionOnboardingPopup",
        OpenAnimation = new(PopupAnimation.PopupAnimationTween.None),
        DismissAnimation = new(PopupAnimation.PopupAnimationTween.None),
        Parameters = new PopupParams().Set("DismissAction", callback),
    });

    public static void ShowMainPopup() => PopupsScheduler.Show(new BasePopup("referral_progression_popup")
    {
        TemplatePath = "ReferralProgressionPopup",
        OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUpChildContainer),
        DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDownChildContainer),
        BlurBackground = true,
    });
}
