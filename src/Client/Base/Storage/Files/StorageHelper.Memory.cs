namespace Quorzel;

/// <summary>The server can have the save files held in memory. They reach the disk when the player turns elsewhere and when he leaves.</summary>
public static partial class StorageHelper
{
    /// <summary>Has each file that exists held in memory from now on, if the user's settings ask for it.</summary>
    public static void LoadFiles()
    {
        if (SignedIn.Settings?.easy_save_cache_files != true)
            return;
        foreach (var file in files.Value.Keys)
        {
            if (file != EasySaveFile.ServerConstsFilePath)
                CacheFile(file);
        }
    }

    public static void CacheFile(EasySaveFile file) => files.Value[file].Hold();

    /// <summary>Writes what is held in memory as it is now. Everything goes on meanwhile, except at the end of the application.</summary>
    public static Task StoreFiles()
    {
        if (SignedIn.Settings?.easy_save_cache_files == true)
            SaveCachedItems();
        if (GameHost.Current.IsQuitting)
        {
            foreach (var file in files.Value.Values)
                file.Release();
            return Task.CompletedTask;
        }
        var writes = files.Value.Values.Select(file => file.PrepareWrite()).OfType<Action>().ToList();
        return writes.Count == 0 ? Task.CompletedTask : Task.Run(() => writes.ForEach(write => write()));
    }
}
