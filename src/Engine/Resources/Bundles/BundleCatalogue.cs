using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quorzel.Engine;

/// <summary>
/// Reads a list of locations. One from outside can name resources of the application and pictures to download, never
/// code.
/// </summary>
static partial class BundleCatalogue
{
    /// <param name="text">The catalogue.</param>
    /// <param name="source">Where it came from: addresses of pictures are counted from there. None if it ships with the application.</param>
    /// <exception cref="InvalidDataException">It is damaged.</exception>
    public static List<BundleLocation> Read(string text, Uri? source = null)
    {
        try
        {
            return JsonSerializer
                .Deserialize(text, CatalogueFormat.Default.Catalogue)!
                .Locations.ConvertAll(entry => LocationOf(entry, source));
        }
        catch (Exception exception) when (exception is JsonException or FormatException or NullReferenceException or ArgumentException)
        {
            throw new InvalidDataException($"It is no catalogue: {exception.Message}", exception);
        }
    }

    static BundleLocation LocationOf(Entry entry, Uri? source) =>
        new(entry.Address, entry.Labels)
        {
            Resource = entry.Resource,
            Figure = entry.Figure,
            Sound = entry.Sound,
            File = entry.Picture is { } picture ? FileOf(new Uri(source!, picture), entry) : null,
            Needs = entry.Needs,
            IsInWorld = entry.InWorld,
        };

    static BundleFile FileOf(Uri address, Entry entry)
    {
        // It becomes the name of a file.
        if (Convert.FromHexString(entry.Sha256) is not { Length: 32 } checksum || address.Scheme is not ("http" or "https"))
            throw new FormatException($"'{entry.Address}' has no sound checksum or address");
        return new(address, entry.Size, Convert.ToHexString(checksum));
    }

    sealed record Catalogue(List<Entry> Locations);

    sealed record Entry(string Address)
    {
        public string[] Labels { get; set; } = [];
        public string? Resource { get; set; }
        public string? Figure { get; set; }
        public string? Sound { get; set; }
        public string? Picture { get; set; }
        public long Size { get; set; }
        public string Sha256 { get; set; } = "";
        public string[] Needs { get; set; } = [];
        public bool InWorld { get; set; }
    }

    /// <summary>Compiled ahead: every start reads the catalogues.</summary>
    [JsonSourceGenerationOptions(JsonSerializerDefaults.Web)]
    [JsonSerializable(typeof(Catalogue))]
    sealed partial class CatalogueFormat : JsonSerializerContext;
}
