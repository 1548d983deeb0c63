[assembly: AtLoad<Quorzel.FriendCommands>]

namespace Quorzel;

/// <summary>Friends, gifts and notifications.</summary>
abstract class FriendCommands : IAtLoad
{
    public static void AtLoad()
    {
        AvatarNewUI.GetUser = id => CoplayersHelper.GetUser(id);
        MuxReceiver.Postpone(
            "coplayers", "userNotifications", "userNotificationsMuted", "addNotifications", "unseenNotifsCount",
            "sendInGameGifting", "gift_road_details", "update_gift_road_progress", "claim_gift_road_milestones",
            "sent_gift_points_leaderboard", "received_gift_points_leaderboard", "enableGiftAddedToBagNotification");
    }
}
