using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<Radio>]

namespace Quorzel.LocalServer.Features;

/// <summary>Two stations that never end. Each has an address besides where nobody sends any more.</summary>
sealed class Radio : Feature
{
    const int Songs = 2;

    public override void AddRequests(RouteTable requests) =>
        requests.AddOpen("GET", "radio/{}", request =>
            request.PathValues[0] is "1" or "2"
                ? new(200, [], "audio/ogg") { Stream = (body, stop) => Play(request.PathValues[0], body, stop) }
                : ApiAnswer.NotFound
        );

    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["radio_stations"] = new JArray
            {
                Station(1, "The Courtyard", "إذاعة الديوان", visit.Server),
                Station(2, "Night Café", "مقهى الليل", visit.Server),
            },
        };

    /// <summary>One that was made for the server, by its folder and name.</summary>
    public static byte[]? Record(string name) => Embedded.Find("Radio/" + name);

    static JObject Station(int id, string english, string arabic, Uri server) =>
        new()
        {
            ["id"] = id,
            ["name_en"] = english,
            ["name_ar"] = arabic,
            ["url"] = new JArray($"{server}radio/{id}", $"{server}radio/closed"),
            ["bitrate"] = 96,
            ["format"] = "ogg",
        };

    /// <summary>As fast as the listener takes it.</summary>
    static async Task Play(string station, Stream body, CancellationToken stop)
    {
        for (var song = 0; ; song = (song + 1) % Songs)
        {
            using var file = typeof(Radio).Assembly.GetManifestResourceStream($"Radio/{station}/{song + 1}")!;
            await file.CopyToAsync(body, stop);
        }
    }
}
