namespace Quorzel.Models;

/// <summary>An item that a user owns.</summary>
public class UserItem
{
    /// <summary>Of the ownership, not of the item.</summary>
    public long id;
    public int item_id;
    public int item_version;
    public MiniItem? mini_item;
    public int user_id;
    public DateTime? used_at;
    public double? duration;
    public double? duration_days;
    public DateTime? expiry;
    public bool active;
    public bool? transferable;
    public string? extra_info;
    public string? applies_on;
    public int remaining_uses;

    public UserItem Clone() => (UserItem)MemberwiseClone();
}
