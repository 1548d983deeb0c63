using System.Security.Cryptography;

namespace Quorzel.LocalServer.Accounts;

/// <summary>A code on its way to an address. It works once, until it expires, and bears few mistakes.</summary>
sealed class SentCode(Proof address, int digits, DateTimeOffset expires)
{
    int triesLeft = 5;

    public Proof Address { get; } = address;

    public string Digits { get; } = RandomNumberGenerator.GetString("0123456789", digits);

    public bool TryUse(string? typed, DateTimeOffset now)
    {
        if (triesLeft == 0 || now >= expires)
            return false;
        if (typed != Digits)
        {
            triesLeft--;
            return false;
        }
        triesLeft = 0;
        return true;
    }
}
