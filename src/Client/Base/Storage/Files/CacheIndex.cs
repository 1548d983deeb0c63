namespace Quorzel;

/// <summary>What is known of the files in a cache, by their keys.</summary>
/// <param name="savesAtOnce">The server decides whether it is written with each change, or when the player leaves.</param>
sealed class CacheIndex<TRecord>(string key, EasySaveFile file, Func<bool> savesAtOnce)
    where TRecord : class
{
    readonly Dictionary<string, TRecord> records = StorageHelper.ES3_Load(key, new Dictionary<string, TRecord>(), file);
    bool hasChanged;

    public void SaveWhenLeaving()
    {
        GameHost.Current.Quitting += Leave;
        GameHost.Current.FocusChanged += focused =>
        {
            if (!focused)
                Leave();
        };
    }

    public IEnumerable<KeyValuePair<string, TRecord>> All => records;

    public TRecord? Find(string name) => records.GetValueOrDefault(name);

    public IEnumerable<string> Where(Func<TRecord?, bool> fits) =>
        [.. records.Where(record => fits(record.Value)).Select(static record => record.Key)];

    public void Set(string name, TRecord record)
    {
        records[name] = record;
        Changed();
    }

    public void Remove(string name)
    {
        if (records.Remove(name))
            Changed();
    }

    public void Changed()
    {
        hasChanged = true;
        if (savesAtOnce())
            Save();
    }

    public void Save()
    {
        if (!hasChanged)
            return;
        StorageHelper.ES3_Save(key, records, file);
        hasChanged = false;
    }

    void Leave()
    {
        if (!savesAtOnce())
            Save();
    }
}
