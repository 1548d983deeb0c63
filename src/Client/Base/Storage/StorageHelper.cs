namespace Quorzel;

/// <summary>Everything that features keep on the device: short texts as preferences, typed values in save files.</summary>
public static partial class StorageHelper
{
    static readonly PerRun<Vault> vault = new(() => new(GameHost.Current.Platform.Keys));

    /// <summary>Protects the encrypted file and the session. With none, a random one is made at the first start.</summary>
    public static string? EncryptionPassword
    {
        get => vault.Value.Password;
        set => vault.Value.Password = value;
    }
}
