using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: AtLoad<Quorzel.AnnouncementCommands>]

namespace Quorzel;

/// <summary>Messages, announcements and advertisements.</summary>
abstract class AnnouncementCommands : IAtLoad
{
    const string MessagePopup = "generic_message_lb";

    public static void AtLoad()
    {
        MuxReceiver.Handle("genericMessage", frame => ShowWritten(I18n.GetMessageByLocale((JObject)frame[1])));
        MuxReceiver.Handle("localizedGenericMessage", frame =>
        {
            if (I18n.TermExists(frame[1].ToText()))
                PopupsScheduler.Show(new BasePopup(MessagePopup) { Message = Translate(frame) });
        });
        MuxReceiver.Handle("show_toast", frame => ToastMessage.ShowText(I18n.T(frame[1].ToText())));
        MuxReceiver.Handle("redirectToScene", frame => DeepLinking.GoTo(DeepLinking.SiteRoot + frame[1].ToText()));
        MuxReceiver.Postpone(
            "image_announcement", "dynamic_image_announcement", "simple_image_announcement",
            "ReferralProgressionPopup", "show_ad");
    }

    /// <param name="message">Empty if it is written in languages of others only.</param>
    static void ShowWritten(string message)
    {
        if (message == "")
            return;
        PopupsScheduler.Dismiss(MessagePopup);
        var popup = new BasePopup(MessagePopup) { Message = message };
        PopupsScheduler.Show(popup);
        CommonPopupsHelper.FixGenericUiText(popup, message);
    }

    static string Translate(JArray frame)
    {
        var term = frame[1].ToText();
        return frame.Count > 2 ? I18n.T(term, Json.Read<Dictionary<string, string>>(frame[2])!) : I18n.T(term);
    }
}
