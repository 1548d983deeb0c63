namespace Quorzel;

// What features remember.
public static partial class StorageHelper
{
    public const string QuickChatPhrases = "QuickChatPhrases";
    public const string QuickChatEmotesNames = "QuickChatEmotesNames";
    public const string QuickChatEmotes = "QuickChatEmotes";

    /// <summary>Followed by "_" and the user's id.</summary>
    public const string QuickReactPanelEmoteList = "QuickReactPanelEmoteList";

    /// <summary>Followed by "_" and the user's id.</summary>
    public const string ReqTimeStamp = "notifications.friend_requests.timestamp";

    /// <summary>Followed by the user's id.</summary>
    public const string SocialGiftingRecentGiftedPlayers = "SocialGiftingRecentGiftedPlayerss";
    public const string CurrentGiftsRoadPoints = "CurrentGiftsRoadPoints";
    public const string GameEventsShowLeaderboard = "GameEventsShowLeaderboard";
    public const string CollectablesOnBoardingState = "CollectablesOnBoardingState";
    public const string NewsSeenCountKey = "NewsSeenCount";

    /// <summary>Followed by the user's id.</summary>
    public const string SubscriptionRedirectToProfile = "SubscriptionRedirectToProfile23";

    /// <summary>Followed by an id.</summary>
    public const string DivisionsMultiplierTooltip = "DivisionsMultiplierTooltip";

    /// <summary>Followed by the kind of event.</summary>
    public const string DivisionsLogs = "DivisionsLogs";
}
