/*
 * A membership's rank is the text in member_type, compared exactly, and the methods here turn it
 * into questions about rights. A null or unknown type answers false to all of them.
 */
namespace Quorzel.Models;

/// <summary>A membership of a club, or a request for one.</summary>
public class GroupUser : Membership, IPlayer
{
    public long Id { get; set; }
    public long group_id;
    public string? member_type;
    public int engagement;
    public int weekly_xps;
    public DateTime created_at;
    public int admin_permission_level;
    public bool online;
    public CompetitionCreationOptions? competition_creation_options;

    public string? SubscriptionTier
    {
        get => user?.subscription_tier;
        // Without a user there is nowhere to keep the tier, so the value is dropped silently.
        set
        {
            if (user != null)
                user.subscription_tier = value;
        }
    }

    public bool IsAdmin() => member_type == "admin";

    public bool IsSuperAdmin() => member_type == "super_admin";

    public bool IsCreator() => member_type == "creator";

    /// <summary>
    /// Rights build on each other: a creator passes this check through HasSuperAdminAccess, while
    /// an "admin" passes here but not there.
    /// </summary>
    public bool HasAdminAccess() => IsAdmin() || HasSuperAdminAccess();

    public bool HasSuperAdminAccess() => IsSuperAdmin() || IsCreator();

    /// <summary>
    /// Unlike HasAdminAccess, this leaves the creator out.
    /// </summary>
    public bool IsModerator() => IsAdmin() || IsSuperAdmin();

    public GroupUser Clone()
    {
        var copy = (GroupUser)MemberwiseClone();
        copy.user = user?.Clone();
        return copy;
    }
}
