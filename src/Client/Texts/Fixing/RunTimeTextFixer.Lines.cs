using System.Text;

namespace Quorzel;

// What wraps is broken into lines as it was typed, and then each line is fixed by itself.
public static partial class RunTimeTextFixer
{
    /// <summary>Every line ends in a line break, unless it ends in emoji codes, which take less room once they are pictures.</summary>
    public static string FixLinesWithoutLink(RichLabel label, string text)
    {
        var fixedLines = new StringBuilder(text.Length + 8);
        foreach (var line in Lay(label, ref text))
        {
            var piece = text[line.First..(line.Last + 1)];
            fixedLines.Append(FixAtRuntime(piece.TrimEnd()));
            if (!lineOfEmojiCodes.IsMatch(piece))
                fixedLines.Append('\n');
        }
        return fixedLines.ToString();
    }

    public static string FixLinesWithoutLink(Label label, string text) => FixLines(label, text);

    /// <summary>Line breaks stand between the lines only.</summary>
    public static string FixLines(TextLabel label, string text)
    {
        var lines = Lay(label, ref text);
        return string.Join('\n', lines.Select(line => FixAtRuntime(text[line.First..(line.Last + 1)].TrimEnd())));
    }

    /// <summary>Has the label find the lines of exactly the text that is cut: letters already joined, for they are narrower.</summary>
    static IReadOnlyList<TextLine> Lay(TextLabel label, ref string text)
    {
        text = ArabicLetters.Join(text);
        label.Text = text;
        return label.Lines;
    }
}
