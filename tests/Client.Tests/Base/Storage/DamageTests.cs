namespace Quorzel.Client.Tests.Storage;

/// <summary>Whatever happened to a file, the client starts, says so, and touches no other.</summary>
public class DamageTests
{
    public enum Damage
    {
        RandomBytes,
        Emptied,
        Unreadable,
        DiskFull,
    }

    static readonly string[] names =
    [
        "preferences.json",
        "AppPrefs.sav",
        "ItemsCache.sav",
        "ItemsV2.sav",
        "ServerConsts.sav",
        "ImageLoader.sav",
        "AudioLoader.sav",
        "EncryptedStorage.sav",
    ];

    readonly MemoryDisk disk = new();
    readonly List<LogLine> said = [];

    public static TheoryData<string, Damage, bool> Cases()
    {
        var cases = new TheoryData<string, Damage, bool>();
        foreach (var name in names)
        {
            foreach (var damage in Enum.GetValues<Damage>())
            {
                cases.Add(name, damage, false);
                cases.Add(name, damage, true);
            }
        }
        return cases;
    }

    [Theory]
    [MemberData(nameof(Cases))]
    public void The_client_starts_and_says_what_was_lost(string name, Damage damage, bool inMemory)
    {
        Run(() =>
        {
            foreach (var file in Enum.GetValues<EasySaveFile>())
                StorageHelper.ES3_Save("key", "old", file);
            StorageHelper.SaveServerConsts("{}");
            StorageHelper.WriteStorage(StorageHelper.SessionKey, "session");
            StorageHelper.UpdateCachedItemValue(new() { id = 1 }, "{}", true);
        });
        Assert.Equal(names.Order(), disk.List("/data"));
        var path = "/data/" + name;
        var before = disk.List("/data").ToDictionary(other => other, other => disk.Read("/data/" + other));
        var random = new Random(name.Length);
        if (damage is Damage.RandomBytes or Damage.Emptied)
        {
            var rubbish = new byte[damage == Damage.Emptied ? 0 : 500];
            random.NextBytes(rubbish);
            disk.Write(path, rubbish, false);
        }
        disk.Fault = (work, at) =>
            (damage, work) switch
            {
                (Damage.Unreadable, DiskWork.Read) when at == path => new UnauthorizedAccessException("denied"),
                (Damage.DiskFull, DiskWork.Write) when at.StartsWith(path, StringComparison.Ordinal) => new IOException("disk full"),
                _ => null,
            };

        said.Clear();
        Run(() =>
        {
            StorageHelper.LoadConsts();
            StorageHelper.LoadCachedItems();
            if (inMemory)
            {
                UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUserSettings(new() { easy_save_cache_files = true }));
                StorageHelper.LoadFiles();
            }
            foreach (var file in Enum.GetValues<EasySaveFile>())
            {
                Assert.Equal(
                    name == Named(file) && damage != Damage.DiskFull ? "none" : "old",
                    StorageHelper.ES3_Load("key", "none", file)
                );
                StorageHelper.ES3_Save("other", "new", file);
            }
            Assert.Equal(
                name == names[0] && damage != Damage.DiskFull ? "" : "session",
                StorageHelper.ReadStorage(StorageHelper.SessionKey)
            );
            StorageHelper.WriteStorage("other", "new");
        });
        Assert.Contains(said, line => line.Level != LogLevel.Info);

        disk.Fault = null;
        if (damage == Damage.Unreadable && name != names[0])
            Assert.Equal(before[name], disk.Read(path));
        Run(() =>
        {
            foreach (var file in Enum.GetValues<EasySaveFile>())
            {
                var isLost = name == Named(file) && damage is Damage.RandomBytes or Damage.Emptied;
                Assert.Equal(name == Named(file) && isLost ? "none" : "old", StorageHelper.ES3_Load("key", "none", file));
                if (name != Named(file))
                    Assert.Equal("new", StorageHelper.ES3_Load("other", "none", file));
            }
        });
    }

    static string Named(EasySaveFile file) =>
        file switch
        {
            EasySaveFile.ServerConstsFilePath => "ServerConsts.sav",
            EasySaveFile.ItemsES3 => "ItemsV2.sav",
            _ => $"{file}.sav",
        };

    /// <summary>One run of the client, from the load hooks to its end.</summary>
    void Run(Action use)
    {
        Log.Written += said.Add;
        try
        {
            using var host = new GameHost(
                Platform.InMemory() with
                {
                    Data = new DataFolder(disk, "/data"),
                    Keys = new DataFolder(disk, "/keys"),
                }
            );
            host.Load(typeof(State).Assembly);
            use();
        }
        finally
        {
            Log.Written -= said.Add;
        }
    }
}
