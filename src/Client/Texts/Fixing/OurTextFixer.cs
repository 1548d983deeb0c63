namespace Quorzel;

/// <summary>Fixes the label on its object whenever somebody sets another text, or the label another width.</summary>
public sealed class OurTextFixer : Component
{
    public enum TypeOfFix
    {
        Fix,
        /// <summary>Aligns by the language of the interface.</summary>
        FixWithLanguageDir,
    }

    enum TypeOfText { Rich, Plain }

    public TypeOfFix typeOfFix;
    /// <summary>Looks for another text in the frame's ordinary steps, not in the late ones.</summary>
    public bool useUpdate;
    /// <summary>Shows emoji codes, names between two colons, as pictures. For rich labels.</summary>
    public bool renderEmojis;
    /// <summary>Aligns by the text's first letter or digit.</summary>
    public bool fixAlignment;
    public Label? currentText;
    public RichLabel? currentRichText;

    TypeOfText typeOfText;
    string currentTextStr = "";
    string initText = "";
    float fixedWidth;
    bool isTextFix, isEnabledBefore;

    /// <summary>The text before it was fixed.</summary>
    public string OriginalText => initText;

    TextLabel? Label => typeOfText == TypeOfText.Plain ? currentText : currentRichText;

    /// <summary>The font of a plain label in the language of the interface.</summary>
    public static Font SetupFont() =>
        Resources.Load<Font>(I18n.IsCurrentLangRTL() ? "Fonts/DroidKufi-Regular" : "Fonts/Lato-Regular") ?? Font.Default;

    public void SetupFontInEditMode(Font font)
    {
        if (currentText != null)
            currentText.Font = font;
    }

    public bool IsNormalText() => Object.Get<Label>() != null;

    public void UseFixAlignmentBasedOnLanguage(bool value) => typeOfFix = value ? TypeOfFix.FixWithLanguageDir : TypeOfFix.Fix;
}
