using Quorzel.Models;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel;

public static partial class GiftsHelper
{
    /// <summary>Shows a gift that somebody has been given. Others than he may send him the same.</summary>
    /// <param name="picture">For the news that it was sent.</param>
    public static void OpenDetailsToSend(User owner, bool isMine, GiftReceived received, Sprite? picture) =>
        GiftsLBHelper.OpenGiftDetails(owner, received, hideSendGiftsButton: isMine, price =>
            SendGiftClicked(price, owner, received.gift!.value, owner.login, received.gift.id, GiftsWallContext, null, null, isSent =>
            {
                if (!isSent)
                    return;
                GiftsLBHelper.DismissGiftDetails();
                ShowCustomToastMessage(owner.login, received.gift.value, picture, "", tintBackground: false);
            })
        );
}
