using System.Security.Cryptography;
using System.Text;

namespace Quorzel.Rules.Physics;

/// <summary>Closes a shot with the key that the server has named for this turn. Two messages go out under one key: each has a nonce of its own.</summary>
public sealed class ShotCipher(byte[] key)
{
    const int Nonce = 12,
        Tag = 16;

    /// <summary>Makes a key of any text, in hexadecimal digits.</summary>
    public static string PrepareKey(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    public static ShotCipher For(string text) => new(Convert.FromHexString(PrepareKey(text)));

    public byte[] Encrypt(byte[] content)
    {
        var message = new byte[Nonce + Tag + content.Length];
        RandomNumberGenerator.Fill(message.AsSpan(0, Nonce));
        using var cipher = new AesGcm(key, Tag);
        cipher.Encrypt(message.AsSpan(0, Nonce), content, message.AsSpan(Nonce + Tag), message.AsSpan(Nonce, Tag));
        return message;
    }

    /// <summary>Fails with a <see cref="CryptographicException"/> if the message was closed with another key, or changed.</summary>
    public byte[] Decrypt(byte[] message)
    {
        if (message.Length < Nonce + Tag)
            throw new CryptographicException("The message is too short");
        var content = new byte[message.Length - Nonce - Tag];
        using var cipher = new AesGcm(key, Tag);
        cipher.Decrypt(message.AsSpan(0, Nonce), message.AsSpan(Nonce + Tag), message.AsSpan(Nonce, Tag), content);
        return content;
    }
}
