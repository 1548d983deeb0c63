using System.Globalization;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Pictures;

/// <summary>Simple pictures, the same for the same name.</summary>
static class Drawings
{
    static readonly Colour Ivory = Colour.Of(0xF6EFDD);
    static readonly Colour Gold = Colour.Of(0xDDA94B);

    static readonly (Colour Light, Colour Dark)[] Pairs =
    [
        (Colour.Of(0x1C7A5A), Colour.Of(0x0B3B36)),
        (Colour.Of(0xA8324A), Colour.Of(0x4A1024)),
        (Colour.Of(0x2F6F9F), Colour.Of(0x12304A)),
        (Colour.Of(0xB97A2B), Colour.Of(0x5A3410)),
        (Colour.Of(0x6B4C9A), Colour.Of(0x2C1D4A)),
        (Colour.Of(0x3F7F86), Colour.Of(0x14363B)),
    ];

    /// <summary>A resident's portrait, or else head and shoulders.</summary>
    public static byte[] Avatar(string id) =>
        ReadyPicture.Find("Portraits", long.TryParse(id, CultureInfo.InvariantCulture, out var number) ? PortraitOf(number) : null)
        ?? Silhouette(id);

    static string? PortraitOf(long id) =>
        Resident.All.FirstOrDefault(resident => resident.Id == id)?.Portrait
        ?? Resident.GuestNamed(id)?.Portrait
        ?? Character.All.FirstOrDefault(character => character.Id == id)?.Portrait;

    static byte[] Silhouette(string name)
    {
        const int size = 192;
        var (light, dark) = PairOf(name);
        var figure = light.Mix(Ivory, 0.75);
        return Png.Encode(size, size, (column, row) =>
        {
            var (x, y) = ((column + 0.5) / size, (row + 0.5) / size);
            var head = 0.17 - Distance(x - 0.5, y - 0.4);
            var shoulders = 0.32 - Distance(x - 0.5, (y - 1) * 0.85);
            return light.Mix(dark, y).Mix(figure, Math.Max(head, shoulders) * size);
        });
    }

    /// <summary>The flag of a country, by its code; stripes where there is no such country.</summary>
    public static byte[] Flag(string country) => ReadyPicture.Find("Countries", country.ToLowerInvariant()) ?? Stripes(country);

    static byte[] Stripes(string country)
    {
        const int width = 96,
            height = 72;
        var (top, bottom) = PairOf(country);
        return Png.Encode(width, height, (_, row) => (row * 3 / height) switch
            {
                0 => top,
                1 => Ivory,
                _ => bottom,
            });
    }

    public static byte[] Item(string name)
    {
        const int size = 128;
        var (light, dark) = PairOf(name);
        return Png.Encode(size, size, (column, row) =>
        {
            var (x, y) = ((column + 0.5) / size - 0.5, (row + 0.5) / size - 0.5);
            return light.Mix(dark, y + 0.5).Mix(Gold, (0.3 - Star(x, y)) * size);
        });
    }

    /// <summary>A field of star outlines, darker where texts and pictures lie.</summary>
    public static byte[] Banner(string name)
    {
        const int width = 1000,
            height = 196,
            tile = 98;
        var (light, dark) = PairOf(name);
        return Png.Encode(width, height, (column, row) =>
        {
            var (x, y) = ((column + 0.5) % tile / tile - 0.5, (row + 0.5) % tile / tile - 0.5);
            var line = 1.5 - Math.Abs(Star(x, y) - 0.36) * tile;
            var side = Math.Abs(2.0 * column / width - 1);
            return dark.Mix(light, side * 0.8).Mix(Gold, Math.Clamp(line, 0, 1) * side * 0.5);
        });
    }

    static double Distance(double x, double y) => Math.Sqrt(x * x + y * y);

    /// <summary>How far out the eight-pointed star through this point reaches.</summary>
    public static double Star(double x, double y)
    {
        (x, y) = (Math.Abs(x), Math.Abs(y));
        return Math.Min(Math.Max(x, y), (x + y) / Math.Sqrt(2));
    }

    static (Colour Light, Colour Dark) PairOf(string name) =>
        Pairs[name.Aggregate(7, (sum, letter) => (sum * 31 + letter) & 0xFFFFFF) % Pairs.Length];
}
