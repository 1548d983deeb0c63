using System.Security.Cryptography;

namespace Quorzel;

/// <summary>
/// A patch file is a signature (ECDSA over SHA-256, 64 bytes for the curve P-256) and, behind it, the assembly that it
/// vouches for.
/// </summary>
public static class PatchSignature
{
    const int Length = 64;

    static readonly PerRun<string> key = new(() => "");

    /// <summary>The public key in Base64. It comes with the program, never from a server; without one no patch runs.</summary>
    public static string PublicKey
    {
        get => key.Value;
        set => key.Value = value;
    }

    /// <summary>The assembly in the file.</summary>
    /// <exception cref="CryptographicException">Nobody whom we trust has signed it.</exception>
    internal static byte[] Open(byte[] file)
    {
        if (PublicKey == "")
            throw new CryptographicException("no key for patches is set");
        using var signer = ECDsa.Create();
        signer.ImportSubjectPublicKeyInfo(Convert.FromBase64String(PublicKey), out _);
        if (file.Length <= Length || !signer.VerifyData(file.AsSpan(Length), file.AsSpan(0, Length), HashAlgorithmName.SHA256))
            throw new CryptographicException("the signature does not verify");
        return file[Length..];
    }
}
