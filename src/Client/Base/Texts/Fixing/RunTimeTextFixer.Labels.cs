namespace Quorzel;

public static partial class RunTimeTextFixer
{
    /// <summary>
    /// Shows a text at the label's present width. What others have written goes through <see cref="RichText.Escape"/>
    /// first, so that only our own tags count.
    /// </summary>
    public static void Fix(RichLabel? label, string text, bool fixAlignment = false)
    {
        if (label == null)
            return;
        if (fixAlignment)
            FixAlignment(label, text);
        Show(label, text);
    }

    /// <summary>Aligns by the language of the interface, whatever the text's.</summary>
    public static void FixWithLanguageDir(RichLabel? label, string text)
    {
        if (label == null)
            return;
        ForceFixAlignment(label);
        Show(label, text);
    }

    public static void Fix(Label? label, string text, bool fixAlignment = false)
    {
        if (label == null)
            return;
        if (fixAlignment)
            FixAlignment(label, text);
        label.Text = FixLinesWithoutLink(label, text);
    }

    public static void FixWithLanguageDir(Label? label, string text)
    {
        if (label == null)
            return;
        ForceFixAlignment(label);
        label.Text = FixLinesWithoutLink(label, text);
    }

    /// <summary>Fixes the text a frame later, when the label has its size.</summary>
    public static IEnumerator<Wait> FixTiming(RichLabel label, string text, bool fixAlignment = false)
    {
        label.Text = text;
        yield return Wait.NextFrame;
        Fix(label, text, fixAlignment);
    }

    public static IEnumerator<Wait> FixTimingWithLanguageDir(RichLabel label, string text)
    {
        label.Text = text;
        yield return Wait.NextFrame;
        FixWithLanguageDir(label, text);
    }

    /// <summary>For what is being typed: links stay as they are.</summary>
    public static void FixInputAtRuntime(RichLabel label, string text, bool fixAlignment = false)
    {
        if (fixAlignment)
            FixAlignment(label, text);
        label.Text = FixMyText(text) ? FixLinesWithoutLink(label, AddSpaceBetweenEmojis(text)) : text;
    }

    /// <summary>Begins at the side from which the first letter or digit is read.</summary>
    public static void FixAlignment(TextLabel label, string text)
    {
        if (text != "" || label is Label)
            label.Alignment = IsEnglishWord(text) ? TextAlignment.MiddleLeft : TextAlignment.MiddleRight;
    }

    public static void ForceFixAlignment(TextLabel label) =>
        label.Alignment = I18n.CurrentFamilyLanguage() == "en" ? TextAlignment.MiddleLeft : TextAlignment.MiddleRight;

    static void Show(RichLabel label, string text)
    {
        text = LetterMarks.Thin(text);
        if (DeepLinking.HasALink(text))
            label.Text = FixLinesWithDeepLink(label, AddSpaceBetweenEmojis(text));
        else if (FixMyText(text))
            label.Text = FixLinesWithoutLink(label, AddSpaceBetweenEmojis(text));
        else
            label.Text = text;
    }
}
