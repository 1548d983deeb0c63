using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.NotificationState>]

namespace Quorzel;

public sealed class NotificationState : Slice<NotificationState>
{
    public int Count;
    public bool AlertSection = true;
    public List<Notification> Notifications = [];

    /// <summary>The tabs of the store keep theirs here too.</summary>
    public string? currentTabName;
    public int unreadGenericAlertsCount;
    public int unreadCompAlertsCount;

    /// <summary>The list has to make all its rows anew.</summary>
    public bool shouldResetNotifications;
}
