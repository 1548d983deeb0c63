using System.Security.Cryptography;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;

namespace Quorzel.LocalServer.Http;

/// <summary>The catalogue of what the features have to download, and the pictures that it names.</summary>
sealed class ContentRequests(FeatureSet features)
{
    const string Folder = "content",
        Catalogue = "catalogue.json";

    // Drawn only once somebody asks for the catalogue.
    readonly Lazy<List<ContentFile>> files = new(() => [.. features.Content.Select(ContentFile.Of)]);

    /// <summary>Where clients find the catalogue, as their settings name it.</summary>
    public JArray Catalogues(Uri server) =>
        features.Content.Any()
            ?
            [
                new JObject
                {
                    ["name"] = "liveops",
                    ["url"] = new Uri(server, Folder).AbsoluteUri,
                    ["catalog"] = Catalogue,
                },
            ]
            : [];

    public void AddTo(RouteTable routes)
    {
        routes.AddOpen("GET", $"{Folder}/Android/{Catalogue}", _ =>
            ApiAnswer.Ok(new JObject { ["locations"] = new JArray(files.Value.Select(file => file.Describe())) })
        );
        routes.AddOpen("GET", $"{Folder}/Android/{{}}", request =>
            files.Value.Find(file => file.Name == request.PathValues[0]) is { } file ? ApiAnswer.Picture(file.Png) : ApiAnswer.NotFound
        );
    }

    sealed record ContentFile(ContentPicture Picture, byte[] Png, string Checksum)
    {
        public string Name => Checksum + ".png";

        public static ContentFile Of(ContentPicture picture)
        {
            var png = picture.Draw();
            return new(picture, png, Convert.ToHexStringLower(SHA256.HashData(png)));
        }

        public JObject Describe() =>
            new()
            {
                ["address"] = Picture.Address,
                ["labels"] = new JArray(Picture.Label),
                ["picture"] = Name,
                ["size"] = Png.Length,
                ["sha256"] = Checksum,
                ["inWorld"] = Picture.InWorld,
            };
    }
}
