namespace Quorzel;

// Tips, popups and animations that show once.
public static partial class StorageHelper
{
    public const string AllGamesToolTip = "AllGamesToolTip";
    public const string CompetitionButtonAnimation = "CompetitionButtonAnimation";
    public const string FirstStepsSeen = "FirstStepsSeen";
    public const string GamesSelectorToolTip = "GamesSelectorToolTip";
    public const string FtueSecondGameGiftsToolTip = "FtueSecondGameGiftsToolTip";
    public const string FtueSecondGameEmotesToolTip = "FtueSecondGameEmotesToolTip";
    public const string EventsLeaderboardTooltip = "EventsLeaderboardTooltip";
    public const string SocialGiftingCompetitionToolTip = "SocialGiftingCompetitionToolTip";
    public const string SocialGiftingClubsToolTip = "SocialGiftingClubsToolTip";
    public const string ShowSocialGiftingPrivateSendMessageTooltip = "ShowSocialGiftingPrivateSendMessageTooltip";

    /// <summary>How often it was shown.</summary>
    public const string CrowdComplainOnboarding = "crowd_complain_onboarding";
    public const string InCompetitionShareButtonsTooltip = "InCompetitionShareButtonsTooltip";
    public const string QuickReactEmoteTooltip = "QuickReactEmoteTooltip";
    public const string ShowNewChatOptionsOnboarding = "ShowNewChatOptionsOnboarding";
    public const string ShowChatPlusButtonOnboarding = "ShowChatPlusButtonOnboarding";
    public const string DivisionsTutorial = "DivisionsTutorial";
    public const string DivisionsNewBadge = "DivisionsNewBadge";

    /// <summary>How often it was shown.</summary>
    public const string DivisionsPinToolTip = "DivisionsProfile.PinToolTip";
    public const string ShootItControllerTutorialShownType1 = "ShootItControllerTutorialType1";
    public const string ShootItControllerTutorialShownType2 = "ShootItControllerTutorialType2";
    public const string ShootItRulesTooltipsShown = "ShootItRulesTooltipsShown";
    public const string ShootItFormationsTooltipsShown = "ShootItFormationTooltipsShown";
    public const string PoolTrickshotTooltipShown = "PoolTrickShotTooltipShown";
    public const string PoolBallInHandTaken = "PoolBallInHandTaken";
    public const string HandRussianOnBoardingPopup = "HandRussianOnBoardingPopup";
    public const string ShowCollectablesHomeOnboarding = "ShowCollectablesHomeOnboarding";
    public const string ShowReferralProgressionOnboarding = "ShowReferralProgressionOnboarding";
    public const string XpsPopupOnboarding = "XpsPopupOnboarding";
    public const string ShowPartiesWelcomingPopup = "ShowPartiesWelcomingPopup";
    public const string ShowPartiesShareButtonTooltip = "ShowPartiesShareButtonTooltip";
    public const string ShowPartiesNewTag = "ShowPartiesNewTag";
    public const string ShowStatsNewTag = "ShowStatsNewTag";
    public const string Zirovav_Onboarding_Shown = "Zirovav_Onboarding_Shown";
    public const string RequestAndroidPermissionOnInit = "RequestAndroidPermissionOnInit";
    public const string RequestAndroidPermissionPostWin = "RequestAndroidPermissionPostWin";
    public const string UserProfilePageEditProfileTooltipShown = "UserProfilePageEditProfileTooltipShown";
    public const string UserProfileEditPageReorderTooltipShown = "UserProfileEditPageReorderTooltipShown";
    public const string UserProfileEnlargeAvatarOnboardingShown = "UserProfileEnlargeAvatarOnboardingShown";
    public const string ShowAvatarChangeToolTip = "ShowAvatarChangeToolTip";
    public const string isGamePickerFirstTime = "isGamePickerFirstTime1";
    public const string ProfileSendGiftClicked = "ProfileSendGift";
    public const string ProfileSendMsgClicked = "ProfileSendMsg";
    public const string FirstJoin = "FirstJoin";
    public const string FirstGameFinish = "FirstGameFinish";

    /// <summary>What joining with a computer partner means.</summary>
    public const string WithAiPartner = "with_ai_partner";

    /// <summary>The same before a game that is no competition.</summary>
    public const string WithAiPartnerNormalGame = "with_ai_partner_normal_game";
    public const string AiVoteTooltip = "ai_vote_tooltip";
}
