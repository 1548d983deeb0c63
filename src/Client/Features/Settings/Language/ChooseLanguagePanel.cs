namespace Quorzel;

/// <summary>A language in the list.</summary>
public sealed class ChooseLanguagePanel : Component
{
    public Toggle? panelToggle;
    public Label? text;
    public ChooseLanguagePopup? chooseLanguagePopup;

    public void Render(ToggleGroup group, string language, bool isOn)
    {
        Object.SetActive(true);
        panelToggle!.Group = group;
        panelToggle.IsOn = isOn;
        panelToggle.ValueChanged.AddListener(_ => chooseLanguagePopup!.ChoosenLanguage = language);
        text!.Text = RunTimeTextFixer.Fix(OwnName(language));
    }

    /// <summary>Whoever is lost in a foreign language looks for their own by the name that it has there.</summary>
    static string OwnName(string language)
    {
        var term = "languages." + language.ToLowerInvariant();
        return I18n.TermExists(term) ? I18n.TFixer(term) : language;
    }
}
