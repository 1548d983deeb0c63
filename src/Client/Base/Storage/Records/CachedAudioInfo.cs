namespace Quorzel;

/// <summary>The index record of a cached sound.</summary>
public sealed class CachedAudioInfo
{
    public DateTime cachedTime;
    public int daysToCache;
}
