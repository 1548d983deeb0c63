namespace Quorzel.Engine;

/// <summary>
/// The one way to the file system, so that a test can make any of its operations fail.
/// All of them raise an <see cref="IOException"/> or <see cref="UnauthorizedAccessException"/> on failure.
/// </summary>
public interface IDisk
{
    bool Exists(string path);
    long Length(string path);
    byte[] Read(string path);
    Stream OpenRead(string path);

    /// <summary>Writes the file and leaves nothing of it in the program's own buffers.</summary>
    void Write(string path, ReadOnlySpan<byte> content, bool ownerOnly);

    /// <summary>Renames in one step, replacing what was there.</summary>
    void Move(string from, string to);

    void Delete(string path);

    /// <summary>Bytes that are free where the folder lies.</summary>
    long FreeSpace(string folder);

    /// <summary>Names of the files in a folder; none when there is no such folder.</summary>
    IReadOnlyList<string> List(string folder);
}
