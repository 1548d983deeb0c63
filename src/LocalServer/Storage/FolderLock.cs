namespace Quorzel.LocalServer.Storage;

/// <summary>The right to keep players in a folder. It ends with the process at the latest.</summary>
sealed class FolderLock : IDisposable
{
    const string FileName = "server.lock";

    readonly FileStream? held;

    /// <param name="folder">Null keeps them in memory.</param>
    /// <exception cref="FolderTakenException"/>
    public FolderLock(string? folder)
    {
        if (folder is null)
            return;
        try
        {
            Directory.CreateDirectory(folder);
            held = new(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException taken) when (IsTaken(taken))
        {
            throw new FolderTakenException(folder);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Where nothing can be written, nothing can be wiped out.
        }
    }

    public void Dispose() => held?.Dispose();

    /// <summary>As Windows, Linux and Macs say it.</summary>
    static bool IsTaken(IOException exception) => exception.HResult is unchecked((int)0x80070020) or 11 or 35;
}
