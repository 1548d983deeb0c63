using Quorzel.Models;

namespace Quorzel;

/// <summary>What screens ask about players.</summary>
public static partial class UserHelper
{
    public static bool IAmZorva() => SignedIn.User is { } user && IsUserZorva(user);

    public static bool IsUserZorva(User user) => user.zorva_left > 0 || user.featurebits > 0;

    public static bool IsUserZorva(MinUser user) => user.zorva_left > 0 || user.featurebits > 0;

    public static bool IsUserZorva(Coplayer user) => user.featurebits > 0;

    public static bool HasSufficientTokens(int neededAmount) => SignedIn.User?.game_tokens >= neededAmount;

    /// <summary>Wears a crown beside the name.</summary>
    public static bool HasVIPCrown(MinUser user) => new ActiveCustomItems(user.active_custom_items).HasCrown();

    public static bool CanAppearOffline() => SignedIn.Settings is { can_appears_offline: true };
}
