using System.Text;
using System.Text.RegularExpressions;

namespace Quorzel;

public static partial class StringHelpers
{
    const string VariationSelector = "\uFE0F";

    /// <summary>Replaces what the fonts lack by sprites and plain letters.</summary>
    public static string FixToAvailableEmojis(string mysString) =>
        BoldHandle()
            .Replace(
                mysString
                    .Replace(VariationSelector, "", StringComparison.Ordinal)
                    .Replace(Flag("JO"), "<sprite name=\"1f1ef-1f1f4\">", StringComparison.Ordinal)
                    .Replace(Flag("SY"), "<sprite name=\"1f1f8-1f1fe\">", StringComparison.Ordinal),
                handle => ToPlainLetters(handle.Groups[1].Value) + "." + ToPlainLetters(handle.Groups[2].Value)
            );

    /// <summary>Two parts of three letters, written in bold mathematical ones.</summary>
    [GeneratedRegex(@"((?:\uD835[\uDC00-\uDC33]){3}).((?:\uD835[\uDC00-\uDC33]){3})", RegexOptions.CultureInvariant)]
    private static partial Regex BoldHandle();

    static string ToPlainLetters(string bold)
    {
        const int boldA = 0x1D400;
        var plain = new StringBuilder();
        foreach (var letter in bold.EnumerateRunes())
        {
            var place = letter.Value - boldA;
            plain.Append((char)(place < 26 ? 'A' + place : 'a' + place - 26));
        }
        return plain.ToString();
    }
}
