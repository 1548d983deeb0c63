namespace Quorzel.Models;

/// <summary>One page of one category, as the server sends it.</summary>
public class NotificationObject
{
    public string? category;
    public List<Notification>? notifications;

    /// <summary>Asks for the next page; null at the end.</summary>
    public string? next_page_token;
}

/// <summary>What is loaded of one category.</summary>
public class CategoryData(List<Notification> notifications, string? token)
{
    public List<Notification> notifications = notifications;
    public string? token = token;
    public bool noMoreNotifications;
}
