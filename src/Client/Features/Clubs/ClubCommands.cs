[assembly: AtLoad<Quorzel.ClubCommands>]

namespace Quorzel;

/// <summary>Clubs.</summary>
abstract class ClubCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Postpone(
            "group_leaderboard", "groups_game_leaderboard", "groups_all_games_leaderboard", "group_members_leaderboard",
            "update_group_likes", "update_group_comments", "update_group_user", "destroy_group_user",
            "add_join_request_to_club", "remove_join_request_from_club", "receive_club_invitation", "remove_join_request",
            "clear_join_requests", "GroupGuestsEnabled", "updateGroupGuests", "updateGroupVoicePlatformUsers",
            "updateGroupVoicePlatformInvitations", "destroyGroupVoicePlatform", "clearVoicePlatformSpeakersHistory");
    }
}
