namespace Quorzel.LocalServer;

/// <summary>Files that are part of the program.</summary>
static class Embedded
{
    /// <summary>Null if there is none of that name.</summary>
    public static byte[]? Find(string path)
    {
        using var file = typeof(Embedded).Assembly.GetManifestResourceStream(path);
        if (file is null)
            return null;
        var content = new byte[file.Length];
        file.ReadExactly(content);
        return content;
    }
}
