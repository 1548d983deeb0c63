using System.Security.Cryptography;
using System.Text;

namespace Quorzel;

/// <summary>
/// Seals what lies in the data folder and is for the player's eyes only. The key is made of a configured password,
/// else of a random one, which is kept in a folder of its own.
/// </summary>
sealed class Vault(DataFolder keys)
{
    const string PasswordFile = "storage.key";
    const int PasswordLength = 32;

    static readonly int nonceLength = AesGcm.NonceByteSizes.MaxSize;
    static readonly int tagLength = AesGcm.TagByteSizes.MaxSize;

    byte[]? key;

    /// <summary>Set before first use. What was sealed under one password opens under no other.</summary>
    public string? Password { get; set; }

    /// <param name="purpose">What it is, so that one sealed value cannot be put in the place of another.</param>
    /// <exception cref="IOException">There is no key to be had.</exception>
    public byte[] Seal(ReadOnlySpan<byte> content, string purpose)
    {
        var sealedContent = new byte[nonceLength + tagLength + content.Length];
        var nonce = sealedContent.AsSpan(0, nonceLength);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(Key, tagLength);
        cipher.Encrypt(
            nonce,
            content,
            sealedContent.AsSpan(nonceLength + tagLength),
            sealedContent.AsSpan(nonceLength, tagLength),
            Encoding.UTF8.GetBytes(purpose)
        );
        return sealedContent;
    }

    /// <exception cref="CryptographicException">It is damaged, or was sealed under another password.</exception>
    /// <exception cref="IOException">There is no key to be had.</exception>
    public byte[] Open(ReadOnlySpan<byte> sealedContent, string purpose)
    {
        if (sealedContent.Length < nonceLength + tagLength)
            throw new CryptographicException("Too short");
        var content = new byte[sealedContent.Length - nonceLength - tagLength];
        using var cipher = new AesGcm(Key, tagLength);
        cipher.Decrypt(
            sealedContent[..nonceLength],
            sealedContent[(nonceLength + tagLength)..],
            sealedContent.Slice(nonceLength, tagLength),
            content,
            Encoding.UTF8.GetBytes(purpose)
        );
        return content;
    }

    byte[] Key =>
        key ??= HKDF.DeriveKey(
            HashAlgorithmName.SHA256,
            Password == null ? KeptPassword() : Encoding.UTF8.GetBytes(Password),
            outputLength: 32,
            info: "Quorzel storage"u8.ToArray()
        );

    byte[] KeptPassword()
    {
        if (keys.Read(PasswordFile) is { Length: > 0 } kept)
            return kept;
        var password = RandomNumberGenerator.GetBytes(PasswordLength);
        keys.Write(PasswordFile, password, ownerOnly: true);
        return password;
    }
}
