using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Translations;

[assembly: Feature<Texts>]

namespace Quorzel.LocalServer.Features;

sealed class Texts : Feature
{
    TranslationSheet? sheet;

    TranslationSheet Sheet => sheet ??= TranslationSheet.Read(State.Options.TextsFolder);

    /// <summary>What players call a game; null for one without a name.</summary>
    public (string Arabic, string English)? NameOf(string module) =>
        Array.Find(Sheet.Text.Split('\n'), line => line.StartsWith($"games.{module},", StringComparison.Ordinal))?.Split(',')
            is [.., var arabic, var english]
            ? (arabic, english)
            : null;

    public override void AddRequests(RouteTable requests) =>
        requests.AddOpen("GET", "translations/sheet", _ => ApiAnswer.Text(200, Sheet.Text, "text/csv"));

    public override JObject Constants(Uri server) => new() { ["translation_sheet_version"] = Sheet.Version };
}
