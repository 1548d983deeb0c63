using System.Globalization;

namespace Quorzel;

/// <summary>What was loaded stays in memory until the end of the run; the log can tell how much that is.</summary>
public static partial class ImageLoader
{
    const long LargeTexture = 1_000_000;
    const int TexturesInOneLog = 5;
    /// <summary>What a texture takes beside its pixels.</summary>
    const int Overhead = 896;

    static readonly string[] units = ["B", "KB", "MB", "GB"];
    static readonly PerRun<Memory> memory = new(() => new());

    public static long GetTextureMemorySize(Texture texture) => (long)texture.Width * texture.Height * GetBytesPerPixel(texture.Format) + Overhead;

    public static string GetReadableByes(long bytes)
    {
        double size = bytes;
        var unit = 0;
        for (; size >= 1024 && unit < units.Length - 1; unit++)
            size /= 1024;
        return string.Create(CultureInfo.InvariantCulture, $"{size:0.##} {units[unit]}");
    }

    static Texture? Loaded(string url) => memory.Value.Textures.GetValueOrDefault(url).OrNull();

    static void AddLoadedTexture(string url, Texture texture)
    {
        var now = memory.Value;
        now.Textures[url] = texture;
        if (SignedIn.Settings?.image_loader_textures_memory_usage_logging_enabled == false)
            return;
        var size = GetTextureMemorySize(texture);
        now.Bytes += size;
        now.Unsent.Insert(0, $"[ImageLoader] Total Loaded Textures Memory Usage: {GetReadableByes(now.Bytes)}, Total Textures: {now.Textures.Count}, Texture Size: {GetReadableByes(size)}, URL: {url}");
        if (size <= LargeTexture && now.Unsent.Count < TexturesInOneLog)
            return;
        Analytics.Log($"[ImageLoader] Ram Free: {GetReadableByes(DevicePerformanceHelper.GetFreeRam())} \n {string.Join('\n', now.Unsent)}");
        now.Unsent.Clear();
    }

    // Weights that the reports have always had, not true sizes.
    static int GetBytesPerPixel(TextureFormat format) => format switch
    {
        TextureFormat.Alpha8 => 1,
        TextureFormat.Rgb24 => 10,
        _ => 4,
    };

    sealed class Memory
    {
        public Dictionary<string, Texture> Textures { get; } = [];
        public List<string> Unsent { get; } = [];
        public long Bytes { get; set; }
    }
}
