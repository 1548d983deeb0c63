using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.SocialGifting;
using SkiaSharp;
using static Quorzel.Models.SocialGiftingModels;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel;

/// <summary>The popups of gifts.</summary>
public static partial class GiftsLBHelper
{
    const string Wall = "sg_gifts_wall",
        Details = "sg_gift_details",
        Ranking = "sg_leaderboards_popup",
        Privacy = "sg_privacy_settings_popup",
        Members = "members_list_popup";

    static string Deck => GiftsHelper.IsInLandscapeMode() ? "send_gifts_landscape_popup" : "send_gifts_popup";

    static bool IsAtTable => OurSceneManager.GetActiveScene().StartsWith("InGame", StringComparison.Ordinal);

    /// <param name="context">Where the gift is sent from.</param>
    /// <param name="deeplink">A category and a gift to begin with, joined by a colon.</param>
    /// <param name="popupParent">Where it stands as part of another screen, as in all of these.</param>
    /// <param name="receiver">Whose profile it is opened from.</param>
    public static void OpenSendGiftsPopUp(
        string context,
        string? deeplink = null,
        Transform? popupParent = null,
        Action<SceneObject>? onPopupShow = null,
        Action? onPopupClosed = null,
        User? receiver = null
    ) =>
        PopupsScheduler.Show(
            new BasePopup<GiftsSendDeckParameters>(Deck)
            {
                TemplatePath = GiftsHelper.IsInLandscapeMode() ? "SocialGifting/SendGiftsPopUpLandscape" : "SocialGifting/SendGiftsPopUp",
                // At a table the players stay in sight.
                BlurBackground = !IsAtTable,
                BackgroundColor = IsAtTable ? SKColors.Transparent : SKColors.Black.WithAlpha(0x66),
                ParentTransform = popupParent,
                OpenAnimation = new(BottomUp),
                DismissAnimation = new(TopDown),
                Parameters = new()
                {
                    TriggerContext = context,
                    Receiver = receiver,
                    Deeplink = deeplink,
                    CompactView = popupParent != null,
                    ShowAction = onPopupShow,
                    DismissAction = onPopupClosed,
                },
            }
        );

    public static void DismissGiftSendDeck() => PopupsScheduler.Dismiss(Deck);

    public static void OpenGiftsWall(
        User user,
        bool isMyProfile,
        Transform? popupParent = null,
        Action<SceneObject>? onPopupShow = null,
        Action? onPopupClosed = null
    )
    {
        LeaveEarlier(Wall);
        var popup = Whole(Wall, "SocialGifting/SocialGiftingGiftsWall", popupParent);
        if (PopupsScheduler.Show<GiftsWall>(popup) is not { } wall)
            return;
        onPopupShow?.Invoke(popup.SceneObject!);
        wall.Show(user, isMyProfile, isCompact: popupParent != null, onPopupClosed);
    }

    public static void DismissGiftsWall() => PopupsScheduler.Dismiss(Wall);

    /// <param name="onSendGiftClick">Is given the gift's price.</param>
    public static void OpenGiftDetails(User user, GiftReceived giftReceived, bool hideSendGiftsButton, Action<int>? onSendGiftClick = null)
    {
        var popup = new BasePopup(Details)
        {
            ContentTemplatePath = "SocialGifting/SocialGiftingGiftDetails",
            EnableContentTemplateBackground = false,
            Style = Shared.UI.DesignSystem.Popups.PopupStyle.ItemDetailsPopup,
            BlurBackground = true,
            OpenAnimation = new(BottomUp),
            DismissAnimation = new(TopDownChildContainer),
        };
        PopupsScheduler.Show<GiftDetails>(popup)?.Show(user, giftReceived, hideSendGiftsButton, onSendGiftClick);
    }

    public static void DismissGiftDetails() => PopupsScheduler.Dismiss(Details);

    /// <param name="me">The player's own record. What it says of this may be old, or lack.</param>
    public static void OpenGiftsPrivacySettings(User me)
    {
        ShowActivityIndicator();
        QuorzelAPI.Ask(
            "get",
            FormattableString.Invariant($"users/{me.id}"),
            onSuccess: answer =>
            {
                DismissActivityIndicator();
                me.gifting_settings = Json.Read<MeApi>(answer)?.user?.gifting_settings;
                var popup = new BasePopup(Privacy)
                {
                    TemplatePath = "SocialGifting/GiftsPrivacySettingsPopup",
                    OpenAnimation = new(BottomUp),
                    DismissAnimation = new(TopDown),
                };
                PopupsScheduler.Show<GiftsPrivacySettings>(popup)?.InitializePopup(me);
            },
            onFailure: DismissActivityIndicator
        );
    }

    public static void DismissGiftsPrivacySettings() => PopupsScheduler.Dismiss(Privacy);

    public static void ShowSocialGiftingLeaderBoards(
        Transform? popupParent = null,
        Action<SceneObject>? onPopupShow = null,
        Action? onPopupClosed = null
    )
    {
        LeaveEarlier(Ranking);
        PopupsScheduler.Show(
            new BasePopup<SocialGiftingLeaderboardsParameters>(Ranking)
            {
                TemplatePath = "SocialGifting/SocialGiftingLeaderboards",
                BlurBackground = popupParent == null,
                BackgroundColor = SKColors.Transparent,
                ParentTransform = popupParent,
                OpenAnimation = new(BottomUp),
                DismissAnimation = new(TopDown),
                Parameters = new()
                {
                    CompactView = popupParent != null,
                    ShowAction = onPopupShow,
                    DismissAction = onPopupClosed,
                },
            }
        );
    }

    /// <summary>All to whom the deck may send.</summary>
    internal static void OpenPlayersListPopUp(GiftsSendDeck giftsSendDeck, List<IPlayer> players) =>
        PopupsScheduler
            .Show<SocialGiftingMembersList>(
                new BasePopup(Members)
                {
                    TemplatePath = "SocialGifting/SocialGiftingPlayersList",
                    OpenAnimation = new(BottomUp),
                    DismissAnimation = new(TopDown),
                }
            )
            ?.Init(giftsSendDeck, players);

    public static void DismissMembersListPopUp() => PopupsScheduler.Dismiss(Members);

    /// <summary>Above what it is opened from, so that one comes back there. The older profile exists only once.</summary>
    public static void OpenPlayerProfile(long id)
    {
        if (SignedIn.Settings is { use_new_profile_page: true })
            DismissGiftDetails();
        else
            PopupsScheduler.DismissAll();
        CoplayersHelper.GetUser(id);
    }

    /// <summary>From player to player one may come to the same popup again.</summary>
    static void LeaveEarlier(string popup)
    {
        if (!PopupsScheduler.IsLastPopup(popup))
            PopupsScheduler.Dismiss(popup);
    }

    /// <summary>One that takes all of the screen, or of the place that another screen has for it.</summary>
    static BasePopup Whole(string id, string template, Transform? parent) =>
        new(id)
        {
            TemplatePath = template,
            BackgroundColor = SKColors.Transparent,
            ParentTransform = parent,
            OpenAnimation = new(BottomUp),
            DismissAnimation = new(TopDown),
        };
}
