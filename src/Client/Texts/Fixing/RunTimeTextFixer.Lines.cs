using System.Text;

namespace Quorzel;

// What wraps is broken into lines as it was typed, and then each line is fixed by itself.
public static partial class RunTimeTextFixer
{
    /// <summary>Every line ends in a line break, unless it ends in emoji codes, which take less room once they are pictures.</summary>
    public static string FixLinesWithoutLink(RichLabel label, string text)
    {
        var lines = new StringBuilder(text.Length + 8);
        foreach (var line in Break(label, text))
        {
            lines.Append(FixAtRuntime(line.TrimEnd()));
            if (!lineOfEmojiCodes.IsMatch(line))
                lines.Append('\n');
        }
        return lines.ToString();
    }

    public static string FixLinesWithoutLink(Label label, string text) => FixLines(label, text);

    /// <summary>Line breaks stand between the lines only.</summary>
    public static string FixLines(TextLabel label, string text) =>
        string.Join('\n', Break(label, text).Select(line => FixAtRuntime(line.TrimEnd())));

    /// <summary>The lines that a text takes in a label, in the order of typing, with the space or break that ends them.</summary>
    internal static string[] Break(TextLabel label, string text)
    {
        text = Lay(label, text);
        return [.. label.Lines.Select(line => text[line.First..(line.Last + 1)])];
    }

    /// <summary>Has the label find the lines of exactly the text that is cut: with its letters joined, for that makes them narrower.</summary>
    static string Lay(TextLabel label, string text) => label.Text = ArabicLetters.Join(text);
}
