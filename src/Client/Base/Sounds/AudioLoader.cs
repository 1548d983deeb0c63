/*
 * Fetches a sound by its file name and turns it into a clip. LoadAudio takes the file from the
 * folder if it is there, and otherwise has DownloadAndCacheAudio fetch and store it; either way it
 * gets a function that opens a stream, which it hands to the decoder. The files hold the sounds,
 * while the index records when each was stored. Open uses those records to clear out old files,
 * and Delete removes a file together with its record.
 */
namespace Quorzel;

/// <summary>Voice messages: downloaded once, kept on the device for a day, and decoded each time they are played.</summary>
public static class AudioLoader
{
    public const string Folder = "AudioLoader";

    const int defaultDaysToCache = 1;

    static readonly PerRun<CacheIndex<CachedAudioInfo>> cachedAudios = new(Open);

    static DataFolder Files => GameHost.Current.Platform.Data.Inner(Folder);

    /// <param name="fileName">A plain name; any other gives nothing.</param>
    /// <returns>None if it is no sound, or the server has none.</returns>
    /// <exception cref="IOException">No answer came.</exception>
    public static async Task<SoundClip?> LoadAudio(string fileName, string s3Url)
    {
        if (!IsPlain(fileName))
        {
            Log.Warning($"\"{fileName}\" is no name for a sound");
            return null;
        }
        // Read before the folder is searched: when this read runs Open, outdated files are deleted
        // first and cannot be picked up below.
        var index = cachedAudios.Value;
        var sound = Files.Exists(fileName) ? () => Files.OpenRead(fileName) : await DownloadAndCacheAudio(s3Url, fileName, index);
        return sound is null ? null : await SoundClip.DecodeInBackground(fileName, sound);
    }

    public static void DeleteCache(string fileName) => Delete(fileName, cachedAudios.Value);

    /// <summary>
    /// Gives null if the server answers without success, and throws IOException for a bad address
    /// or when no answer comes, so that callers can tell a missing sound from a failed connection.
    /// </summary>
    static async Task<Func<Stream>?> DownloadAndCacheAudio(string url, string fileName, CacheIndex<CachedAudioInfo> index)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address))
            throw new IOException($"\"{url}\" is no address");
        var answer = await GameHost.Current.Platform.Web.Send(new("GET", address));
        if (answer.Failure != WebFailure.None)
            throw new IOException(answer.Reason);
        if (!answer.IsSuccess)
            return null;
        // Storing is optional: if the disk refuses, the failure is logged and the sound still
        // plays from memory.
        try
        {
            Files.Write(fileName, answer.Body);
            // A record that is already there keeps its time, so storing the file again does not
            // extend its stay.
            if (index.Find(fileName) is null)
                index.Set(fileName, new() { cachedTime = Time.UtcNow, daysToCache = defaultDaysToCache });
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A sound cannot be kept: {exception.Message}");
        }
        return () => new MemoryStream(answer.Body);
    }

    static CacheIndex<CachedAudioInfo> Open()
    {
        var index = new CacheIndex<CachedAudioInfo>("CachedAudios", EasySaveFile.AudioLoader, static () =>
            SignedIn.Settings?.audio_loader_direct_save == true
        );
        var now = Time.UtcNow;
        // Days holds whole days only and must exceed the limit. With a limit of 1, a file of 47
        // hours stays and one of 48 hours goes. An entry without a record goes too.
        foreach (var fileName in index.Where(record => record is null || (now - record.cachedTime).Days > record.daysToCache))
            Delete(fileName, index);
        index.Save();
        index.SaveWhenLeaving();
        return index;
    }

    static void Delete(string fileName, CacheIndex<CachedAudioInfo> index)
    {
        try
        {
            Files.Delete(fileName);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A cached sound cannot be deleted: {exception.Message}");
        }
        // The record goes even if deleting the file failed.
        index.Remove(fileName);
    }

    /// <summary>
    /// The name becomes a file name in the folder, so path separators and a leading dot are
    /// refused: "voice_12.ogg" passes, "../a" does not. The length is tested first because name[0]
    /// would throw on an empty name.
    /// </summary>
    static bool IsPlain(string name) =>
        name.Length is > 0 and < 200
        && name[0] != '.'
        && name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '-' or '_');
}
