using System.Collections.Concurrent;

namespace Quorzel.Engine;

public enum DiskWork { Read, Write, Move, Delete }

/// <summary>Files in memory, whose operations can be made to fail.</summary>
public sealed class MemoryDisk : IDisk
{
    readonly ConcurrentDictionary<string, byte[]> files = new();

    /// <summary>Asked before each operation; what it returns is thrown.</summary>
    public Func<DiskWork, string, Exception?>? Fault { get; set; }

    public bool Exists(string path) => files.ContainsKey(path);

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
        files[path] = content.ToArray();
    }

    public void Move(string from, string to)
    {
        Check(DiskWork.Move, from);
        var content = Get(from);
        files[to] = content;
        files.TryRemove(from, out _);
    }

    public void Delete(string path)
    {
        Check(DiskWork.Delete, path);
        files.TryRemove(path, out _);
    }

    public IReadOnlyList<string> List(string folder) =>
        files.Keys.Where(path => Path.GetDirectoryName(path) == folder.TrimEnd('/')).Select(path => Path.GetFileName(path)).Order().ToList();

    byte[] Get(string path) => files.TryGetValue(path, out var content) ? content : throw new FileNotFoundException(path);

    void Check(DiskWork work, string path)
    {
        if (Fault?.Invoke(work, path) is { } fault)
            throw fault;
    }
}
