using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Pictures;

namespace Quorzel.LocalServer.Features;

// The pictures of the store's categories, at the addresses that clients know.
sealed partial class Store
{
    static readonly Dictionary<string, string> categories = new()
    {
        ["item_categories/1/image/original_1701948729.png"] = "vip",
        ["item_categories/3/image/original_1701949225.png"] = "seat-colours",
        ["item_categories/4/image/original_1701949320.png"] = "tables",
        ["item_categories/5/image/original_1701949540.png"] = "boosters",
        ["item_categories/6/image/original_1701950523.png"] = "font-colours",
        ["item_categories/9/image/original_1701950833.png"] = "emotes",
        ["item_categories/11/image/original_1737643670.png"] = "cues",
        ["public_images/1061/original_1748445379.png"] = "moments",
    };

    static void AddPictures(RouteTable requests)
    {
        foreach (var (address, name) in categories)
            requests.AddOpen("GET", address, _ => Show("Categories", name));
        requests.AddOpen("GET", "pictures/tokens/{}", request => Show("Tokens", Path.GetFileNameWithoutExtension(request.PathValues[0])));
    }

    static ApiAnswer Show(string folder, string name) =>
        ReadyPicture.Find(folder, name) is { } picture ? ApiAnswer.Picture(picture) : ApiAnswer.NotFound;
}
