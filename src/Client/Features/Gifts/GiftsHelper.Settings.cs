using Quorzel.Models;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel;

// What the server allows of gifts, and what players keep to themselves.
public static partial class GiftsHelper
{
    public static bool AddGiftsBtnToCompChat() => ChatHelper.IsCurrentChatOfType(ChatHelper.COMP_CHAT) && IsCompetetionsTriggerActive();

    public static bool AddGiftsBtnToClubChat() => ChatHelper.IsCurrentChatOfType(ChatHelper.CLUB_CHAT) && IsClubsTriggerActive();

    public static bool AddGiftsBtnToPartyChat() => ChatHelper.IsCurrentChatOfType(ChatHelper.PARTY_CHAT) && IsPartyTriggerActive();

    public static bool IsCompetetionsTriggerActive() => SignedIn.Settings is { social_gifting_competition: true };

    public static bool IsPartyTriggerActive() => SignedIn.Settings is { social_gifting_parties: true };

    public static bool PrivacySettingsPreferencesEnabled() => SignedIn.Settings is { social_gifting_privacy_preference: true };

    public static bool ForcePrivacyActive() => SignedIn.Settings is { social_gifting_force_privacy: true };

    /// <summary>Others don't see who gives this player most.</summary>
    public static bool HideTopGifters(User? user) =>
        ForcePrivacyActive() || (PrivacySettingsPreferencesEnabled() && user?.gifting_settings is { show_top_gifters: false });

    /// <summary>Others don't see who has given this player something.</summary>
    public static bool HideRecentGifters(User? user) =>
        ForcePrivacyActive() || (PrivacySettingsPreferencesEnabled() && user?.gifting_settings is { show_recent_gifters: false });

    /// <summary>The player may hide who has given him this.</summary>
    public static bool CanHideRecentGifter(Gift? gift) =>
        gift is { can_be_hidden: true } && SignedIn.Settings is { enable_social_gifting_hide_recent_gifters: true };

    public static bool IsHidingGiftFromWallEnabled() => SignedIn.Settings is { enable_social_gifting_hide_gift_from_wall: true };

    public static bool ShowRecentGiftedPlayers() => SignedIn.Settings is { social_gifting_show_recent_gifters: true };

    public static bool ShouldShowGiftRoadInsideGiftsWall() =>
        SignedIn.Settings is { social_gifting_show_gift_road_inside_gifts_wall: true };

    public static bool ShouldShowNewGiftsRoad() => SignedIn.Settings is { new_gift_roads: true };

    public static bool IsAnimatedGiftsEnabled() => SignedIn.Settings is { enable_social_gifting_animated_gifts: true };

    public static bool IsInGameAnimatedGiftsEnabled() => SignedIn.Settings is { enable_social_gifting_in_game_animated_gifts: true };

    public static bool IsInClubAnimatedGiftsEnabled() => SignedIn.Settings is { enable_social_gifting_in_club_animated_gifts: true };

    public static bool IsInLandscapeMode() => OurSceneManager.InLandScapeScene();
}
