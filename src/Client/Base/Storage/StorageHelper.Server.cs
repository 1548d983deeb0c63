using System.Security.Cryptography;
using System.Text;

namespace Quorzel;

public static partial class StorageHelper
{
    /// <summary>The server inside this program, whatever port it takes.</summary>
    public const string BuiltInServer = "built-in";

    const string ServerKey = "Server",
        AddressKey = "ServerAddress";

    /// <summary>The player's own, on whichever server.</summary>
    static readonly string[] keptEverywhere = [ServerKey, LanguageKey, SoundKey, ReactNativeCookieSearch, "installTime", "window_place"];

    /// <summary>As <see cref="EnterServer"/> got it.</summary>
    public static string ServerName => ReadStorage(ServerKey, BuiltInServer);

    /// <summary>Says which server is about to be asked. Another one than the last must not see what that one has told.</summary>
    public static void EnterServer(string name)
    {
        if (ReadStorage(ServerKey, name) != name)
            ForgetAccount();
        WriteStorage(ServerKey, name);
    }

    /// <summary>Says where the server is. Items and pictures are kept by their addresses, so those of another place are dead.</summary>
    public static void EnterAddress(Uri address)
    {
        // Who reads it shall not find the way there.
        var name = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(address.AbsoluteUri)));
        if (ReadStorage(AddressKey) == name)
            return;
        ForgetItems();
        Clear(GameHost.Current.Platform.Data.Inner(PictureCache.Folder));
        WriteStorage(AddressKey, name);
    }

    static void ForgetAccount()
    {
        foreach (var key in sealedKeys)
            DeleteStorage(key);
        Preferences.DeleteAllBut(keptEverywhere);
        ForgetFiles();
    }

    /// <summary>All but the preferences.</summary>
    public static void ForgetFiles()
    {
        foreach (var file in files.Value.Values)
            file.Clear();
        foreach (var cache in new[] { PictureCache.Folder, AudioLoader.Folder })
            Clear(GameHost.Current.Platform.Data.Inner(cache));
    }

    static void Clear(DataFolder cache)
    {
        foreach (var name in cache.List().ToList())
            cache.Delete(name);
    }
}
