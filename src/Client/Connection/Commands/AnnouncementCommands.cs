[assembly: AtLoad<Quorzel.AnnouncementCommands>]

namespace Quorzel;

/// <summary>Messages, announcements and advertisements.</summary>
abstract class AnnouncementCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Postpone(
            "genericMessage", "localizedGenericMessage", "show_toast", "image_announcement", "dynamic_image_announcement",
            "simple_image_announcement", "showReviewPopup", "ReferralProgressionPopup", "show_verify_account_popup", "show_ad",
            "show_post_game_progressive_ad", "redirectToScene");
    }
}
