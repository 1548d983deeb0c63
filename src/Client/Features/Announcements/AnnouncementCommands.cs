using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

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
        MuxReceiver.Handle("image_announcement", frame =>
            MuxPopupsHelper.EnqueueImageAnnouncementPopup(
                frame[1].ToText(),
                frame.Count > 2 ? (string?)frame[2] : null,
                frame.Count > 3 ? (int?)frame[3] ?? 0 : 0
            )
        );
        MuxReceiver.Handle("dynamic_image_announcement", frame =>
            MuxPopupsHelper.EnqueueDynamicImageAnnouncementPopup(Receive<ImageAnnouncement>(frame[1]), frame[1].ToString(Formatting.None))
        );
        MuxReceiver.Handle("simple_image_announcement", frame =>
            MuxPopupsHelper.EnqueueFullScreenImageAnnouncementPopup(
                Receive<BasicImageAnnouncement>(frame[1]),
                frame[1].ToString(Formatting.None)
            )
        );
    }

    /// <summary>Notes when it ends: it may wait for long, also over a restart.</summary>
    static T Receive<T>(JToken announcement)
    {
        if ((int?)announcement["until_ends"] is { } left and > 0)
            announcement["ends_at"] = TimeAgo.ConvertToUnixTimestamp(Time.UtcNow) + left;
        return Json.Read<T>(announcement)!;
    }

    /// <param name="message">Empty if it is written in languages of others only.</param>
    public static void ShowWritten(string message)
    {
        if (message == "")
            return;
        PopupsScheduler.Dismiss(MessagePopup);
        CommonPopupsHelper.ShowWritten(new(MessagePopup) { Message = message });
    }

    static string Translate(JArray frame)
    {
        var term = frame[1].ToText();
        return frame.Count > 2 ? I18n.T(term, Json.Read<Dictionary<string, string>>(frame[2])!) : I18n.T(term);
    }
}
