/*
 * Tells which sign-in methods the current player has, read from SignedIn.User anew at each call,
 * so an answer changes as soon as that user does. The checks come down to the email_verified flag
 * or to a key in connected_auths, and without a user they answer false. AccountEntries uses them
 * to choose what to offer.
 */
using Quorzel.Models;

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Which ways into the account the player has besides this device. Who has none is a guest.</summary>
public static class AccountAccessHelper
{
    /// <summary>Numbered unlike the providers of signing in: never take one for the other by number.</summary>
    public enum AuthProvider
    {
        Facebook,
        Apple,
        Huawei,
        AppleGameCenter,
        Mobile,
    }

    /// <summary>
    /// Needs an entry for each AuthProvider: once connected_auths exists, IsProviderVerified
    /// indexes this map and throws for a missing one.
    /// </summary>
    public static readonly IReadOnlyDictionary<AuthProvider, string> ProviderKeys = new Dictionary<AuthProvider, string>
    {
        [AuthProvider.Facebook] = "facebook",
        [AuthProvider.Apple] = "apple",
        [AuthProvider.Huawei] = "huawei",
        [AuthProvider.AppleGameCenter] = "apple_game_center",
        [AuthProvider.Mobile] = "mobile",
    };

    public static User? User => SignedIn.User;

    public static Dictionary<string, string>? ConnectedAuths => User?.connected_auths;

    public static bool IsEmailVerified() => User?.email_verified == true;

    public static bool IsProviderVerified(AuthProvider provider) => ConnectedAuths?.ContainsKey(ProviderKeys[provider]) == true;

    public static bool IsFacebookVerified() => IsProviderVerified(AuthProvider.Facebook);

    public static bool IsAppleVerified() => IsProviderVerified(AuthProvider.Apple);

    public static bool IsHuaweiVerified() => IsProviderVerified(AuthProvider.Huawei);

    public static bool IsAppleGameCenterVerified() => IsProviderVerified(AuthProvider.AppleGameCenter);

    public static bool HasAnyProviderAuth() => ProviderKeys.Keys.Any(IsProviderVerified);

    /// <summary>
    /// Goes through the keys of connected_auths, not ProviderKeys, so a key unlisted there counts
    /// here but not in HasAnyProviderAuth. "mobile" alone gives false, "mobile" with "apple" true.
    /// </summary>
    public static bool HasAnyProviderAuthExceptMobile() =>
        ConnectedAuths?.Keys.Any(key => key != ProviderKeys[AuthProvider.Mobile]) == true;

    public static bool IsVerified() => IsEmailVerified() || HasAnyProviderAuth();

    public static bool IsVerifiedExceptMobile() => IsEmailVerified() || HasAnyProviderAuthExceptMobile();
}
