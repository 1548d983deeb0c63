namespace Quorzel;

public enum EasySaveFile
{
    /// <summary>Flags, counters and lists of all features.</summary>
    AppPrefs,
    ItemsCache,
    ServerConstsFilePath,
    ItemsES3,
    ImageLoader,
    AudioLoader,
    EncryptedStorage,
}
