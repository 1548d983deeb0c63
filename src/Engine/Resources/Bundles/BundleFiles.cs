/*
 * Serves file contents by checksum. Get hands each caller the task already under way for that
 * checksum or starts one, and its worker, Find, tries the folder first, then the web, and stores
 * what it fetched. Bytes from either source count only if their SHA-256 matches, so a damaged copy
 * on disk is downloaded again.
 */
using System.Security.Cryptography;

namespace Quorzel.Engine;

/// <summary>Downloaded files, kept under their checksum. Works on other threads, so that somebody may block until it is done.</summary>
sealed class BundleFiles(DataFolder folder, IWeb web)
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(60);

    readonly Dictionary<string, Task<byte[]?>> underWay = [];

    public bool Has(BundleFile file) => folder.Exists(file.Checksum);

    /// <summary>The content, from the disk or the network; none if it cannot be had. Joins a download under way.</summary>
    public Task<byte[]?> Get(BundleFile file)
    {
        if (underWay.TryGetValue(file.Checksum, out var known))
            return known;
        var task = underWay[file.Checksum] = Task.Run(() => Find(file));
        // Comes after the entry is stored: if the task is already complete, the await does not
        // pause and the entry is removed at once.
        ForgetAfter(task).Forget();
        return task;

        async Task ForgetAfter(Task task)
        {
            await task;
            underWay.Remove(file.Checksum);
        }
    }

    /// <summary>Deletes all but these.</summary>
    public void Clean(IEnumerable<BundleFile> used)
    {
        // The list is complete before the first deletion, so deleting cannot disturb the listing.
        // An empty sequence deletes every file.
        foreach (var name in folder.List().Except(used.Select(file => file.Checksum)).ToList())
            folder.Delete(name);
    }

    async Task<byte[]?> Find(BundleFile file)
    {
        try
        {
            if (folder.Read(file.Checksum) is { } kept && Matches(kept, file))
                return kept;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A bundle cannot be read and is fetched anew: {exception.Message}");
        }
        var answer = await web.Send(new("GET", file.Address) { Timeout = patience });
        if (!answer.IsSuccess || !Matches(answer.Body, file))
        {
            Log.Warning(
                $"The bundle {file.Address} {(answer.IsSuccess ? "is not what the catalogue promises" : $"cannot be had: {answer.Status} {answer.Reason}")}"
            );
            return null;
        }
        try
        {
            // A failed write costs only the stored copy: the caller still gets the bytes, and a
            // later Get downloads them again.
            folder.Write(file.Checksum, answer.Body);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A bundle cannot be kept: {exception.Message}");
        }
        return answer.Body;
    }

    /// <summary>
    /// ToHexString yields upper-case digits and the comparison is exact, so the checksum must be
    /// upper-case too.
    /// </summary>
    static bool Matches(byte[] content, BundleFile file) => Convert.ToHexString(SHA256.HashData(content)) == file.Checksum;
}
