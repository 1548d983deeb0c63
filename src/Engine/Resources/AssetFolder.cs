/*
 * Indexes a folder once, in the constructor, and decodes files on demand. Load finds the file by
 * path, checks with LoadsAs that its ending suits the wanted type, and passes the open stream to
 * Decode, which picks the reader. Decoded assets are not kept here, so loading a path twice reads
 * its file twice.
 */
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>The files that ship with the application, found by their path without the ending, exact in case.</summary>
sealed class AssetFolder
{
    readonly Dictionary<string, string> files = new(StringComparer.Ordinal);

    public AssetFolder(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(folder, file).Replace('\\', '/');
            // "Icons/star.png" is stored as "Icons/star". Files that differ only in their ending
            // share a key, and the one enumerated last wins.
            files[Path.ChangeExtension(path, null)] = file;
        }
    }

    public IEnumerable<string> Paths => files.Keys;

    public bool Has(string path) => files.ContainsKey(path);

    /// <summary>None when there is no such file or it is of another kind.</summary>
    public EngineObject? Load(string path, Type type)
    {
        if (!files.TryGetValue(path, out var file) || !LoadsAs(Path.GetExtension(file), type))
            return null;
        // Only the failures named in the filter are logged and become null; other exceptions reach
        // the caller.
        try
        {
            using var content = File.OpenRead(file);
            var asset = Decode(Path.GetExtension(file), path, type, content);
            // "Icons/star" gives "star"; without a slash the index is -1, so the whole path is the
            // name.
            if (asset is not null)
                asset.Name = path[(path.LastIndexOf('/') + 1)..];
            return asset;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The file of {path} is damaged: {exception.Message}", exception);
            return null;
        }
    }

    /// <summary>
    /// Types must match exactly, so asking for a base class gives nothing, and endings count in
    /// lower case only.
    /// </summary>
    static bool LoadsAs(string ending, Type type) =>
        ending switch
        {
            ".svg" or SvgPicture.ReadAhead or ".png" => type == typeof(Sprite),
            ".ogg" => type == typeof(SoundClip),
            ".json" => type == typeof(TextFile) || type == typeof(Skeleton),
            ".csv" or ".txt" => type == typeof(TextFile),
            _ => false,
        };

    /// <summary>
    /// Relies on LoadsAs having passed: the last arm reads whatever is left as text, so the
    /// skeleton arm must stand before it.
    /// </summary>
    static EngineObject? Decode(string ending, string path, Type type, Stream content) =>
        ending switch
        {
            ".svg" => SvgPicture.Load(content),
            SvgPicture.ReadAhead => SvgPicture.Read(content),
            ".png" => Picture(content),
            ".ogg" => SoundClip.Decode(path, content),
            _ when type == typeof(Skeleton) => SkeletonFile.Read(path, content),
            _ => TextFile.Read(content),
        };

    static Sprite? Picture(Stream content)
    {
        using var data = SKData.Create(content);
        // Throwing instead of returning null lets Load log an undecodable picture as damaged.
        return Texture.Decode(data) is { } texture ? new Sprite(texture) : throw new InvalidDataException("It is no picture");
    }
}
