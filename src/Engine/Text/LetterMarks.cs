using System.Globalization;
using System.Text;

namespace Quorzel.Engine;

/// <summary>Signs above and below letters. Heaps of them would reach over what stands around the text.</summary>
public static class LetterMarks
{
    /// <summary>No script needs more on one letter.</summary>
    const int Most = 4;

    /// <returns>The text itself unless some letter has too many.</returns>
    public static string Thin(string text)
    {
        StringBuilder? kept = null;
        var marks = 0;
        for (var i = 0; i < text.Length; i++)
        {
            marks = IsMark(text[i]) ? marks + 1 : 0;
            if (marks > Most)
                kept ??= new(text, 0, i, text.Length);
            else
                kept?.Append(text[i]);
        }
        return kept?.ToString() ?? text;
    }

    static bool IsMark(char letter) =>
        letter >= '\u0300' && char.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark;
}
