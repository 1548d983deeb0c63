using System.Collections.Concurrent;

namespace Quorzel.Engine;

public enum DiskWork
{
    Read,
    Write,
    Move,
    Delete,
}

/// <summary>Files in memory, whose operations can be made to fail.</summary>
public sealed class MemoryDisk : IDisk
{
    readonly ConcurrentDictionary<string, byte[]> files = new();

    /// <summary>Asked before each operation; what it returns is thrown.</summary>
    public Func<DiskWork, string, Exception?>? Fault { get; set; }

    public long Free { get; set; } = long.MaxValue;

    public bool Exists(string path) => files.ContainsKey(Key(path));

    public long Length(string path) => Get(path).Length;

    public byte[] Read(string path)
    {
        Check(DiskWork.Read, path);
        return [.. Get(path)];
    }

    public Stream OpenRead(string path) => new MemoryStream(Read(path), writable: false);

    public void Write(string path, ReadOnlySpan<byte> content, bool ownerOnly)
    {
        Check(DiskWork.Write, path);
        files[Key(path)] = content.ToArray();
    }

    public void Move(string from, string to)
    {
        Check(DiskWork.Move, from);
        var content = Get(from);
        files[Key(to)] = content;
        files.TryRemove(Key(from), out _);
    }

    public void Delete(string path)
    {
        Check(DiskWork.Delete, path);
        files.TryRemove(Key(path), out _);
    }

    public long FreeSpace(string folder) => Free;

    public IReadOnlyList<string> List(string folder) =>
        files
            .Keys.Where(path => Key(Path.GetDirectoryName(path)!) == Key(folder).TrimEnd('/'))
            .Select(path => Path.GetFileName(path))
            .Order()
            .ToList();

    /// <summary>One path may be written in the ways of two systems.</summary>
    static string Key(string path) => path.Replace('\\', '/');

    byte[] Get(string path) => files.TryGetValue(Key(path), out var content) ? content : throw new FileNotFoundException(path);

    void Check(DiskWork work, string path)
    {
        if (Fault?.Invoke(work, path) is { } fault)
            throw fault;
    }
}
