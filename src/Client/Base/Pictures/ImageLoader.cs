using System.Security.Cryptography;
using System.Text;

namespace Quorzel;

/// <summary>
/// Pictures by their web address, from memory, the device or the network. However many ask for one at once, it is
/// fetched once.
/// </summary>
public static partial class ImageLoader
{
    static readonly PerRun<PictureCache> cache = new(PictureCache.Open);

    /// <summary>Who waits for each picture that is on its way.</summary>
    static readonly PerRun<Dictionary<string, List<Action<Texture?>>>> actionsInProgress = new(() => []);

    /// <param name="reCache">Each later use prolongs its time on the device.</param>
    /// <param name="daysToCache">Whole days that it stays there.</param>
    /// <param name="action">Called only if the picture comes; last asked, first called.</param>
    /// <param name="reusable">Keeps it in memory for the rest of the run.</param>
    public static Task LoadTexture(string? url, bool reCache, int daysToCache, Action<Texture>? action, bool reusable = true) =>
        Request(url, new(reCache, daysToCache, reusable), texture =>
        {
            if (texture != null)
                action?.Invoke(texture);
        });

    public static void PreLoadTextureWithCache(string? url, int daysToCache = 3) =>
        LoadTexture(url, reCache: true, daysToCache, null).Forget();

    public static void PreLoadTextureWithCache(IEnumerable<string> urls, int daysToCache = 3)
    {
        foreach (var url in urls)
            PreLoadTextureWithCache(url, daysToCache);
    }

    /// <summary>Names the picture's file.</summary>
    public static string CreateMD5(string url) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(url)));

    /// <summary>Removes the picture from the device.</summary>
    public static void DeleteUrl(string url) => DeleteCache(CreateMD5(url));

    public static void DeleteCache(string hash) => cache.Value.Delete(hash);

    /// <param name="done">Called in any case, with none when there is no such picture.</param>
    static async Task Request(string? url, Wish wish, Action<Texture?> done)
    {
        if (url is null || !url.StartsWith("http", StringComparison.Ordinal))
        {
            done(null);
            return;
        }
        var hash = CreateMD5(url);
        if (actionsInProgress.Value.TryGetValue(hash, out var waiting))
        {
            waiting.Add(done);
            return;
        }
        actionsInProgress.Value[hash] = [done];
        Texture? texture = null;
        try
        {
            texture = await Find(url, hash, wish);
        }
        catch (Exception exception)
        {
            Log.Warning($"The picture {url} cannot be loaded: {exception.Message}");
        }
        InvokeTheAction(hash, texture);
        await Wait.NextFrame;
    }

    static async Task<Texture?> Find(string url, string hash, Wish wish)
    {
        if (Loaded(url) is { } known)
            return known;
        var texture = await cache.Value.Read(hash) ?? await Download(url, hash, wish);
        if (texture != null && wish.Reusable)
            AddLoadedTexture(url, texture);
        return texture;
    }

    static async Task<Texture?> Download(string url, string hash, Wish wish)
    {
        var address = IsGraphAddress(url) ? await GetFBProfilePicUrlAsync(url) : url;
        if (address is null)
            return null;
        var answer = await GameHost.Current.Platform.Web.Send(new("GET", new Uri(address)));
        return answer.IsSuccess ? await cache.Value.Keep(hash, answer.Body, wish.ReCache, wish.DaysToCache) : null;
    }

    static void InvokeTheAction(string hash, Texture? texture)
    {
        // Whoever asks again from inside a callback begins anew.
        if (!actionsInProgress.Value.Remove(hash, out var waiting))
            return;
        for (var i = waiting.Count - 1; i >= 0; i--)
            Guard.Run(waiting[i], texture);
    }

    readonly record struct Wish(bool ReCache, int DaysToCache, bool Reusable);
}
