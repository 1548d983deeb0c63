using Quorzel.LocalServer.Pictures;

namespace Quorzel.LocalServer.Http;

/// <summary>Pictures made on demand. "slow" takes two seconds, "never" does not come at all.</summary>
static class PictureRequests
{
    public static void AddTo(RouteTable routes)
    {
        Add(routes, "pictures/avatars/{}", Drawings.Avatar);
        Add(routes, "pictures/countries/{}", Drawings.Flag);
        Add(routes, "pictures/items/{}", Drawings.Item);
        Add(routes, "pictures/banners/{}", Banner);
        Add(routes, "pictures/{}", Drawings.Item);
    }

    static void Add(RouteTable routes, string path, Func<string, byte[]> draw) =>
        routes.AddOpen("GET", path, request =>
        {
            var name = Path.GetFileNameWithoutExtension(request.PathValues[0]);
            return new ApiAnswer(200, draw(name), "image/png")
            {
                Late = name switch
                {
                    "slow" => TimeSpan.FromSeconds(2),
                    "never" => null,
                    _ => TimeSpan.Zero,
                },
            };
        });

    /// <summary>Those with words on them are kept ready, for each language.</summary>
    static byte[] Banner(string name)
    {
        using var ready = typeof(PictureRequests).Assembly.GetManifestResourceStream($"Banners/{name}.png");
        if (ready is null) return Drawings.Banner(name);
        var bytes = new byte[ready.Length];
        ready.ReadExactly(bytes);
        return bytes;
    }
}
