namespace Quorzel;

/// <summary>Builds the form in which a line is drawn, character by character as it was typed.</summary>
abstract class DirectedLine
{
    public void Add(ReadOnlySpan<char> character)
    {
        if (char.IsWhiteSpace(character[0]))
            AddSpace();
        else if (RunTimeTextFixer.HasArabicCharacters(character[0]))
            AddArabic(character);
        else if (RunTimeTextFixer.HasEnglishCharacters(character[0]))
            AddLatin(character);
        else
            AddNeutral(character);
    }

    public abstract override string ToString();

    protected abstract void AddSpace();
    protected abstract void AddArabic(ReadOnlySpan<char> letter);
    protected abstract void AddLatin(ReadOnlySpan<char> letter);
    protected abstract void AddNeutral(ReadOnlySpan<char> mark);
}
