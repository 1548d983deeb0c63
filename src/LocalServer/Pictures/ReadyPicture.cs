namespace Quorzel.LocalServer.Pictures;

/// <summary>Pictures that are not drawn on demand: the files in the folders beside this one.</summary>
static class ReadyPicture
{
    /// <returns>The PNG, or null if there is none of that name.</returns>
    public static byte[]? Find(string folder, string? name)
    {
        using var picture = typeof(ReadyPicture).Assembly.GetManifestResourceStream($"Pictures/{folder}/{name}.png");
        if (picture is null) return null;
        var content = new byte[picture.Length];
        picture.ReadExactly(content);
        return content;
    }
}
