namespace Quorzel.LocalServer.Accounts;

/// <summary>What shows who somebody is, on whatever device: an address, a number, an identity that a provider vouches for.</summary>
/// <param name="Provider">As clients name it: "email", "mobile", "facebook" and the like.</param>
sealed record Proof(string Provider, string Id)
{
    public const string Email = "email",
        Mobile = "mobile",
        Facebook = "facebook";
}
