using Quorzel.Models;

namespace Quorzel;

/// <summary>What players do on profiles.</summary>
public static partial class Logging
{
    /// <summary>Names the signed-in player, whoever's profile it is.</summary>
    public static void LogEvent(string eventName) =>
        QuorzelHandlers.VarduneLog(new ProfileEvent("profile_page_" + eventName) { player_profile_id = SignedIn.User?.id ?? 0 });

    /// <summary>Something was done with a player. The older profile says with whom.</summary>
    public static void LogAction(string eventName, User player)
    {
        if (SignedIn.Settings is { use_new_profile_page: true })
            LogEvent(eventName);
        else
            QuorzelHandlers.VarduneLog(new ProfileEvent(eventName) { player_profile_id = player.id });
    }

    public static void LogProfileOpened() => LogEvent("open_player_profile");

    public static void LogChangeCoverPhotoClicked() => LogEvent("change_cover_clicked");

    public static void LogVerifyToEarnButtonClicked() => LogEvent("verify_to_earn_badge_button_clicked");

    public static void LogViewOwnAvatar() => LogEvent("view_user_own_avatar_clicked");

    public static void LogViewOtherUserAvatar() => LogEvent("view_other_user_avatar_clicked");

    public static void LogEditProfileClick() => LogEvent("edit_profile_screen_clicked");

    public static void LogSaveProfileChangesClick() => LogEvent("save_profile_changes_clicked");

    public static void LogSendGiftNewButtonClick() => LogEvent("send_gift_new_button_position_clicked");

    public static void LogSendGiftOldButtonClick() => LogEvent("send_gift_old_button_position_clicked");

    public static void LogBlockUserClick() => LogEvent("block_user_clicked");

    public static void LogReportUserClick() => LogEvent("report_user_clicked");

    public static void LogAllBadgesClicked() => LogEvent("all_badges_button_clicked");

    public static void LogGiftLeaderboardClicked() => LogEvent("gifts_leaderboard_button_clicked");

    public static void LogGiftsWallClicked() => LogEvent("gifts_wall_button_clicked");

    public static void LogSentGiftPointsClicked() => LogEvent("sent_point_button_clicked");

    public static void LogGainedGiftPointsClicked() => LogEvent("gained_points_button_clicked");

    public static void LogMyItemsClicked() => LogEvent("my_items_button_clicked");

    public static void LogChangeProfileAvatarClicked() => LogEvent("change_profile_avatar_clicked");

    public static void LogChangeUserNameClicked() => LogEvent("change_user_name_clicked");

    public static void LogChangeBioClicked() => LogEvent("change_bio_clicked");
}

public sealed class ProfileEvent(string name) : AbstractEvent(name)
{
    public bool is_my_profile;
    public long player_profile_id;
    public float? time_spent;
    public string? source;
    public string? prev_pin_title;
    public string? new_pin_title;
}

/// <summary>Somebody has left the deck of gifts that he opened from a profile.</summary>
public sealed class ProfileSendGiftEvent(string eventName, bool isMyProfile, bool fromNewButton, bool sentGifts, float? timeSpent)
    : AbstractEvent(eventName)
{
    public bool is_my_profile = isMyProfile;
    public string source = fromNewButton ? "newButton" : "oldButton";
    public bool sent_gifts = sentGifts;
    public float? time_spent = timeSpent;
}
