namespace Quorzel;

/// <summary>Something on the way to new players: an invitation, or the road that rewards them.</summary>
sealed class ReferralProgressionEvent(string name) : AbstractEvent("referral_progression_" + name);
