namespace Quorzel;

public static partial class StorageHelper
{
    static readonly HashSet<string> sealedKeys = [SessionKey, FcmTokenKey];
    static readonly PerRun<SealedPreferences> sealedPreferences = new(() => new(Preferences, vault.Value));

    static Preferences Preferences => GameHost.Current.Preferences;

    public static string ReadStorage(string key) => sealedKeys.Contains(key) ? sealedPreferences.Value.Read(key) : Preferences.GetText(key);

    /// <summary>An empty text counts as none.</summary>
    public static string ReadStorage(string key, string def) => ReadStorage(key) is { Length: > 0 } text ? text : def;

    /// <inheritdoc cref="Preferences.Save"/>
    public static void WriteStorage(string key, string value)
    {
        if (sealedKeys.Contains(key))
            sealedPreferences.Value.Write(key, value);
        else
            Preferences.Set(key, value);
        SideEffects(key, value);
        Preferences.Save();
    }

    /// <summary>Reaches the disk with the next write.</summary>
    public static void DeleteStorage(string key)
    {
        if (sealedKeys.Contains(key))
            sealedPreferences.Value.Delete(key);
        else
            Preferences.Delete(key);
    }

    public static bool IsKeyEmpty(string key) => ReadStorage(key) == "";

    /// <summary>What else changes with a preference.</summary>
    static partial void SideEffects(string key, string value);
}
