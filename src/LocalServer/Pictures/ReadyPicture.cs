namespace Quorzel.LocalServer.Pictures;

/// <summary>Pictures that are not drawn on demand: the files in the folders beside this one.</summary>
static class ReadyPicture
{
    /// <returns>The WebP, or null if there is none of that name.</returns>
    public static byte[]? Find(string folder, string? name) => Embedded.Find($"Pictures/{folder}/{name}.webp");
}
