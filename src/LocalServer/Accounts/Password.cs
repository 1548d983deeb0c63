using System.Security.Cryptography;

namespace Quorzel.LocalServer.Accounts;

/// <summary>The password of an address, kept so that nobody can read it. After too many mistakes only a new one helps.</summary>
sealed class Password
{
    const int Rounds = 20_000,
        Length = 32;

    public byte[] Salt { get; set; } = [];

    public byte[] Digest { get; set; } = [];

    public int TriesLeft { get; set; } = 5;

    public static Password Of(string text)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return new() { Salt = salt, Digest = Hash(text, salt) };
    }

    public bool Is(string text)
    {
        if (TriesLeft == 0)
            return false;
        var isRight = CryptographicOperations.FixedTimeEquals(Hash(text, Salt), Digest);
        TriesLeft = isRight ? 5 : TriesLeft - 1;
        return isRight;
    }

    static byte[] Hash(string text, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(text, salt, Rounds, HashAlgorithmName.SHA256, Length);
}
