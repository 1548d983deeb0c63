namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Which ways into the account the player has besides this device.</summary>
public static class AccountAccessHelper
{
    public enum AuthProvider { Facebook, Apple, Huawei, AppleGameCenter, Mobile }

    public static readonly IReadOnlyDictionary<AuthProvider, string> ProviderKeys = new Dictionary<AuthProvider, string>
    {
        [AuthProvider.Facebook] = "facebook",
        [AuthProvider.Apple] = "apple",
        [AuthProvider.Huawei] = "huawei",
        [AuthProvider.AppleGameCenter] = "apple_game_center",
        [AuthProvider.Mobile] = "mobile",
    };

    public static bool IsEmailVerified() => SignedIn.User?.email_verified == true;

    public static bool IsProviderVerified(AuthProvider provider) => SignedIn.User?.connected_auths?.ContainsKey(ProviderKeys[provider]) == true;

    public static bool IsVerified() => IsEmailVerified() || ProviderKeys.Keys.Any(IsProviderVerified);

    public static bool IsVerifiedExceptMobile() => IsEmailVerified() || ProviderKeys.Keys.Any(provider => provider != AuthProvider.Mobile && IsProviderVerified(provider));
}
