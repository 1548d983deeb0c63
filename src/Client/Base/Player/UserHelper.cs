using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>What screens ask about players. "I" is the signed-in one; while there is none, the answer is no.</summary>
public static partial class UserHelper
{
    public static bool AmIZorva() => IAmZorva();

    public static bool IAmZorva() => SignedIn.User is { } user && IsUserZorva(user);

    public static bool IsUserZorva(User user) => user.zorva_left > 0 || user.featurebits > 0;

    public static bool IsUserZorva(MinUser user) => user.zorva_left > 0 || user.featurebits > 0;

    public static bool IsUserZorva(LeaderboardUser user) => user.featurebits > 0;

    public static bool IsUserZorva(Coplayer user) => user.featurebits > 0;

    /// <param name="user">As the server sent it. What is no number is no premium.</param>
    public static bool IsUserZorva(JObject user) => int.TryParse(user["featurebits"]?.ToString(), out var bits) && bits > 0;

    public static bool HasSufficientTokens(int neededAmount) => SignedIn.User?.game_tokens >= neededAmount;

    /// <summary>Has a club.</summary>
    public static bool IsInGroup() => SignedIn.User?.group != null;

    public static bool IsUserTesting() => SignedIn.Settings is { testing_utility_user: true };

    public static bool IsMyUser(User user) => user.id == SignedIn.User?.id;

    public static bool IsMyUser(MinUser user) => SignedIn.Is(user);

    public static bool CanAppearOffline() => SignedIn.Settings is { can_appears_offline: true };

    public static int GetUserLevel(User user) => user.level;

    /// <summary>Wears a crown beside the name.</summary>
    public static bool HasVIPCrown(MinUser user) => new ActiveCustomItems(user.active_custom_items).HasCrown();

    /// <summary>Is more than a player to the platform, whatever it is.</summary>
    public static bool HasRole() => SignedIn.User?.role != null;
}
