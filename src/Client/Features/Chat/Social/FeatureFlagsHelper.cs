namespace Quorzel.Shared.UI.Chat.Helpers;

static class FeatureFlagsHelper
{
    public static bool IsPartyCreationEnabled() => SignedIn.Settings is { parties_enabled: true };

    public static bool IsSocialViewReferralProgressionEnabled() => SignedIn.Settings is { social_view_show_referral_progression: true };
}
