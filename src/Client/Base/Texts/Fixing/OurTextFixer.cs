namespace Quorzel;

/// <summary>Fixes the label on its object whenever somebody sets another text.</summary>
public sealed class OurTextFixer : TypedText
{
    public enum TypeOfFix
    {
        Fix,

        /// <summary>Aligns by the language of the interface.</summary>
        FixWithLanguageDir,
    }

    public TypeOfFix typeOfFix;

    /// <summary>Looks for another text in the frame's ordinary steps, not in the late ones.</summary>
    public bool useUpdate;

    /// <summary>Shows emoji that have pictures of our own, and codes, names between two colons, as pictures. For rich labels.</summary>
    public bool renderEmojis;

    /// <summary>Aligns by the text's first letter or digit.</summary>
    public bool fixAlignment;

    string currentTextStr = "";

    /// <summary>The text before it was fixed.</summary>
    public string OriginalText => Typed;

    /// <summary>The font of a plain label in the language of the interface.</summary>
    public static Font SetupFont() => Resources.Load<Font>(I18n.IsCurrentLangRTL() ? TextFonts.Arabic : TextFonts.Latin) ?? Font.Default;

    public void UseFixAlignmentBasedOnLanguage(bool value) => typeOfFix = value ? TypeOfFix.FixWithLanguageDir : TypeOfFix.Fix;

    protected override void WhenEnabled() => Watch();

    protected override void Step()
    {
        if (useUpdate)
            Watch();
    }

    protected override void LateStep()
    {
        if (!useUpdate)
            Watch();
    }

    protected override void Write(TextLabel label, string text)
    {
        if (label is RichLabel rich)
            WriteRich(rich, text);
        else
            WritePlain((Label)label, text);
        label.Color = label.Color.WithAlpha(byte.MaxValue);
        currentTextStr = label.Text;
    }

    protected override string Pictured(string text) =>
        renderEmojis ? EmojisHandler.RenderEmojis(RunTimeTextFixer.RenderEmojis(text)) : text;

    void Watch()
    {
        if (Label is { } label && label.Text != currentTextStr)
            Show(label.Text);
    }

    void WriteRich(RichLabel label, string text)
    {
        if (typeOfFix == TypeOfFix.FixWithLanguageDir)
            RunTimeTextFixer.FixWithLanguageDir(label, text);
        else
            RunTimeTextFixer.Fix(label, text, fixAlignment);
        label.Text = Pictured(label.Text);
    }

    void WritePlain(Label label, string text)
    {
        if (typeOfFix == TypeOfFix.FixWithLanguageDir)
            RunTimeTextFixer.FixWithLanguageDir(label, text);
        else
            RunTimeTextFixer.Fix(label, text, fixAlignment);
    }
}
