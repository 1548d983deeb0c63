using System.Globalization;
using System.Text;

namespace Quorzel.NewEdge.GameState;

public static class StringExtensions
{
    /// <summary>The name that the state uses for a member: "playerTurn" is its "player_turn".</summary>
    public static string ToSnakeCase(this string text)
    {
        var result = new StringBuilder(text.Length + 4);
        // What was written last: nothing, a small letter or digit, a capital, or a gap that still needs its underscore.
        UnicodeCategory? last = null;
        for (var i = 0; i < text.Length; i++)
        {
            var letter = text[i];
            var kind = char.GetUnicodeCategory(letter);
            switch (kind)
            {
                case var _ when letter == '_':
                    result.Append('_');
                    last = null;
                    break;
                case UnicodeCategory.UppercaseLetter or UnicodeCategory.TitlecaseLetter:
                    var startsWord = IsCapital(last) && i + 1 < text.Length && char.IsLower(text[i + 1]);
                    if (last is UnicodeCategory.LowercaseLetter or UnicodeCategory.SpaceSeparator || startsWord)
                        result.Append('_');
                    result.Append(char.ToLowerInvariant(letter));
                    last = kind;
                    break;
                case UnicodeCategory.LowercaseLetter or UnicodeCategory.DecimalDigitNumber:
                    if (last == UnicodeCategory.SpaceSeparator)
                        result.Append('_');
                    result.Append(letter);
                    last = kind;
                    break;
                default:
                    last = last is null ? null : UnicodeCategory.SpaceSeparator;
                    break;
            }
        }
        return result.ToString();
    }

    static bool IsCapital(UnicodeCategory? kind) => kind is UnicodeCategory.UppercaseLetter or UnicodeCategory.TitlecaseLetter;
}
