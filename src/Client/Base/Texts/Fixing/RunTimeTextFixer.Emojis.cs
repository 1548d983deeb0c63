using System.Text;
using System.Text.RegularExpressions;

namespace Quorzel;

public static partial class RunTimeTextFixer
{
    // These meet what other players write, so none may take longer than the text is long.
    static readonly Regex emojiCode = new(@":(\w+(?:.\w+)*):", RegexOptions.NonBacktracking);
    static readonly Regex lineOfEmojiCodes = new(
        @":[\w.]+\b$|:[\w.]+\b:$|:[\w.]+\b: $|^:[\w.]+\b: $|^:\d+[a-f\d.]*:\s*$|^[\w\d.]*:\s*$|^:\d+[a-f\d.]*:\s*$|^(?::\w+:\s*)+$",
        RegexOptions.NonBacktracking
    );

    /// <summary>Sets emoji apart from the letters beside them.</summary>
    public static string AddSpaceBetweenEmojis(string text)
    {
        if (!ContainsEmojis(text))
            return text;
        var spaced = new StringBuilder(text.Length + 8);
        var isInEmoji = false;
        var isAfterSpace = true;
        for (int i = 0, length; i < text.Length; i += length)
        {
            length = LengthAt(text, i);
            var isSpace = char.IsWhiteSpace(text[i]);
            var isEmoji = IsEmojis(text[i]);
            if (!isSpace && !isAfterSpace && isEmoji != isInEmoji)
                spaced.Append(' ');
            spaced.Append(text, i, length);
            isInEmoji = isEmoji;
            isAfterSpace = isSpace;
        }
        return spaced.ToString();
    }

    /// <summary>Makes a sprite tag of every name between two colons.</summary>
    public static string RenderEmojis(string text) =>
        emojiCode.Replace(text, code => $"<sprite name=\"{code.Groups[1].Value.Replace('.', '-')}\">");
}
