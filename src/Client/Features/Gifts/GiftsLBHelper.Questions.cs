using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// What asks, explains or waits, without a screen of its own.
public static partial class GiftsLBHelper
{
    const string Loading = "social_gifting_loading_popup",
        Points = "sg_gift_points_information";

    public static void ShowSendGiftsConfirmationPopUp(int price, int pointValue, string? receiverName, Action onSendButtonPressed) =>
        Confirmation.AskToSpend(
            "gift_details_send_gift_popup",
            I18n.T("are_you_sure"),
            I18n.T(
                "social_gifting.send_gift_confirmation_message",
                new Dictionary<string, string>
                {
                    ["PRICE"] = price.Grouped(),
                    ["POINTS"] = pointValue.Grouped(),
                    ["RECEIVER"] = receiverName ?? "",
                },
                count: pointValue
            ),
            ("Send", onSendButtonPressed),
            ("Close", null)
        );

    public static void ShowSendGiftLoadingPopUp() =>
        PopupsScheduler.Show(
            new BasePopup(Loading)
            {
                TemplatePath = "LoadingPopup",
                CloseBackground = false,
                CloseButton = false,
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.None),
            }
        );

    public static void DismissSendGiftLoadingPopUp() => PopupsScheduler.Dismiss(Loading);

    public static void ShowActivityIndicator() => ShowSendGiftLoadingPopUp();

    public static void DismissActivityIndicator() => DismissSendGiftLoadingPopUp();

    public static void ShowGiftPointsInfoPopup(string title, string message) =>
        PopupsScheduler.Show(new BasePopup(Points) { Header = title, Message = message });

    public static void ShowReceivedPointsInfoPopup() =>
        ShowGiftPointsInfoPopup(I18n.T("social_gifting.received_info_title"), I18n.T("social_gifting.received_info"));

    public static void ShowGivenPointsInfoPopup() =>
        ShowGiftPointsInfoPopup(I18n.T("social_gifting.given_info_title"), I18n.T("social_gifting.given_info"));

    public static void ShowGiftGeneralInfo() =>
        PopupsScheduler.Show(
            new BasePopup("sg_general_gifts_info")
            {
                Header = I18n.T("social_gifting.gifts"),
                Message = I18n.T("social_gifting.gifts_general_info"),
                // Stays open, so that the page can be opened again.
                Buttons =
                [
                    new()
                    {
                        Title = I18n.T("games.more_info"),
                        Callback = () => WebView.LoadUrl(QuorzelHandlers.GetDeepLink() + "social-gifting", ""),
                    },
                ],
            }
        );
}
