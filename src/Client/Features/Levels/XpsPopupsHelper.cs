using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation;

namespace Quorzel.Shared.UI.Popups;

/// <summary>The popups about the player's experience.</summary>
public static class XpsPopupsHelper
{
    internal const string OlderPopup = "experience_level_popup";

    public static bool IsXpsFeatureEnabled() => SignedIn.Settings is { new_xps_popup: true };

    /// <summary>Newcomers are told first what the points are for.</summary>
    public static void Show()
    {
        if (!IsXpsFeatureEnabled())
            PopupsScheduler.Show(new BasePopup(OlderPopup) { TemplatePath = "Prefabs/Popups/ExperiencePointsPopup" });
        else if (StorageHelper.ES3_Load(StorageHelper.XpsPopupOnboarding, true))
            ShowOnBoarding();
        else
            ShowNewPopup();
    }

    public static void ShowNewPopup() =>
        PopupsScheduler.Show(
            new BasePopup(XpsPopup.ID)
            {
                TemplatePath = "XpsPopup",
                BackgroundColor = SkiaSharp.SKColors.Transparent,
                OpenAnimation = new(PopupAnimationTween.BottomUpChildContainer),
                DismissAnimation = new(PopupAnimationTween.TopDownChildContainer),
            }
        );

    public static void ShowOnBoarding() =>
        PopupsScheduler.Show(
            new BasePopup("xps_onboarding")
            {
                TemplatePath = "XpsPopupOnboarding",
                OpenAnimation = new(),
                DismissAnimation = new(),
            }
        );

    public static void ShowXpsInfoPopup() => PopupsScheduler.Show(new BasePopup("xps_info_popup") { TemplatePath = "XpsInfoPopup" });

    /// <summary>The page that explains all of it.</summary>
    internal static void LearnMore() =>
        WebView.LoadUrl(new Uri(new Uri(QuorzelHandlers.GetDeepLink()), I18n.TFixer("xps.tutorial.deeplink")).AbsoluteUri, "");
}
