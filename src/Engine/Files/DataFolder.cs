using System.Diagnostics;
using System.Globalization;

namespace Quorzel.Engine;

/// <summary>
/// A folder of the application's own files. A file is replaced whole or not at all, whenever the process ends.
/// May be used on any thread, as long as no two write the same file.
/// </summary>
/// <param name="isPrivate">Nobody else on this machine may read what is written here.</param>
public sealed class DataFolder(IDisk disk, string path, bool isPrivate = false)
{
    const string Unfinished = ".new";
    const string Damaged = ".damaged";

    /// <summary>Several programs may write one file: the last one wins, with a whole file.</summary>
    static readonly string unfinishedHere = $".{Environment.ProcessId}{Unfinished}";

    bool isTidy;

    public string Path => path;

    /// <inheritdoc cref="IDisk.FreeSpace"/>
    public long FreeSpace => disk.FreeSpace(path);

    public bool Exists(string name) => disk.Exists(Full(name));

    public long Length(string name) => disk.Length(Full(name));

    /// <summary>The content, or none when there is no such file. A file that is there and cannot be read raises an error.</summary>
    public byte[]? Read(string name) => Exists(name) ? disk.Read(Full(name)) : null;

    public Stream OpenRead(string name) => disk.OpenRead(Full(name));

    public void Write(string name, ReadOnlySpan<byte> content, bool ownerOnly = false)
    {
        Tidy();
        var unfinished = Full(name) + unfinishedHere;
        disk.Write(unfinished, content, ownerOnly || isPrivate);
        disk.Move(unfinished, Full(name));
    }

    public void Delete(string name) => disk.Delete(Full(name));

    /// <summary>Keeps a file that cannot be understood under another name, the last one only, so that a new one can begin.</summary>
    public void SetAside(string name) => disk.Move(Full(name), Full(name) + Damaged);

    /// <summary>Names of all files, without what an interrupted write has left.</summary>
    public IEnumerable<string> List(string folder = "") =>
        disk.List(Full(folder)).Where(name => !name.EndsWith(Unfinished, StringComparison.Ordinal));

    public DataFolder Inner(string folder) => new(disk, Full(folder), isPrivate);

    /// <summary>Deletes what programs that were killed have left unfinished.</summary>
    void Tidy()
    {
        if (isTidy)
            return;
        isTidy = true;
        foreach (var name in disk.List(path))
        {
            if (name.EndsWith(Unfinished, StringComparison.Ordinal) && !IsBeingWritten(name))
                Guard.Run(() => disk.Delete(Full(name)));
        }
    }

    static bool IsBeingWritten(string unfinished)
    {
        if (unfinished.Split('.') is not [.., var number, _] || !int.TryParse(number, CultureInfo.InvariantCulture, out var program))
            return false;
        try
        {
            using var running = Process.GetProcessById(program);
            return true;
        }
        catch (ArgumentException)
        {
            return false;
        }
    }

    string Full(string name) => System.IO.Path.Combine(path, name);
}
