namespace Quorzel;

public static partial class RunTimeTextFixer
{
    /// <summary>Marks up web addresses. The text's own line breaks and repeated spaces are lost.</summary>
    public static string FixLinesWithDeepLink(RichLabel label, string text)
    {
        var words = text.Split(['\n', ' '], StringSplitOptions.RemoveEmptyEntries);
        text = Lay(label, string.Join(' ', words));
        var links = FindLinks(text);
        var isRightToLeft = !IsEnglishWord(text);
        return string.Join(
            '\n',
            label.Lines.Select(line =>
            {
                var parts = Parts(text, line, links, isRightToLeft);
                return string.Join(' ', isRightToLeft ? parts.Reverse() : parts);
            })
        );
    }

    /// <summary>Only addresses of our own can be pressed.</summary>
    public static string GetStringWithLinkTags(string url) => $" {WithLinkTags(url, url)} ";

    static List<(int Start, int End)> FindLinks(string text)
    {
        var links = new List<(int, int)>();
        for (var start = 0; start < text.Length; )
        {
            var space = text.IndexOf(' ', start);
            var end = space < 0 ? text.Length : space;
            if (DeepLinking.IsAUrlMessage(text[start..end]))
                links.Add((start, end));
            start = end + 1;
        }
        return links;
    }

    /// <summary>The links of a line and the fixed texts between them, in the order of typing. A long link may go on over several lines.</summary>
    static IEnumerable<string> Parts(string text, TextLine line, List<(int Start, int End)> links, bool isRightToLeft)
    {
        var (from, to) = (line.First, line.Last + 1);
        foreach (var (start, end) in links)
        {
            if (end <= from || start >= to)
                continue;
            if (text[from..Math.Max(from, start)].Trim() is { Length: > 0 } before)
                yield return FixLine(before, isRightToLeft);
            from = Math.Min(end, to);
            yield return WithLinkTags(text[start..end], text[Math.Max(line.First, start)..from]);
        }
        if (text[from..to].Trim() is { Length: > 0 } rest)
            yield return FixLine(rest, isRightToLeft);
    }

    static string WithLinkTags(string url, string shown)
    {
        var blue = $"<color=\"blue\">{RichText.Escape(shown)}</color>";
        return DeepLinking.IsQuorzelURL(url) ? $"<link=\"{AsTagValue(url)}\">{blue}</link>" : blue;
    }

    /// <summary>What would end the tag early travels in the form that addresses have for it.</summary>
    static string AsTagValue(string url) =>
        url.Replace(RichText.Escape("<"), "%3C").Replace("<", "%3C").Replace(">", "%3E").Replace("\"", "%22");
}
