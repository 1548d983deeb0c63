using Quorzel.Shared.UI.ApplicationRoads.Models;

namespace Quorzel.Shared.UI.Popups.ReferralProgression.Models;

/// <summary>The road of friends who came by the player's invitation. Only those who have reached a certain level count on it.</summary>
public class ReferralProgressionDetails : ProgressionDetails<ReferralProgressionUser>
{
    public int InvitedFriendsCount() => progression_user?.invited_friends_count ?? 0;
}

public class ReferralProgressionUser : ProgressionUser
{
    /// <summary>Of any level.</summary>
    public int invited_friends_count;
}
