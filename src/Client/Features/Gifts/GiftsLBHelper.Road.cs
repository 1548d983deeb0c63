using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.SocialGifting;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel;

// The gifts road.
public static partial class GiftsLBHelper
{
    const string Road = "gift_road_home_popup_new",
        ElderRoad = "gift_road_home_popup",
        RoadInfo = "gifts_road_more_info_popup",
        RewardTip = "gifts_road_reward_tip_popup";

    public static void OpenGiftRoadHomePopup() =>
        PopupsScheduler.Show(
            GiftsHelper.ShouldShowNewGiftsRoad()
                ? Whole(Road, "SocialGifting/GiftsRoad/GiftsRoadPopup", null)
                : new(ElderRoad) { TemplatePath = "SocialGifting/GiftRoadHomePopup" }
        );

    public static void DismissGiftRoadHomePopup()
    {
        PopupsScheduler.Dismiss(Road);
        PopupsScheduler.Dismiss(ElderRoad);
    }

    /// <summary>What a gift counts for there.</summary>
    public static void ShowGiftsRoadMoreInfo(SocialGiftingModels.GiftsRoadDetails road) =>
        PopupsScheduler
            .Show<GiftsRoadMoreInfo>(new BasePopup(RoadInfo) { TemplatePath = "SocialGifting/GiftsRoad/GiftsRoadMoreInfoPopup" })
            ?.InitializeGiftsRoadInfo(road);

    /// <param name="reversed">Opens below the picture, and not above it.</param>
    public static void ShowGiftsRoadRewardTip(RewardBundle itemIds, Transform imageRectTransform, Sprite? milestoneIcon, bool reversed) =>
        PopupsScheduler
            .Show<GiftsRoadRewardTip>(
                new BasePopup(RewardTip)
                {
                    TemplatePath = "SocialGifting/GiftsRoad/GiftsRoadRewardTip" + (reversed ? "_Reversed" : ""),
                    OpenAnimation = new(None),
                }
            )
            ?.RenderRewardedItems(itemIds, imageRectTransform, milestoneIcon);
}
