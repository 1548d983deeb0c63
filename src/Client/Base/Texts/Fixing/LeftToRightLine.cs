using System.Text;

namespace Quorzel;

/// <summary>Builds a line that is read from the left, in which Arabic words that follow each other are read as a group from the right.</summary>
sealed class LeftToRightLine : DirectedLine
{
    readonly StringBuilder line = new();
    readonly StringBuilder arabic = new();
    readonly StringBuilder neutrals = new();
    bool isInLatin,
        arabicHasSpace;

    public override string ToString()
    {
        Take(neutrals, line);
        FlushArabic();
        return line.ToString();
    }

    protected override void AddSpace()
    {
        if (!isInLatin && arabic.Length > 0)
        {
            arabicHasSpace = true;
            return;
        }
        if (!isInLatin)
            Take(neutrals, line);
        isInLatin = false;
        line.Append(' ');
    }

    protected override void AddArabic(ReadOnlySpan<char> letter)
    {
        KeepSpace(arabic);
        isInLatin = false;
        Take(neutrals, arabic);
        arabic.Append(letter);
    }

    protected override void AddLatin(ReadOnlySpan<char> letter)
    {
        FlushArabic();
        Take(neutrals, line);
        KeepSpace(line);
        isInLatin = true;
        line.Append(letter);
    }

    protected override void AddNeutral(ReadOnlySpan<char> mark)
    {
        if (arabic.Length > 0)
        {
            KeepSpace(arabic);
            neutrals.Insert(0, mark);
        }
        else
        {
            (isInLatin ? line : neutrals).Append(mark);
        }
    }

    void KeepSpace(StringBuilder into)
    {
        if (arabicHasSpace)
            into.Append(' ');
        arabicHasSpace = false;
    }

    void FlushArabic()
    {
        if (arabic.Length > 0)
            line.Append(VisualText.Of(arabic.ToString(), isRightToLeft: true));
        arabic.Clear();
    }

    static void Take(StringBuilder from, StringBuilder into)
    {
        into.Append(from);
        from.Clear();
    }
}
