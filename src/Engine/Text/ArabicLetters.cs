namespace Quorzel.Engine;

/// <summary>
/// Gives Arabic letters the form that their neighbours ask for, as characters of their own, for labels that draw
/// each character as given.
/// </summary>
public static class ArabicLetters
{
    const char Lam = 'ل';
    const char Tatweel = 'ـ';

    /// <summary>On one letter: a doubled one may have a vowel, too.</summary>
    const int MostMarks = 2;

    /// <param name="First">The isolated form; final, initial and medial follow it.</param>
    /// <param name="Count">4 joins on both sides, 2 only to the letter before, 1 to none.</param>
    readonly record struct Forms(char First, int Count);

    static readonly Dictionary<char, Forms> letters = BuildTable();

    /// <summary>Joins the letters of a text, which stays in the order of typing.</summary>
    /// <param name="keepsMarks">Else the marks above and below letters are left out.</param>
    public static string Join(string text, bool keepsMarks = false)
    {
        if (text.AsSpan().IndexOfAnyInRange('\u0600', '\u06FF') < 0)
            return text;
        text = Apart(text);
        if (keepsMarks && text.Any(IsMark))
            return JoinWithMarks(text);
        var source = text.Length <= 512 ? stackalloc char[text.Length] : new char[text.Length];
        source = source[..WithoutMarks(text, source)];
        var joined = source.Length <= 512 ? stackalloc char[source.Length] : new char[source.Length];
        var length = 0;
        var isJoined = false;
        for (var i = 0; i < source.Length; i++)
        {
            var letter = source[i];
            var next = i + 1 < source.Length ? source[i + 1] : '\0';
            if (letter == Lam && LamWith(next) is var pair and not '\0')
            {
                joined[length++] = (char)(pair + (isJoined ? 1 : 0));
                isJoined = false;
                i++;
                continue;
            }
            var joinsNext = JoinsNext(letter) && JoinsPrevious(next);
            joined[length++] = FormOf(letter, isJoined, joinsNext);
            isJoined = joinsNext;
        }
        return new(joined[..length]);
    }

    /// <summary>
    /// Arabic keyboards have a key for lam with alef, and some send the two as one joined letter. Apart, they join to
    /// the letter before, too.
    /// </summary>
    public static string Apart(string typed)
    {
        foreach (var alef in "آأإا")
            typed = typed.Replace(LamWith(alef).ToString(), $"{Lam}{alef}", StringComparison.Ordinal);
        return typed;
    }

    /// <summary>A letter with its marks takes the form that it would have without them.</summary>
    static string JoinWithMarks(string text)
    {
        var letters = Join(text);
        var joined = new System.Text.StringBuilder(text.Length);
        var (next, marks) = (0, 0);
        for (var i = 0; i < text.Length; i++)
        {
            if (IsMark(text[i]))
            {
                if (joined.Length > 0 && marks++ < MostMarks)
                    joined.Append(text[i]);
                continue;
            }
            marks = 0;
            // One character stands for lam and alef, even with a mark between them.
            if (
                next > 0
                && letters[next - 1] is >= '\uFEF5' and <= '\uFEFC'
                && text[i] is 'آ' or 'أ' or 'إ' or 'ا'
                && LastLetter(text, i) == Lam
            )
                continue;
            joined.Append(letters[next++]);
        }
        return joined.ToString();
    }

    static char LastLetter(string text, int before)
    {
        while (--before >= 0)
        {
            if (!IsMark(text[before]))
                return text[before];
        }
        return '\0';
    }

    static char FormOf(char letter, bool joinsPrevious, bool joinsNext)
    {
        // This letter has its initial and medial forms elsewhere.
        if (letter == 'ى' && joinsNext)
            return joinsPrevious ? '\uFBE9' : '\uFBE8';
        return letters.TryGetValue(letter, out var forms) ? (char)(forms.First + (joinsPrevious ? 1 : 0) + (joinsNext ? 2 : 0)) : letter;
    }

    /// <summary>The isolated form of lam with the alef behind it; the final form follows it.</summary>
    static char LamWith(char alef) =>
        alef switch
        {
            'آ' => '\uFEF5',
            'أ' => '\uFEF7',
            'إ' => '\uFEF9',
            'ا' => '\uFEFB',
            _ => '\0',
        };

    static bool JoinsNext(char letter) => letter is Tatweel or 'ى' || (letters.TryGetValue(letter, out var forms) && forms.Count == 4);

    static bool JoinsPrevious(char letter) => letter == Tatweel || (letters.TryGetValue(letter, out var forms) && forms.Count > 1);

    static int WithoutMarks(string text, Span<char> into)
    {
        var length = 0;
        foreach (var letter in text)
        {
            if (!IsMark(letter))
                into[length++] = letter;
        }
        return length;
    }

    internal static bool IsMark(char letter) =>
        letter
            is (>= '\u0610' and <= '\u061A')
                or (>= '\u064B' and <= '\u065F')
                or '\u0670'
                or (>= '\u06D6' and <= '\u06DC')
                or (>= '\u06DF' and <= '\u06E4')
                or '\u06E7'
                or '\u06E8'
                or (>= '\u06EA' and <= '\u06ED');

    static Dictionary<char, Forms> BuildTable()
    {
        var table = new Dictionary<char, Forms>();
        var form = '\uFE80';
        AddRow('ء', "12222424244444222244444444");
        AddRow('ف', "4444444224");
        // Letters of Persian, Urdu, Kurdish and their neighbours.
        foreach (
            var (letter, first, count) in new (char, char, int)[]
            {
                ('ٱ', '\uFB50', 2),
                ('ٹ', '\uFB66', 4),
                ('پ', '\uFB56', 4),
                ('چ', '\uFB7A', 4),
                ('ڈ', '\uFB88', 2),
                ('ڑ', '\uFB8C', 2),
                ('ژ', '\uFB8A', 2),
                ('ڤ', '\uFB6A', 4),
                ('ک', '\uFB8E', 4),
                ('ڭ', '\uFBD3', 4),
                ('گ', '\uFB92', 4),
                ('ں', '\uFB9E', 2),
                ('ھ', '\uFBAA', 4),
                ('ۀ', '\uFBA4', 2),
                ('ہ', '\uFBA6', 4),
                ('ۆ', '\uFBD9', 2),
                ('ۇ', '\uFBD7', 2),
                ('ۈ', '\uFBDB', 2),
                ('ۋ', '\uFBDE', 2),
                ('ی', '\uFBFC', 4),
                ('ې', '\uFBE4', 4),
                ('ے', '\uFBAE', 2),
                ('ۓ', '\uFBB0', 2),
            }
        )
            table[letter] = new(first, count);
        return table;

        // The forms of the basic letters lie one behind another in the order of the letters.
        void AddRow(char letter, string counts)
        {
            foreach (var digit in counts)
            {
                table[letter++] = new(form, digit - '0');
                form = (char)(form + digit - '0');
            }
        }
    }
}
