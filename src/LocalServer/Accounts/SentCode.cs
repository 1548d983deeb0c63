using System.Security.Cryptography;

namespace Quorzel.LocalServer.Accounts;

/// <summary>A code on its way to an address. It works once, until it expires, and bears few mistakes.</summary>
sealed class SentCode(Proof address, int digits, DateTimeOffset expires)
{
    const int MostMistakes = 5;

    int mistakes;
    bool isUsed;

    public Proof Address { get; } = address;

    public string Digits { get; } = RandomNumberGenerator.GetString("0123456789", digits);

    /// <summary>Not even the right one helps now.</summary>
    public bool IsWornOut => mistakes == MostMistakes;

    public bool TryUse(string? typed, DateTimeOffset now)
    {
        if (isUsed || IsWornOut || now >= expires)
            return false;
        isUsed = typed == Digits;
        if (!isUsed)
            mistakes++;
        return isUsed;
    }
}
