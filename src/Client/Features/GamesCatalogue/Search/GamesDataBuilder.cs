using Quorzel.Models;
using Quorzel.Shared.SearchEngine;

namespace Quorzel;

/// <summary>Collects all names of all games, in the languages that the player may type.</summary>
public static class GamesDataBuilder
{
    public static List<SearchIndexItem> BuildSearchIndex() =>
        [.. LocalConsts.localGames.Select(game => new SearchIndexItem(game, ExtractGameNames(game)))];

    /// <summary>The proper names first, then what else people call the game.</summary>
    public static List<string> ExtractGameNames(string gameId)
    {
        var languages = GetTargetLanguages().Select(Known).OfType<string>().ToArray();
        List<string> names = [.. languages.Select(language => I18n.Find("games." + gameId, language)).OfType<string>()];
        if (names.Count == 0)
            return names;
        foreach (var language in languages)
        {
            if (I18n.Find($"games.{gameId}.alias", language) is { Length: > 0 } aliases)
                names.AddRange(aliases.Split('|'));
        }
        return names;
    }

    /// <summary>The player's own language first: of names that fit equally well, the earlier one wins.</summary>
    public static List<string> GetTargetLanguages() =>
        [
            .. new[]
            {
                NormalizeLocale(I18n.Locale()),
                "English",
                "Arabic",
                NormalizeLocale(GameHost.Current.Platform.Device.Language),
            }.Distinct(StringComparer.Ordinal),
        ];

    public static string NormalizeLocale(string locale) =>
        locale.ToLowerInvariant() switch
        {
            "el" => "Greek",
            "es" => "Spanish",
            "tr" => "Turkish",
            "fr" => "French",
            "de" => "German",
            "ku" => "Kurdish",
            "pt" => "Portuguese",
            _ => locale,
        };

    static string? Known(string language) =>
        I18n.Languages.FirstOrDefault(known => known.Equals(language, StringComparison.OrdinalIgnoreCase));
}
