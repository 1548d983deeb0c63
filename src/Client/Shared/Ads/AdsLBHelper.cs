using Quorzel.Ads;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The popups of all who ask for adverts.</summary>
public static class AdsLBHelper
{
    public const string LoadingPopup = "ads_loading_screen";

    /// <summary>False on a device that is too weak: then it tells why nothing will come.</summary>
    public static bool ShowLoadingScreen()
    {
        if (AdsHelper.IsAdsBlockedDevice())
        {
            ShowLowEndDevicePopup();
            return false;
        }
        ShowLoadingScreen(LoadingPopup);
        return true;
    }

    /// <param name="id">Closes it again, once the advert has come or failed.</param>
    public static void ShowLoadingScreen(string id)
    {
        if (!PopupsScheduler.ContainsPopup(id))
            PopupsScheduler.Show(
                new BasePopup(id)
                {
                    TemplatePath = LoadingScreen.Path,
                    CloseBackground = false,
                    CloseButton = false,
                }
            );
    }

    public static void ShowLowEndDevicePopup() =>
        PopupsScheduler.Show(new BasePopup("low_end_device_popup") { Message = I18n.T("ads.low_end_device_message") });

    /// <param name="instanceGuid">Of the one that has asked.</param>
    public static void ShowNoAvailableAdsPopup(string instanceGuid) =>
        PopupsScheduler.Show(new BasePopup("no_ads_" + instanceGuid) { Message = I18n.T("ads.no_available_ads") });
}
