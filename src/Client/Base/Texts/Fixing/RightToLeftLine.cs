using System.Text;

namespace Quorzel;

/// <summary>Builds a line that is read from the right: what comes later stands further left.</summary>
sealed class RightToLeftLine : DirectedLine
{
    // From right to left.
    readonly List<string> pieces = [];
    readonly StringBuilder word = new();
    readonly StringBuilder latin = new();
    readonly StringBuilder neutrals = new();
    bool latinHasSpace;

    public override string ToString()
    {
        Flush(neutrals);
        Flush(latin);
        FlushWord();
        pieces.Reverse();
        return string.Concat(pieces);
    }

    protected override void AddSpace()
    {
        if (word.Length == 0 && latin.Length > 0)
        {
            latinHasSpace = true;
            return;
        }
        FlushWord();
        Flush(neutrals);
        pieces.Add(" ");
    }

    protected override void AddArabic(ReadOnlySpan<char> letter)
    {
        FlushLatin();
        Take(neutrals, word);
        word.Append(letter);
    }

    protected override void AddLatin(ReadOnlySpan<char> letter)
    {
        KeepSpace();
        FlushWord();
        Take(neutrals, latin);
        latin.Append(letter);
    }

    protected override void AddNeutral(ReadOnlySpan<char> mark)
    {
        if (word.Length > 0)
        {
            word.Append(mark);
            FlushWord();
        }
        else if (latin.Length > 0)
        {
            KeepSpace();
            latin.Append(mark);
        }
        else
        {
            neutrals.Append(mark);
        }
    }

    void KeepSpace()
    {
        if (latinHasSpace)
            latin.Append(' ');
        latinHasSpace = false;
    }

    void FlushLatin()
    {
        Flush(latin);
        if (latinHasSpace)
            pieces.Add(" ");
        latinHasSpace = false;
    }

    void FlushWord()
    {
        if (word.Length > 0)
            pieces.Add(VisualText.Of(word.ToString(), isRightToLeft: true));
        word.Clear();
    }

    void Flush(StringBuilder run)
    {
        if (run.Length > 0)
            pieces.Add(run.ToString());
        run.Clear();
    }

    static void Take(StringBuilder from, StringBuilder into)
    {
        into.Append(from);
        from.Clear();
    }
}
