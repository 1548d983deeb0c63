namespace Quorzel.Engine;

/// <summary>What has been typed, in the lines in which it is seen.</summary>
sealed class TypedText : IDisposable
{
    readonly List<Row> rows = [];
    readonly string text;
    readonly Font font;
    readonly float size;

    /// <param name="room">The width of a line. Infinity keeps all on one.</param>
    public TypedText(string text, Font font, float size, float room)
    {
        (this.text, this.font, this.size, Room) = (text, font, size, room);
        if (float.IsPositiveInfinity(room))
        {
            rows.Add(new(0, text.Length, new(text, font, false, size)));
            return;
        }
        for (var start = 0; start <= text.Length; )
        {
            var end = text.IndexOf('\n', start) is >= 0 and var found ? found : text.Length;
            Wrap(start, end);
            start = end + 1;
        }
    }

    public float Room { get; }

    public IReadOnlyList<Row> Rows => rows;

    /// <summary>Between two lines the cursor stands at the start of the second.</summary>
    public int RowAt(int index) => Math.Max(0, rows.FindLastIndex(row => row.Start <= index));

    public void Dispose() => rows.ForEach(row => row.Line.Dispose());

    void Wrap(int start, int end)
    {
        var isRightToLeft = Bidi.IsRightToLeft(text.AsSpan(start, end - start));
        var used = 0f;
        for (var word = start; word < end; )
        {
            var next = word;
            while (next < end && text[next] != ' ')
                next++;
            var width = Measure(word, next);
            if (used > 0 && used + width > Room)
                (start, used) = (Add(start, word), 0);
            if (width > Room)
            {
                word = start = Add(start, word + Fitting(word, next));
                continue;
            }
            var letters = next;
            while (next < end && text[next] == ' ')
                next++;
            used += width + Measure(letters, next);
            word = next;
        }
        Add(start, end);

        int Add(int from, int to)
        {
            rows.Add(new(from, to, new(text[from..to], font, false, size, isRightToLeft)));
            return to;
        }
    }

    float Measure(int start, int end)
    {
        if (start == end)
            return 0;
        using var line = new ShapedLine(text[start..end], font, false, size);
        return line.Width;
    }

    /// <summary>How much of a word that is wider than a line goes on it: at least one character.</summary>
    int Fitting(int start, int end)
    {
        using var line = new ShapedLine(text[start..end], font, false, size);
        var length = 0;
        do length += System.Globalization.StringInfo.GetNextTextElementLength(text, start + length);
        while (start + length < end && MathF.Abs(line.CursorAt(length + 1) - line.CursorAt(0)) <= Room);
        return length;
    }

    public readonly record struct Row(int Start, int End, ShapedLine Line)
    {
        public float CursorAt(int index) => Line.CursorAt(index - Start);
    }
}
