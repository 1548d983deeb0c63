using System.Globalization;
using System.Text.RegularExpressions;

namespace Quorzel.Shared.SearchEngine;

public sealed partial class SearchEngine
{
    const RegexOptions Options = RegexOptions.CultureInvariant;

    static readonly (Regex Pattern, string Replacement)[] CommonTransformations = [(TheWordGame, ""), (Article, "$1"), (Gap, " ")];
    static readonly (Regex Pattern, string Replacement)[] AdditionalTransformations =
    [
        .. CommonTransformations,
        (Repeated, "$1"),
        (LongVowels, ""),
    ];

    [GeneratedRegex(@"\b(لعبة|لعبه)\b", Options)]
    static partial Regex TheWordGame { get; }

    [GeneratedRegex(@"\bال(\w+)", Options)]
    static partial Regex Article { get; }

    [GeneratedRegex(@"\s{2,}", Options)]
    static partial Regex Gap { get; }

    [GeneratedRegex(@"(\w)\1+", Options)]
    static partial Regex Repeated { get; }

    [GeneratedRegex("[اوي]", Options)]
    static partial Regex LongVowels { get; }

    public static string LightNormalizeStringsForSearch(string s) => Normalize(s, CommonTransformations);

    /// <summary>Besides, letters said twice count once, and long vowels not at all: people write them as they hear them.</summary>
    public static string NormalizeStringsForSearch(string s) => Normalize(s, AdditionalTransformations);

    static string Normalize(string s, (Regex Pattern, string Replacement)[] transformations)
    {
        if (string.IsNullOrWhiteSpace(s))
            return s;
        s = s.ToLowerInvariant();
        foreach (var (pattern, replacement) in transformations)
            s = pattern.Replace(s, replacement);
        return Equivalences.RemoveDiacritics(s.Trim());
    }

    /// <summary>The digits of a text, whatever script they are written in.</summary>
    public static string StandarizeDigits(string input) =>
        string.Concat(input.Where(char.IsDigit).Select(static digit => (char)('0' + CharUnicodeInfo.GetDecimalDigitValue(digit))));
}
