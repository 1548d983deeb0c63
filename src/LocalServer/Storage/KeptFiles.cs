using Newtonsoft.Json;

namespace Quorzel.LocalServer.Storage;

/// <summary>
/// All that outlives the server. Work notes what it changes, and when it is done all of that is written as one: whenever
/// the program dies, no price is kept without its goods.
/// </summary>
sealed class KeptFiles
{
    /// <summary>Names those that are about to take their places together.</summary>
    const string ReadyOnes = "ready.json";

    /// <summary>What Windows says of one that is too long.</summary>
    const int InvalidName = unchecked((int)0x8007007B);

    readonly string? folder;
    readonly Action<Exception> report;
    readonly Dictionary<string, object> changed = [];

    /// <param name="folder">Null keeps everything in memory.</param>
    /// <param name="report">Told when something cannot be written. It lasts as long as the server then, and is tried again with the next change.</param>
    public KeptFiles(string? folder, Action<Exception> report)
    {
        (this.folder, this.report) = (folder, report);
        if (folder is not null)
            PutInPlace(JsonFile.Read<List<string>>(PathOf(ReadyOnes)));
    }

    public bool HasChanged => changed.Count > 0;

    /// <summary>Something has changed that could not be written.</summary>
    public bool HasFailed { get; private set; }

    /// <param name="name">With the folders on the way, if any.</param>
    public T Read<T>(string name)
        where T : class, new() => folder is null ? new() : JsonFile.Read<T>(PathOf(name));

    public void Note(string name, object content)
    {
        if (folder is not null)
            changed[name] = content;
    }

    public void Delete(string name)
    {
        changed.Remove(name);
        if (folder is null)
            return;
        try
        {
            File.Delete(PathOf(name));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            report(error);
        }
    }

    public void Write()
    {
        if (changed.Count == 0)
            return;
        try
        {
            ForgetReadyOnes();
            foreach (var (name, content) in changed.ToList())
                Prepare(name, content);
            if (changed.Count > 1)
                JsonFile.Write(PathOf(ReadyOnes), changed.Keys);
            PutInPlace(changed.Keys);
            changed.Clear();
            HasFailed = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            HasFailed = true;
            report(error);
        }
    }

    /// <summary>What can never be written keeps nothing else from the disk. A full disk does: all of it waits together.</summary>
    void Prepare(string name, object content)
    {
        try
        {
            JsonFile.Prepare(PathOf(name), content);
        }
        catch (Exception error) when (error is JsonException or PathTooLongException or IOException { HResult: InvalidName })
        {
            changed.Remove(name);
            report(error);
        }
    }

    void PutInPlace(IEnumerable<string> names)
    {
        foreach (var name in names)
            JsonFile.PutInPlace(PathOf(name));
        ForgetReadyOnes();
    }

    void ForgetReadyOnes()
    {
        if (File.Exists(PathOf(ReadyOnes)))
            File.Delete(PathOf(ReadyOnes));
    }

    string PathOf(string name) => Path.Combine(folder!, name);
}
