/*
 * Stores decoded pictures as raw pixel files named by hash, and keeps an index record for each
 * with size, format, checksum and age. ImageLoader first asks Read and, when that gives none,
 * downloads the picture and hands its bytes to Keep. The heavy file and pixel work runs in the
 * private Read and Write on a scheduler of two at a time, and neither touches the index; their
 * callers change it after awaiting them. Pixels cannot be read without their record, so Delete
 * drops both.
 */
using System.Security.Cryptography;

namespace Quorzel;

/// <summary>Pictures on the device as raw pixels, with an index that tells how to read them.</summary>
sealed class PictureCache
{
    public const string Folder = "ImageLoader";

    /// <summary>Of all files together.</summary>
    internal const long MostBytes = 512 << 20;

    /// <summary>
    /// Taken from the host while the object is built, so GameHost.Current must be ready before Open
    /// is called.
    /// </summary>
    readonly DataFolder folder = GameHost.Current.Platform.Data.Inner(Folder);

    /// <summary>A large picture takes several times its size while it is read, so few of them are at once.</summary>
    readonly TaskFactory reading = new(
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, maxConcurrencyLevel: 2).ConcurrentScheduler
    );
    /// <summary>
    /// The setting is looked up each time the delegate runs, and missing settings count as false.
    /// </summary>
    readonly CacheIndex<CachedImageInfo> records = new("CachedImages", EasySaveFile.ImageLoader, static () =>
        SignedIn.Settings?.image_loader_direct_save == true
    );

    public static PictureCache Open()
    {
        // Expired pictures go before the cache is handed out, so Read needs no check of age.
        var cache = new PictureCache();
        cache.DeleteExpired();
        cache.records.SaveWhenLeaving();
        return cache;
    }

    /// <summary>None when there is none, or when its file is not what was written.</summary>
    public async Task<Texture?> Read(string hash)
    {
        if (records.Find(hash) is not { } record)
            return null;
        // The private overload gets the record as an argument, so the worker need not look into
        // the index.
        var texture = await reading.StartNew(() => Read(hash, record));
        // A missing file, a wrong checksum and a failed read all end here. Dropping the record too
        // lets ImageLoader.Find download the picture and Keep store it afresh.
        if (texture == null)
        {
            Delete(hash);
            return null;
        }
        if (record.reCache)
        {
            // A new time restarts the days to keep and also moves the picture back in the order in
            // which MakeRoom deletes. The record is altered in place, so the index must be told.
            record.cachedTime = Time.UtcNow;
            records.Changed();
        }
        return texture;
    }

    /// <summary>Decodes a downloaded picture and keeps it. None if it is no picture; one that the disk refuses is shown all the same.</summary>
    public async Task<Texture?> Keep(string hash, byte[] picture, bool reCache, int daysToCache)
    {
        // A texture without a checksum means that the file was not written. It is returned but
        // gets no record, as a later Read would find nothing to load.
        var (texture, checksum) = await reading.StartNew(() => Write(hash, picture));
        if (texture != null && checksum != null)
        {
            records.Set(
                hash,
                new()
                {
                    cachedTime = Time.UtcNow,
                    daysToCache = daysToCache,
                    reCache = reCache,
                    width = texture.Width,
                    height = texture.Height,
                    textureFormat = (int)texture.Format,
                    checksum = checksum,
                }
            );
            // Runs after the new record is set, so that the new picture counts towards the total.
            MakeRoom();
        }
        return texture;
    }

    public void Delete(string hash)
    {
        try
        {
            folder.Delete(hash);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A cached picture cannot be deleted: {exception.Message}");
        }
        // Reached even when the file could not be deleted: without a record the picture is no
        // longer found.
        records.Remove(hash);
    }

    void DeleteExpired()
    {
        var now = Time.UtcNow;
        // Days is the whole part of the span. With daysToCache at 3, an age of 3 days 23 hours
        // gives 3 and stays; at 4 full days it goes.
        foreach (var hash in records.Where(record => record is null || (now - record.cachedTime).Days > record.daysToCache))
            Delete(hash);
        records.Save();
    }

    /// <summary>The oldest files go first, but never the newest.</summary>
    void MakeRoom()
    {
        // The limit is 536,870,912 bytes. A picture of 1024 by 1024 counts as 4,194,304, so 128 of
        // them just fit and one more starts the deleting.
        var bytes = records.All.Sum(static record => SizeOf(record.Value));
        if (bytes <= MostBytes)
            return;
        // The list is a snapshot, because Delete changes the index during the loop. A single
        // picture above the limit stays, since SkipLast leaves nothing to delete.
        foreach (var (hash, record) in records.All.OrderBy(static record => record.Value.cachedTime).SkipLast(1).ToList())
        {
            if (bytes <= MostBytes)
                return;
            bytes -= SizeOf(record);
            Delete(hash);
        }
    }

    /// <summary>
    /// Reckoned at four bytes a pixel from the record, without asking the disk. The 4L makes the
    /// whole product a long, so large sides do not overflow an int.
    /// </summary>
    static long SizeOf(CachedImageInfo record) => 4L * record.width * record.height;

    Texture? Read(string hash, CachedImageInfo record)
    {
        try
        {
            // A missing file gives none without a warning; Read then removes its record.
            if (folder.Read(hash) is not { } pixels)
                return null;
            // Checked before the pixels become a texture. The exception is caught just below, so
            // damage is logged and answered with none like other failures.
            if (Checksum(pixels) != record.checksum)
                throw new InvalidDataException("it was damaged");
            return Texture.FromPixels(record.width, record.height, (TextureFormat)record.textureFormat, pixels);
        }
        catch (Exception exception)
        {
            Log.Warning($"A cached picture is fetched anew: {exception.Message}");
            return null;
        }
    }

    (Texture? Texture, string? Checksum) Write(string hash, byte[] picture)
    {
        // The default pair is null and null, by which Keep adds no record and returns none.
        if (Texture.Decode(picture) is not { } decoded)
            return default;
        var pixels = decoded.GetPixels();
        try
        {
            folder.Write(hash, pixels);
            // The checksum covers the decoded pixels, not the downloaded bytes, because the pixels
            // are what Read gets back from the file.
            return (decoded, Checksum(pixels));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A picture cannot be kept: {exception.Message}");
            return (decoded, null);
        }
    }

    static string Checksum(byte[] pixels) => Convert.ToHexString(SHA256.HashData(pixels));
}
