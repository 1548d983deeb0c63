/*
 * Rebuilds the parameters of kept announcement popups from their JSON message: IsMine picks the
 * reader by popup ID, and Read parses the message into that popup's model.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.KeptAnnouncement>]
[assembly: Quorzel.Entry<Quorzel.KeptBasicAnnouncement>]

namespace Quorzel;

sealed class KeptAnnouncement : KeptPopup
{
    public override bool IsMine(string id) => id == "image_announcement_popup";

    public override PopupParams Read(string message) => new PopupParams().Set("Announcement", Json.Read<ImageAnnouncement>(message));
}

/// <summary>
/// Differs from KeptAnnouncement in its model, so the two IDs must stay distinct.
/// </summary>
sealed class KeptBasicAnnouncement : KeptPopup
{
    public override bool IsMine(string id) => id == "basic_image_announcement_popup";

    public override PopupParams Read(string message) => new PopupParams().Set("Announcement", Json.Read<BasicImageAnnouncement>(message));
}
