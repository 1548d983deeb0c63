using System.Numerics;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;
using SkiaSharp;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

// Nobody is asked again before a gift is sent.
sealed partial class GiftsSendDeck
{
    const string Source = "SendGiftsPopUp";

    public required GenericButton sendBtn { get; init; }
    public required GenericButton closeBtn { get; init; }

    protected override void WhenStarted()
    {
        sendBtn.Clicked.AddListener(OnSendGiftClicked);
        incrementGiftQuantity.Clicked.AddListener(() => OnGiftQuantityChanged(increment: true));
        decrementGiftQuantity.Clicked.AddListener(() => OnGiftQuantityChanged(increment: false));
    }

    void OnSendGiftClicked()
    {
        if (!CanSendGifts())
        {
            GiftsHelper.ShowImpermissableSendToast(recipients.Count > 0, giftSelected);
            return;
        }
        if (sendableGiftItem.OrNull() is not { } item || recipients.Count == 0)
            return;
        var pieces = GetGiftSelectedQuantity() * recipients.Count;
        var isFromBag = giftsBag.GetBagState();
        if (isFromBag && item.GetBagGiftAmount < pieces)
        {
            DynamicImageToast.Show(
                Vector3.Zero,
                I18n.T("social_gifting.send_gifts.no_enough_gift_amount", applyRTL: false),
                Theme.Coral,
                false,
                item.GetGiftSprite!,
                tintBackground: true
            );
            return;
        }
        if (!isFromBag && !UserHelper.HasSufficientTokens(item.Gift.price * pieces))
        {
            CommonPopupsHelper.ShowNotEnoughTokensPopup(Source, item.Gift.price * pieces);
            return;
        }
        SetSending(true);
        var options = new SendableGiftOptions
        {
            recipients = [.. recipients],
            giftId = item.Gift.id,
            context = triggerContext,
            gameId = activeGameId,
            clubId = activeClubId,
            giftQuantity = GetGiftSelectedQuantity(),
        };
        var sent = new Sent(options, item.Gift, item.GetGiftSprite, isFromBag);
        if (isFromBag)
            GiftsActions.SendGiftFromBag(options, (isSent, status, answer) => OnSendSuccess(sent, isSent, status, answer));
        else
            GiftsActions.SendGift(options, (isSent, status, answer) => OnSendSuccess(sent, isSent, status, answer));
    }

    /// <summary>The deck may be closed by now. What has been sent is told all the same.</summary>
    void OnSendSuccess(Sent sent, bool success, int responseCode, string answer)
    {
        if (this != null)
            SetSending(false);
        if (!success)
        {
            CommonPopupsHelper.ShowSomethingWentWrongPopup();
            return;
        }
        sentGifts = true;
        Tell(sent, responseCode, answer);
        GiftsHelper.OnGiftsChanged.Raise();
        if (UniduxWrapper.State.GetState<ClubsState>().currentGroup is { id: var club })
            ChatActions.GetMUCLastMessage(ChatHelper.ResolveTargetChannel(ChatHelper.CLUB_CHAT, club));
        if (this == null)
            return;
        if (sent.IsFromBag)
            giftsBag.GetBagGifts();
        if (triggerContext is not (GiftsHelper.ProfileContext or GiftsHelper.ProfileNewGiftsBtnContext))
            SetRecipients([]);
        SelectGift(null);
        if (GiftsHelper.IsInGame(triggerContext))
            GiftsLBHelper.DismissGiftSendDeck();
    }

    static void Tell(Sent sent, int responseCode, string answer)
    {
        if (sent.Options.recipients is not [var receiver])
        {
            DynamicImageToast.Show(
                Vector3.Zero,
                I18n.T("social_gifting.send_gifts.gift_sent_successfully", applyRTL: false),
                SKColors.White,
                false,
                sent.Picture!,
                tintBackground: true
            );
            return;
        }
        var message = responseCode == 202 && Json.TryParse(answer, out var told) ? told["message"].ToText() : "";
        GiftsHelper.ShowCustomToastMessage(
            receiver.Login,
            sent.Gift.value * sent.Options.giftQuantity,
            sent.Picture,
            message,
            tintBackground: true
        );
    }

    void SetSending(bool isSending) => sendBtn.Object.GetOrAdd<BusyDots>().IsBusy = isSending;

    sealed record Sent(SendableGiftOptions Options, Gift Gift, Sprite? Picture, bool IsFromBag);
}
