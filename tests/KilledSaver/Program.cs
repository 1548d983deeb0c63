using Quorzel;

// Saves ever higher numbers until it is killed, and says each one once it is stored everywhere.
// First it checks that the last number said before the kill is still there.
var (folder, inMemory, said) = (args[0], args[1] == "memory", int.Parse(args[2]));

var damage = new List<string>();
Log.Written += line =>
{
    if (line.Level != LogLevel.Info)
        damage.Add(line.Text);
};
var disk = new Disk();
var host = new GameHost(
    Platform.InMemory(1, 1) with
    {
        Data = new DataFolder(disk, Path.Combine(folder, "data")),
        Keys = new DataFolder(disk, Path.Combine(folder, "keys")),
    }
);
host.Load(typeof(State).Assembly);
if (inMemory)
{
    UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUserSettings(new() { easy_save_cache_files = true }));
    StorageHelper.LoadFiles();
}

EasySaveFile[] files = [EasySaveFile.AppPrefs, EasySaveFile.ImageLoader, EasySaveFile.EncryptedStorage];
var found = files
    .Select(file => StorageHelper.ES3_Load("number", 0, file))
    .Append(int.Parse(StorageHelper.ReadStorage(StorageHelper.SessionKey, "0")))
    .ToList();
if (damage.Count > 0 || found.Exists(number => number < said || number > said + 1))
{
    Console.WriteLine($"lost: {said} was stored, found {string.Join(' ', found)}; {string.Join("; ", damage)}");
    return;
}

for (var number = said + 1; ; number++)
{
    foreach (var file in files)
    {
        StorageHelper.ES3_Save("number", number, file);
        StorageHelper.ES3_Save("bulk", new string('x', number * 7919 % 20000), file);
    }
    StorageHelper.WriteStorage(StorageHelper.SessionKey, $"{number}");
    for (var flush = StorageHelper.StoreFiles(); !flush.IsCompleted; )
        Thread.Yield();
    Console.WriteLine(number);
}
