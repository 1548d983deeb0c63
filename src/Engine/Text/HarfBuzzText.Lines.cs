using System.Text.RegularExpressions;

namespace Quorzel.Engine;

// Where lines break, and which web addresses they hold.
public sealed partial class HarfBuzzText
{
    const char Cut = '…';

    readonly List<ShapedLine> lines = [];

    /// <summary>Where each line begins in the text.</summary>
    readonly List<int> starts = [];
    (int Start, int End, string Address)[] links = [];

    internal IReadOnlyList<ShapedLine> Lines
    {
        get
        {
            if (lines.Count == 0)
                Break();
            return lines;
        }
    }

    [GeneratedRegex(@"https?://\S+|www\.\S+", RegexOptions.CultureInvariant)]
    static partial Regex WebAddress { get; }

    /// <summary>As many lines as number and height allow; 0 sets no limit.</summary>
    int MostLines
    {
        get
        {
            var fitting = maxHeight > 0 ? Math.Max(1, (int)(maxHeight / RowHeight + 0.01f)) : 0;
            return maxLines == 0 || fitting == 0 ? maxLines + fitting : Math.Min(maxLines, fitting);
        }
    }

    void Break()
    {
        var most = MostLines;
        links = rendersLinks ? [.. WebAddress.Matches(text).Select(match => (match.Index, match.Index + match.Length, match.Value))] : [];
        var start = 0;
        foreach (var paragraph in maxWidth > 0 ? text.Split('\n') : [text])
        {
            if (start > 0 && lines.Count == most)
                return;
            BreakParagraph(paragraph, start, most);
            start += paragraph.Length + 1;
        }
    }

    void BreakParagraph(string paragraph, int start, int most)
    {
        // Each begins where its own first letter tells.
        var (from, isRightToLeft) = (0, beginsAtRight ?? Bidi.IsRightToLeft(paragraph));
        do
        {
            var rest = paragraph[from..];
            var length = maxWidth > 0 ? FittingLength(rest) : rest.Length;
            var isCut = lines.Count == most - 1 && !text.AsSpan(start + from + length).IsWhiteSpace();
            lines.Add(Shape(isCut ? Shortened(rest[..length]) : rest[..length].TrimEnd(), isRightToLeft));
            starts.Add(start + from);
            from += length;
        } while (from < paragraph.Length && lines.Count != most);
    }

    /// <summary>As much of a line as fits with the sign that more would follow.</summary>
    string Shortened(string line)
    {
        line = line.TrimEnd();
        while (line != "" && Measure(line + Cut) > maxWidth)
            line = line[..^(char.IsLowSurrogate(line[^1]) && line.Length > 1 ? 2 : 1)].TrimEnd();
        return line + Cut;
    }

    /// <summary>Up to the last space at which the line may end. A word that is too long for a line is cut.</summary>
    int FittingLength(string rest)
    {
        // No line holds more letters than half their size would make room for.
        var most = Math.Min(rest.Length, (int)(maxWidth / size * 8) + 2);
        if (most == rest.Length && Measure(rest) <= maxWidth)
            return rest.Length;
        var (fits, tooLong) = (1, most);
        while (tooLong - fits > 1)
        {
            var middle = (fits + tooLong) / 2;
            if (Measure(rest[..middle].TrimEnd()) <= maxWidth)
                fits = middle;
            else
                tooLong = middle;
        }
        if (fits < rest.Length && rest[fits] == ' ')
            return fits + 1;
        var space = rest.LastIndexOf(' ', fits - 1);
        if (!rest.AsSpan(0, space + 1).IsWhiteSpace())
            return space + 1;
        return char.IsHighSurrogate(rest[fits - 1]) && fits > 1 ? fits - 1 : fits;
    }

    float Measure(string part)
    {
        using var line = Shape(part, isRightToLeft: false);
        return line.Width;
    }

    ShapedLine Shape(string part, bool isRightToLeft) => new(part, font, isBold, size, isRightToLeft, letterSpacing);

    /// <summary>The addresses of a line, from its left edge.</summary>
    IEnumerable<(string Address, float From, float To)> LinksIn(int row)
    {
        var end = row + 1 < starts.Count ? starts[row + 1] : text.Length;
        foreach (var link in links)
        {
            var (from, to) = Lines[row].Extent(Math.Max(link.Start, starts[row]) - starts[row], Math.Min(link.End, end) - starts[row]);
            if (from < to)
                yield return (link.Address, from, to);
        }
    }

    void Forget()
    {
        foreach (var line in lines)
            line.Dispose();
        lines.Clear();
        starts.Clear();
    }
}
