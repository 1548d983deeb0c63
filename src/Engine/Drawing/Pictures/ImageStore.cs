namespace Quorzel.Engine;

/// <summary>Keeps images that took work to make. Beyond its size it lets go of those not used for longest.</summary>
/// <param name="rest">Pictures of the window between two looks at what nobody has used since.</param>
sealed class ImageStore<TKey>(long mostBytes, int rest) : IDisposable
    where TKey : struct
{
    sealed class Entry(ReadyPicture image, long bytes, Picture origin)
    {
        readonly WeakReference<Picture> origin = new(origin);

        public ReadyPicture Image => image;
        public long Bytes => bytes;
        public int Version { get; } = origin.Version;
        public bool IsOrphan => !origin.TryGetTarget(out var made) || made.IsDestroyed;
        public long UsedAt;
    }

    readonly Dictionary<TKey, Entry> entries = [];
    long bytes,
        uses,
        usedBefore;
    int drawn;

    /// <summary>An image of another version is let go of at once.</summary>
    public bool TryGet(TKey key, Picture origin, out ReadyPicture image)
    {
        image = default;
        if (!entries.TryGetValue(key, out var entry))
            return false;
        if (entry.Version != origin.Version)
        {
            Forget(key);
            return false;
        }
        entry.UsedAt = ++uses;
        image = entry.Image;
        return true;
    }

    public ReadyPicture Keep(TKey key, Picture origin, ReadyPicture image)
    {
        var size = image.Image.Info.BytesSize64;
        while (bytes + size > mostBytes && entries.Count > 0)
            Forget(entries.MinBy(pair => pair.Value.UsedAt).Key);
        entries[key] = new Entry(image, size, origin) { UsedAt = ++uses };
        bytes += size;
        return image;
    }

    /// <summary>To be called for each picture of the window: lets go of what is no longer seen.</summary>
    public void Age()
    {
        if (++drawn % rest != 0)
            return;
        foreach (var (key, entry) in entries)
        {
            if (entry.UsedAt <= usedBefore)
                Forget(key);
        }
        usedBefore = uses;
    }

    /// <summary>Lets go of what was made from pictures that are no more.</summary>
    public void ForgetOrphans()
    {
        foreach (var (key, entry) in entries)
        {
            if (entry.IsOrphan)
                Forget(key);
        }
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            entry.Image.Image.Dispose();
        entries.Clear();
    }

    void Forget(TKey key)
    {
        entries.Remove(key, out var entry);
        bytes -= entry!.Bytes;
        entry.Image.Image.Dispose();
    }
}
