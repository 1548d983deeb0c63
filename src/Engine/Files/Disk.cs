/*
 * Hands file operations straight to .NET and catches nothing, so a failure reaches the caller as
 * the exception .NET raised.
 */
namespace Quorzel.Engine;

public sealed class Disk : IDisk
{
    public bool Exists(string path) => File.Exists(path);

    public long Length(string path) => new FileInfo(path).Length;

    public byte[] Read(string path) => File.ReadAllBytes(path);

    public Stream OpenRead(string path) => File.OpenRead(path);

    public void Write(string path, ReadOnlySpan<byte> content, bool ownerOnly)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var options = new FileStreamOptions
        {
            Mode = FileMode.Create,
            Access = FileAccess.Write,
            BufferSize = 0,
        };
        // Setting this mode on Windows throws. It counts only when the file is created: an
        // existing one keeps its permissions.
        if (ownerOnly && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var file = new FileStream(path, options);
        file.Write(content);
    }

    public void Move(string from, string to) => File.Move(from, to, overwrite: true);

    public void Delete(string path)
    {
        // File.Delete ignores a missing file but throws when its folder is missing; this check
        // covers both.
        if (File.Exists(path))
            File.Delete(path);
    }

    /// <summary>
    /// Windows names a drive by its root, so a relative folder is made full first.
    /// </summary>
    public long FreeSpace(string folder) =>
        new DriveInfo(OperatingSystem.IsWindows() ? Path.GetPathRoot(Path.GetFullPath(folder))! : folder).AvailableFreeSpace;

    public IReadOnlyList<string> List(string folder) =>
        Directory.Exists(folder) ? Directory.EnumerateFiles(folder).Select(path => Path.GetFileName(path)).ToList() : [];
}
