using Quorzel.Models;

namespace Quorzel;

public sealed class AchievementsLobbyPopupParameters
{
    /// <summary>The group to scroll to; -1 for none.</summary>
    public int GroupId { get; set; } = -1;

    /// <summary>The badge that is claimed before the player's eyes; -1 for none.</summary>
    public int BadgeId { get; set; } = -1;

    /// <summary>The lobby is part of another screen.</summary>
    public bool CompactView { get; set; }
    public Action? CloseAction { get; set; }
}

public sealed class AchievementsClaimingPopupParameters
{
    public BadgeClaimed? ClaimData { get; set; }
}
