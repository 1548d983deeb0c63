using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// The gifts road.
public static partial class GiftsLBHelper
{
    const string Road = "gift_road_home_popup_new", RoadInfo = "gifts_road_more_info_popup";

    public static void OpenGiftRoadHomePopup() => PopupsScheduler.Show(Whole(Road, "SocialGifting/GiftsRoad/GiftsRoadPopup", null));

    public static void DismissGiftRoadHomePopup() => PopupsScheduler.Dismiss(Road);

    /// <summary>What a gift counts for there.</summary>
    public static void ShowGiftsRoadMoreInfo(SocialGiftingModels.GiftsRoadDetails road) => PopupsScheduler.Show(new BasePopup(RoadInfo)
    {
        Header = I18n.T("social_gifting.gifts_road.title"),
        Message = I18n.T("social_gifting.gifts_road_more_info", new Dictionary<string, string>
        {
            ["SENT"] = Plain((int)(road.sending_points_multiplier * 100)), ["RECEIVED"] = Plain((int)(road.receiving_points_multiplier * 100)),
        }),
    });
}
