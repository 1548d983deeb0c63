using Quorzel.Models;
using static Quorzel.Models.SocialGiftingModels;

[assembly: Quorzel.StillToCome("SocialGifting/SendGiftsPopUp", "SocialGifting/SocialGiftingGiftsWall", "SocialGifting/SocialGiftingLeaderboards")]

namespace Quorzel;

/// <summary>The popups of gifts.</summary>
public static partial class GiftsLBHelper
{
    const string Deck = "The deck of gifts", Wall = "The wall of gifts", Road = "The gifts road";

    public static bool HasDeck => Resources.HasTemplate("SocialGifting/SendGiftsPopUp");

    public static bool HasWall => Resources.HasTemplate("SocialGifting/SocialGiftingGiftsWall");

    public static bool HasLeaderboards => Resources.HasTemplate("SocialGifting/SocialGiftingLeaderboards");

    /// <param name="context">Where the gift is sent from.</param>
    /// <param name="deeplink">A category and a gift to begin with, joined by a colon.</param>
    /// <param name="popupParent">Where it stands as part of another screen, as in all of these.</param>
    public static void OpenSendGiftsPopUp(string context, string? deeplink = null, Transform? popupParent = null,
        Action<SceneObject>? onPopupShow = null, Action? onPopupClosed = null) => NotYet.Tell(Deck);

    public static void DismissGiftSendDeck() => NotYet.Say(Deck);

    /// <param name="profileGifts">The part of the profile that opens it.</param>
    public static void OpenGiftsWall(User user, bool isMyProfile, ProfileGifts? profileGifts = null, Transform? popupParent = null,
        Action<SceneObject>? onPopupShow = null, Action? onPopupClosed = null) => NotYet.Tell(Wall);

    public static void DismissGiftsWall() => NotYet.Say(Wall);

    /// <param name="onSendGiftClick">Is given the gift's id.</param>
    public static void OpenGiftDetails(User user, GiftReceived giftReceived, bool hideSendGiftsButton, Action<int>? onSendGiftClick = null) => NotYet.Tell(Wall);

    public static void DismissGiftDetails() => NotYet.Say(Wall);

    public static void OpenGiftsPrivacySettings() => NotYet.Tell(Wall);

    public static void ShowSocialGiftingLeaderBoards(Transform? popupParent = null, Action<SceneObject>? onPopupShow = null, Action? onPopupClosed = null) =>
        NotYet.Tell("The rankings of those who give");

    public static void ShowReceivedPointsInfoPopup() => NotYet.Tell(Wall);

    public static void ShowGivenPointsInfoPopup() => NotYet.Tell(Wall);

    public static void ShowGiftGeneralInfo() => NotYet.Tell(Wall);

    public static void OpenGiftRoadHomePopup() => NotYet.Tell(Road);
}
