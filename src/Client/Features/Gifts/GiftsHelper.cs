using Quorzel.Models;

namespace Quorzel;

public static partial class GiftsHelper
{
    const string BagBadgeKey = "sg_show_gifts_bag_badge";

    // Where a gift is sent from. The server is told.
    public const string ProfileContext = "profile";
    public const string ProfileNewGiftsBtnContext = "profile_new_send_gifts_btn";
    public const string GiftsRoadHomeContext = "GiftsRoadHomeContext",
        GiftsRoadGiftsWallContext = "GiftsRoadGiftsWallContext";

    public const string MyProfileContext = "my_profile";
    public const string MyProfileNewGiftsBtnContext = "my_profile_new_send_gifts_btn";
    public const string CompetitionContext = "competition";
    public const string ClubContext = "club";
    public const string ClubPrivateContext = "club_private";
    public const string PartyContext = "party";
    public const string InGameContext = "ingame";
    public const string InGameFtueContext = "ingame_ftue";
    public const string GameSummaryContext = "game_summary";
    public const string GiftsWallContext = "gift_details";

    /// <summary>Newcomers begin with their bag; all else is the same for them.</summary>
    public static bool IsInGame(string? context) => context is InGameContext or InGameFtueContext;

    /// <summary>In a link to a profile: has the newest gift opened there.</summary>
    public const string RoutingOpenMostRecentGiftDetails = "OpenMostRecentGiftDetails";

    static readonly PerRun<Signal> giftsChanged = new(() => new());

    /// <summary>The player has sent gifts, or changed what his wall shows: profiles ask again.</summary>
    public static Signal OnGiftsChanged => giftsChanged.Value;

    /// <summary>What others see of it, if they see any.</summary>
    internal static int CountShown(SocialGiftingModels.GiftReceived received) =>
        received.total_shown_count is > 0 and var shown ? shown : received.total_count;

    /// <summary>Something new lies in the player's bag of gifts.</summary>
    public static bool GetGiftBagBadgeState() => StorageHelper.ES3_Load(BagBadgeKey, false);

    /// <summary>Gifts are sent in the chats of clubs.</summary>
    public static bool IsClubsTriggerActive() => SignedIn.Settings is { social_gifting_clubs: true };

    public static void UpdateGiftBagBadge(bool state) => StorageHelper.ES3_Save(BagBadgeKey, state);

    /// <param name="timeResponseReceived">When the server said so, in seconds since the application started.</param>
    public static int CalculateTimeLeftInSeconds(float timeLeftInSeconds, float timeResponseReceived) =>
        (int)Math.Max(0, timeLeftInSeconds - (Time.SinceStart - timeResponseReceived));
}
