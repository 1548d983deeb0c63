using System.Globalization;

namespace Quorzel;

/// <summary>What was loaded stays in memory, the oldest only while somebody shows it; the log can tell how much that is.</summary>
public static partial class ImageLoader
{
    /// <summary>Pictures that nobody shows take no more than that together.</summary>
    internal const long MostBytes = 96 << 20;

    /// <summary>What is left of them once the player has seen enough: who comes back finds the others on the device.</summary>
    const long BytesAtRest = 16 << 20;
    const long LargeTexture = 1_000_000;
    const int TexturesInOneLog = 5;

    /// <summary>What a texture takes beside its pixels.</summary>
    const int Overhead = 896;

    static readonly string[] units = ["B", "KB", "MB", "GB"];
    static readonly PerRun<Memory> memory = new(() => new());

    public static long GetTextureMemorySize(Texture texture) =>
        (long)texture.Width * texture.Height * GetBytesPerPixel(texture.Format) + Overhead;

    public static string GetReadableByes(long bytes)
    {
        double size = bytes;
        var unit = 0;
        for (; size >= 1024 && unit < units.Length - 1; unit++)
            size /= 1024;
        return string.Create(CultureInfo.InvariantCulture, $"{size:0.##} {units[unit]}");
    }

    /// <summary>Keeps only a few of the pictures that nobody shows.</summary>
    public static void LetGo() => memory.Value.LetGo(BytesAtRest);

    static Texture? Loaded(string url) => memory.Value.Find(url);

    static void AddLoadedTexture(string url, Texture texture)
    {
        var now = memory.Value;
        now.Add(url, texture);
        if (SignedIn.Settings?.image_loader_textures_memory_usage_logging_enabled == false)
            return;
        var size = GetTextureMemorySize(texture);
        now.Bytes += size;
        now.Unsent.Insert(
            0,
            $"[ImageLoader] Total Loaded Textures Memory Usage: {GetReadableByes(now.Bytes)}, Total Textures: {now.Count}, Texture Size: {GetReadableByes(size)}, URL: {url}"
        );
        if (size <= LargeTexture && now.Unsent.Count < TexturesInOneLog)
            return;
        Analytics.Log(
            $"[ImageLoader] Ram Free: {GetReadableByes(DevicePerformanceHelper.GetFreeRam())} \n {string.Join('\n', now.Unsent)}"
        );
        now.Unsent.Clear();
    }

    // Weights that the reports have always had, not true sizes.
    static int GetBytesPerPixel(TextureFormat format) =>
        format switch
        {
            TextureFormat.Alpha8 => 1,
            TextureFormat.Rgb24 => 10,
            _ => 4,
        };

    sealed class Memory
    {
        /// <summary>All that are still there, by their address.</summary>
        readonly Dictionary<string, WeakReference<Texture>> textures = [];

        /// <summary>Those that stay even if nobody shows them, the one used last at the end.</summary>
        readonly LinkedList<Texture> kept = [];
        long keptBytes;

        public int Count => textures.Count;
        public List<string> Unsent { get; } = [];
        public long Bytes { get; set; }

        public Texture? Find(string url)
        {
            if (!textures.TryGetValue(url, out var held) || !held.TryGetTarget(out var texture) || texture == null)
                return null;
            Keep(texture);
            return texture;
        }

        public void Add(string url, Texture texture)
        {
            textures[url] = new(texture);
            Keep(texture);
        }

        void Keep(Texture texture)
        {
            if (kept.Remove(texture))
                keptBytes -= SizeOf(texture);
            kept.AddLast(texture);
            keptBytes += SizeOf(texture);
            LetGo(MostBytes);
        }

        /// <summary>Those go first that were not used for longest.</summary>
        public void LetGo(long most)
        {
            if (keptBytes <= most)
                return;
            for (; keptBytes > most && kept.Count > 1; kept.RemoveFirst())
                keptBytes -= SizeOf(kept.First!.Value);
            foreach (var (url, _) in textures.Where(static held => !held.Value.TryGetTarget(out _)).ToList())
                textures.Remove(url);
        }

        static long SizeOf(Texture texture) => 4L * texture.Width * texture.Height;
    }
}
