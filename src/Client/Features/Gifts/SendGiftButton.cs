/*
 * Opens the gift popup with the profile's player as receiver, once the press has been logged and
 * sent to the statistics; the context passed along tells one's own profile from another's.
 */
[assembly: Quorzel.Entry<Quorzel.SendGiftButton>(order: 30)]

namespace Quorzel;

/// <summary>Also for oneself.</summary>
sealed class SendGiftButton : PlayerAction
{
    public override string Icon => "gifts";

    public override string Term => "social_gifting.send_gift";

    public override void Press()
    {
        Logging.LogSendGiftNewButtonClick();
        Analytics.SendEvent("New_Profile_Send_gift_button_clicked");
        GiftsLBHelper.OpenSendGiftsPopUp(
            IsMe ? GiftsHelper.MyProfileNewGiftsBtnContext : GiftsHelper.ProfileNewGiftsBtnContext,
            null,
            Popups.Parent,
            Popups.Shown,
            Popups.Closed,
            Player
        );
    }
}
