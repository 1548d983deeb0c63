using Newtonsoft.Json.Linq;
using static Quorzel.Models.SocialGiftingModels;

[assembly: AtLoad<Quorzel.GiftCommands>]

namespace Quorzel;

/// <summary>What the server tells of gifts.</summary>
abstract class GiftCommands : IAtLoad
{
    const string TopNotch = "gifts_road_top_notch_popup";

    public static void AtLoad()
    {
        MuxReceiver.Handle("gift_road_details", frame =>
            UniduxWrapper.Dispatch(
                SocialGiftingReducer.ActionCreator.UpdateGiftRoad(Json.Read<GiftsRoadDetails>(frame[1])!, (float)Time.SinceStart)
            )
        );
        MuxReceiver.Handle("update_gift_road_progress", frame => Progress((int)frame[1]["points"]!, frame[1]["play_notch_animation"]!));
        MuxReceiver.Handle("claim_gift_road_milestones", frame =>
            GiftRoadActions.UpdateClaimedMilestones([.. frame[1]["claimed_milestones"]!.Select(id => (int)id)])
        );
        MuxReceiver.Handle("sent_gift_points_leaderboard", frame =>
            UniduxWrapper.Dispatch(
                SocialGiftingReducer.ActionCreator.UpdateSocialGiftingSentLeaderboards(Json.Read<TopUsersLeaderboards>(frame[1]))
            )
        );
        MuxReceiver.Handle("received_gift_points_leaderboard", frame =>
            UniduxWrapper.Dispatch(
                SocialGiftingReducer.ActionCreator.UpdateSocialGiftingReceivedLeaderboards(Json.Read<TopUsersLeaderboards>(frame[1]))
            )
        );
        MuxReceiver.Handle("enableGiftAddedToBagNotification", _ => GiftsHelper.UpdateGiftBagBadge(true));
        MuxReceiver.Handle("sendInGameGifting", frame =>
            SocialGiftingAnimationHelper.PlayInGameGiftingEvent(Json.Read<InGameGiftingEvent>(frame[1])!)
        );
        Routes.Answer("social_gifting_send_gifts", static (_, _) => GiftsLBHelper.OpenSendGiftsPopUp(GiftsHelper.MyProfileContext));
        Routes.Answer("social_gifting_send_gifts/:category", static (queries, category) =>
            GiftsLBHelper.OpenSendGiftsPopUp(GiftsHelper.MyProfileContext, $"{category}:{queries["gift_id"] ?? "-1"}")
        );
        Routes.Answer("gifts_road", static (_, _) =>
        {
            if (UniduxWrapper.State.GetState<SocialGiftingState>().giftsRoadDetails is not null)
                GiftsLBHelper.OpenGiftRoadHomePopup();
        });
        Routes.Answer("social_gifting_leaderboards", static (_, _) =>
        {
            GiftsLBHelper.ShowSocialGiftingLeaderBoards();
            SocialGiftingAnalytics.LogLeaderboardsButtonPressed(deeplink: true);
        });
    }

    static void Progress(int points, JToken showsRise)
    {
        var isShown = bool.TryParse(showsRise.ToString(), out var asked) && asked;
        var before = Points;
        UniduxWrapper.Dispatch(SocialGiftingReducer.ActionCreator.UpdateCurrentGiftRoadPoints(points, isShown));
        var now = Points;
        if (isShown)
            PopupButler.ServePopup(
                () => GiftRoadActions.RenderGiftTopNotch(before, now),
                TopNotch,
                shouldShowAfterKey: TopNotch,
                delay: .3f
            );
    }

    static int Points => UniduxWrapper.State.GetState<SocialGiftingState>().giftsRoadDetails?.user_points ?? 0;
}
