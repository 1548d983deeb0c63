namespace Quorzel;

/// <summary>The index record of a cached picture.</summary>
public sealed class CachedImageInfo
{
    public DateTime cachedTime;
    public int daysToCache;
    public bool reCache;
    public int width;
    public int height;

    /// <summary>How the stored pixels are laid out.</summary>
    public int textureFormat;

    /// <summary>Of the stored file: a picture that does not match is fetched anew.</summary>
    public string? checksum;
}
