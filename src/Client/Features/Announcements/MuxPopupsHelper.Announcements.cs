using Quorzel.Models;

namespace Quorzel.Shared.UI.Popups.Core.Helpers;

public static partial class MuxPopupsHelper
{
    /// <summary>Comes at any time, also at a table.</summary>
    /// <param name="userType">0 shows no name, 1 the player's login, any other the player's number.</param>
    public static void EnqueueImageAnnouncementPopup(string imageLink, string? url, int userType) =>
        PopupsScheduler.Enqueue(
            new BasePopup<AnnouncementPopupParameters>(DynamicAnnouncementPopup.ID)
            {
                TemplatePath = "ImageAnnouncementPopup",
                Parameters = new()
                {
                    ImageLink = imageLink,
                    URL = url,
                    UserType = userType,
                },
            }
        );

    /// <param name="messageToCache">What the server has sent.</param>
    public static void EnqueueDynamicImageAnnouncementPopup(ImageAnnouncement imageAnnouncementData, string messageToCache) =>
        PopupsScheduler.Enqueue(
            new BasePopup(DynamicAnnouncementPopup.ID)
            {
                TemplatePath = DynamicAnnouncementPopup.Path,
                SnoozeOptions = new() { Cached = true, CustomData = messageToCache },
                Parameters = new PopupParams().Set("Announcement", imageAnnouncementData),
            }
        );

    /// <inheritdoc cref="EnqueueDynamicImageAnnouncementPopup"/>
    public static void EnqueueFullScreenImageAnnouncementPopup(BasicImageAnnouncement imageAnnouncementData, string messageToCache) =>
        PopupsScheduler.Enqueue(
            new BasePopup(BasicAnnouncementPopup.ID)
            {
                TemplatePath = BasicAnnouncementPopup.Path,
                DismissAnimation = new(),
                SnoozeOptions = new() { Cached = true, CustomData = messageToCache },
                Parameters = new PopupParams().Set("Announcement", imageAnnouncementData),
            }
        );
}
