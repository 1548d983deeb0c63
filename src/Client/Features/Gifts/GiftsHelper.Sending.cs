using System.Globalization;
using System.Numerics;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using SkiaSharp;

namespace Quorzel;

// Sending one gift to one player without the deck, and what is said about it.
public static partial class GiftsHelper
{
    const string Source = "SocialGiftingSendGift";

    /// <summary>Asks first.</summary>
    /// <param name="callback">Is told whether it was sent, unless the player changes his mind.</param>
    public static void SendGiftClicked(
        int price,
        User user,
        int pointValue,
        string? receiverName,
        int giftId,
        string context,
        int? gameId,
        long? clubId,
        Action<bool>? callback
    ) =>
        GiftsLBHelper.ShowSendGiftsConfirmationPopUp(price, pointValue, receiverName, () =>
            OnSendGiftConfirmed(price, user, giftId, context, gameId, clubId, callback)
        );

    public static void OnSendGiftConfirmed(
        int price,
        User user,
        int giftId,
        string context,
        long? gameId,
        long? clubId,
        Action<bool>? callback
    )
    {
        if (!UserHelper.HasSufficientTokens(price))
        {
            CommonPopupsHelper.ShowNotEnoughTokensPopup(Source, price);
            callback?.Invoke(false);
            return;
        }
        GiftsLBHelper.ShowSendGiftLoadingPopUp();
        GiftsActions.SendGift(
            new()
            {
                recipients = [user.ToCoPlayer()],
                giftId = giftId,
                context = context,
                gameId = gameId,
                clubId = clubId,
            },
            (isSent, _, _) =>
            {
                GiftsLBHelper.DismissSendGiftLoadingPopUp();
                if (isSent)
                    OnGiftsChanged.Raise();
                else
                    CommonPopupsHelper.ShowSomethingWentWrongPopup();
                callback?.Invoke(isSent);
            }
        );
    }

    /// <param name="message">The server's own; empty for the usual one.</param>
    public static void ShowCustomToastMessage(string? receiverName, int pointValue, Sprite? sprite, string? message, bool tintBackground)
    {
        if (string.IsNullOrEmpty(message))
        {
            message = I18n.T(
                "social_gifting.send_gift_toast_message",
                new Dictionary<string, string>
                {
                    ["POINTS"] = pointValue.ToString(CultureInfo.InvariantCulture),
                    ["RECEIVER"] = receiverName ?? "",
                },
                maxLineLength: 0,
                count: pointValue
            );
        }
        DynamicImageToast.Show(Vector3.Zero, message, SKColors.White, false, sprite!, tintBackground);
    }

    public static void ShowImpermissableSendToast(bool playerSelected, bool giftSelected)
    {
        if (GetImpermissableSendToastMessage(playerSelected, giftSelected) is { } term)
            ToastMessage.ShowDynamicToast(I18n.T(term, applyRTL: false));
    }

    public static string? GetImpermissableSendToastMessage(bool playerSelected, bool giftSelected) =>
        !giftSelected ? "social_gifting.send_gift_deck.impermissable_gift_not_selected"
        : !playerSelected ? "social_gifting.send_gift_deck.impermissable_player_not_selected"
        : null;
}
