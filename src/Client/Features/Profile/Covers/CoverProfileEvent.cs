namespace Quorzel;

/// <summary>The player has closed the choice of covers.</summary>
public sealed class CoverProfileEvent(bool changedCover, float timeSpent) : AbstractEvent("profile_change_cover")
{
    public bool changed_cover = changedCover;
    public long player_profile_id = SignedIn.User?.id ?? 0;
    public float time_spent = timeSpent;
}
