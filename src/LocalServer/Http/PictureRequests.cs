using Quorzel.LocalServer.Pictures;

namespace Quorzel.LocalServer.Http;

/// <summary>Pictures made on demand. "slow" takes two seconds, "never" does not come at all.</summary>
static class PictureRequests
{
    public static void AddTo(RouteTable routes)
    {
        Add(routes, "pictures/avatars/{}", Drawings.Avatar);
        Add(routes, "pictures/countries/{}", Drawings.Flag);
        Add(routes, "pictures/chests/{}", name => ReadyPicture.Find("Chests", name) ?? Drawings.Item(name));
        Add(routes, "pictures/items/{}", name =>
            ReadyPicture.Find("Items", name)
            ?? ReadyPicture.Find("Items", name.Replace("-medium", "-original").Replace("-thumb", "-original"))
            ?? Drawings.Item(name)
        );
        Add(routes, "pictures/tiers/{}", name => ReadyPicture.Find("Tiers", name) ?? Drawings.Item(name));
        Add(routes, "pictures/events/{}", name => ReadyPicture.Find("Events", name) ?? Drawings.Item(name));
        Add(routes, "pictures/arenas/{}", name => ReadyPicture.Find("Arenas", name) ?? Drawings.Item(name));
        Add(routes, "pictures/divisions/{}", name => ReadyPicture.Find("Divisions", name) ?? Drawings.Item(name));
        Add(routes, "pictures/clubs/{}", name => ReadyPicture.Find("Clubs", name) ?? Drawings.Item(name));
        Add(routes, "pictures/trophies/{}", name => ReadyPicture.Find("Trophies", name) ?? Drawings.Item(name));
        // Those with words on them are kept ready, for each language.
        Add(routes, "pictures/banners/{}", name => ReadyPicture.Find("Banners", name) ?? Drawings.Banner(name));
        Add(routes, "pictures/{}", Drawings.Item);
    }

    static void Add(RouteTable routes, string path, Func<string, byte[]> draw) => routes.AddOpen("GET", path, request =>
        {
            var name = Path.GetFileNameWithoutExtension(request.PathValues[0]);
            return ApiAnswer.Picture(draw(name)) with
            {
                Late = name switch
                {
                    "slow" => TimeSpan.FromSeconds(2),
                    "never" => null,
                    _ => TimeSpan.Zero,
                },
            };
        });
}
