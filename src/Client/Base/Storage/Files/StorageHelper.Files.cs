namespace Quorzel;

public static partial class StorageHelper
{
    static readonly PerRun<Dictionary<EasySaveFile, SaveFile>> files = new(FindFiles);

    /// <summary>The stored value, or the default when there is none that can be read.</summary>
    public static T ES3_Load<T>(string key, T defaultValue, EasySaveFile file = EasySaveFile.AppPrefs)
    {
        if (files.Value[file].Get(key) is not { } value)
            return defaultValue;
        try
        {
            return Json.Read<T>(value) ?? defaultValue;
        }
        catch (Exception exception)
        {
            Log.Warning($"'{key}' in {files.Value[file].Name} is no {typeof(T).Name} and is deleted: {exception.GetType().Name}");
            ES3_Delete(key, file);
            return defaultValue;
        }
    }

    public static void ES3_Save<T>(string key, T value, EasySaveFile file = EasySaveFile.AppPrefs)
    {
        var tree = Json.ToTree(value);
        // The file's values never change, so that they can be written on another thread.
        files.Value[file].Set(key, ReferenceEquals(tree, value) ? tree.DeepClone() : tree);
    }

    public static void ES3_Save_Encrypted<T>(string key, T value) => ES3_Save(key, value, EasySaveFile.EncryptedStorage);

    /// <exception cref="KeyNotFoundException">Ask <see cref="KeyExists"/> first.</exception>
    public static T? ES3_Load_Encrypted<T>(string key) =>
        Json.Read<T>(files.Value[EasySaveFile.EncryptedStorage].Get(key) ?? throw new KeyNotFoundException(key));

    public static void ES3_Delete(string key, EasySaveFile file = EasySaveFile.AppPrefs) => files.Value[file].Set(key, null);

    public static void ES3_DeleteFile(EasySaveFile file = EasySaveFile.AppPrefs) => files.Value[file].Clear();

    public static bool KeyExists(string key, EasySaveFile file = EasySaveFile.AppPrefs) => files.Value[file].Get(key) != null;

    /// <summary>Tells the monitoring service how large the files on disk are.</summary>
    public static void ES3_Log()
    {
        var folder = GameHost.Current.Platform.Data;
        var sizes = files
            .Value.Values.Where(file => folder.Exists(file.Name))
            .ToDictionary(file => file.Name, file => folder.Length(file.Name));
        QuorzelHandlers.VarduneLog(new EasySaveEvent("easy_save_files", sizes));
    }

    static Dictionary<EasySaveFile, SaveFile> FindFiles()
    {
        var folder = GameHost.Current.Platform.Data;
        return new()
        {
            [EasySaveFile.AppPrefs] = new(folder, "AppPrefs.sav"),
            [EasySaveFile.ItemsCache] = new(folder, "ItemsCache.sav"),
            [EasySaveFile.ItemsES3] = new(folder, "ItemsV2.sav"),
            [EasySaveFile.ServerConstsFilePath] = new(folder, "ServerConsts.sav"),
            [EasySaveFile.ImageLoader] = new(folder, "ImageLoader.sav"),
            [EasySaveFile.AudioLoader] = new(folder, "AudioLoader.sav"),
            [EasySaveFile.EncryptedStorage] = new(folder, "EncryptedStorage.sav", vault.Value),
        };
    }
}
