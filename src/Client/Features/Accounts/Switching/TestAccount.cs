using System.Globalization;

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>The accounts that testers share on a staging server.</summary>
/// <param name="Address">With {0} where the account's number stands.</param>
sealed record TestAccount(string Address, string Password)
{
    /// <summary>None unless both are set.</summary>
    public static TestAccount? FromEnvironment() =>
        Environment.GetEnvironmentVariable("QUORZEL_STAGING_ACCOUNT") is { Length: > 0 } address
        && Environment.GetEnvironmentVariable("QUORZEL_STAGING_PASSWORD") is { Length: > 0 } password
            ? new(address, password)
            : null;

    public void SignIn(int number) =>
        EmailAuthenticationActions.Login(
            Address.Replace("{0}", number.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal),
            Password
        );
}
