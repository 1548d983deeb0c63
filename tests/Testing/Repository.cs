namespace Quorzel.Testing;

/// <summary>The sources that the tests were built from, for those that read them.</summary>
public static class Repository
{
    static readonly Lazy<string> root = new(() =>
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Quorzel.slnx")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("The tests run outside the repository");
        return folder;
    });

    public static string Folder(params ReadOnlySpan<string> path) => Path.Combine([root.Value, .. path]);

    /// <summary>All C# files below a folder of the repository.</summary>
    public static IReadOnlyList<string> Sources(string folder)
    {
        var found = Directory
            .EnumerateFiles(Folder(folder), "*.cs", SearchOption.AllDirectories)
            .Where(path => !Path.GetRelativePath(root.Value, path).Split(Path.DirectorySeparatorChar).Any(part => part is "bin" or "obj"))
            .ToList();
        return found.Count > 0 ? found : throw new DirectoryNotFoundException($"There are no sources in {folder}");
    }

    /// <summary>A file without its comments.</summary>
    public static string Code(string file) =>
        string.Join('\n', File.ReadLines(file).Where(line => !line.TrimStart().StartsWith("//", StringComparison.Ordinal)));
}
