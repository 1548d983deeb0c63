using System.Globalization;

namespace Quorzel;

// What kind of character is what.
public static partial class RunTimeTextFixer
{
    /// <summary>A digit as Arabic writes it. It is read from left to right, like a Latin one.</summary>
    public static bool IsArabicNumbers(char c) => c is >= '\u0660' and <= '\u0669';

    public static bool HasArabicCharacters(char c) =>
        !IsArabicNumbers(c)
        && c
            is (>= '\u0600' and <= '\u06FF')
                or (>= '\u0750' and <= '\u077F')
                or (>= '\uFB50' and <= '\uFDFF')
                or (>= '\uFE70' and <= '\uFEFF');

    public static bool HasEnglishCharacters(char c) => char.IsAsciiLetterOrDigit(c) || IsArabicNumbers(c);

    /// <summary>Takes in letters of other scripts too, and those with accents.</summary>
    public static bool IsEmojis(char c) =>
        !(
            char.IsWhiteSpace(c)
            || HasArabicCharacters(c)
            || HasEnglishCharacters(c)
            || char.IsControl(c)
            || char.IsPunctuation(c)
            || char.IsSymbol(c)
        );

    public static bool ContainsEmojis(string text) => text.Any(IsEmojis);

    /// <summary>Whether there is anything to fix: the text has an Arabic letter.</summary>
    public static bool FixMyText(string? text) => text?.Any(HasArabicCharacters) ?? false;

    /// <summary>False when the first letter or digit of the text is an Arabic letter.</summary>
    public static bool IsEnglishWord(string text) => FirstStrong(text) != Script.Arabic;

    enum Script
    {
        None,
        Latin,
        Arabic,
    }

    static Script FirstStrong(string text)
    {
        foreach (var c in text)
        {
            if (HasEnglishCharacters(c))
                return Script.Latin;
            if (HasArabicCharacters(c))
                return Script.Arabic;
        }
        return Script.None;
    }

    /// <summary>How many characters make up what is seen as one: an emoji stays whole.</summary>
    static int LengthAt(string text, int index) =>
        HasEnglishCharacters(text[index]) || HasArabicCharacters(text[index]) || char.IsWhiteSpace(text[index])
            ? 1
            : StringInfo.GetNextTextElementLength(text, index);
}
