using Newtonsoft.Json;

namespace Quorzel.Models;

[JsonConverter(typeof(NotificationConverter))]
public class Notification
{
    public int id;
    public int user_id;
    public bool seen;
    public bool muted;
    public string? category;
    public int? version;
    public NotificationData? data;
    public DateTime created_at;
    public string? sub_category;

    /// <summary>The list has to measure the entry again.</summary>
    public bool HasPendingVisualSizeChange;
    public string? uuid;

    public virtual Notification Clone()
    {
        var copy = (Notification)MemberwiseClone();
        copy.data = data?.Clone();
        return copy;
    }

    public virtual string IconName() => string.IsNullOrEmpty(data?.avatar) ? "bell" : "avatar";
}

/// <summary>Shows a cup where no person stands behind the news.</summary>
public class CompetitionNotification : Notification
{
    public override string IconName() =>
        sub_category?.StartsWith("competition", StringComparison.Ordinal) == true
        && sub_category is not ("competition_invitation" or "competition_admin_new_request")
            ? "cup"
            : base.IconName();
}
