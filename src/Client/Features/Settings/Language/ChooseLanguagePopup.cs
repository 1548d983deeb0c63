using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Lets the player choose the language of the interface, which begins the application again.</summary>
public sealed partial class ChooseLanguagePopup : GenericPopupRenderer
{
    const int MostInShortList = 4;
    const int MostWithoutScrolling = 7;
    const float RowHeight = 130,
        ListMargin = 50,
        FullHeight = 1040;
    const double SecondsBetweenClicks = 0.5;

    public SceneObject? upTo4Container;
    public SceneObject? scrollView;
    public SceneObject? scrollContainer;

    /// <summary>The hidden row that the others are copies of.</summary>
    public ChooseLanguagePanel? languagePanel;
    public Button? confirmButton;
    public LayoutElement? scrollViewLayoutElement;
    public ScrollView? scrollRect;

    /// <summary>The name of what was chosen; until then the code of the present language.</summary>
    string choosenLanguage = "";
    string defaultLanguage = "";
    double clickedAt = double.NegativeInfinity;

    public string ChoosenLanguage
    {
        set => choosenLanguage = value;
    }

    public void RenderContainer(IReadOnlyCollection<string> languages, string selectedLanguage)
    {
        var scrolls = languages.Count > MostInShortList;
        upTo4Container!.SetActive(!scrolls);
        scrollView!.SetActive(scrolls);
        var container = scrolls ? scrollContainer! : upTo4Container;
        var group = container.Get<ToggleGroup>()!;
        foreach (var language in languages)
            languagePanel!.Object.Copy(container).Get<ChooseLanguagePanel>()!.Render(group, language, language == selectedLanguage);
        if (scrolls)
            FitList(languages.Count);
    }

    protected override void WhenStarted()
    {
        defaultLanguage = choosenLanguage = I18n.Locale();
        RenderContainer([.. I18n.Languages], I18n.CurrentLanguage);
        confirmButton!.Clicked.AddListener(Confirm);
    }

    void FitList(int rows)
    {
        var isTooLong = rows > MostWithoutScrolling;
        scrollRect!.Enabled = isTooLong;
        scrollViewLayoutElement!.PreferredHeight = isTooLong ? FullHeight : rows * RowHeight + ListMargin;
    }

    void Confirm()
    {
        if (Time.SinceStart - clickedAt < SecondsBetweenClicks)
            return;
        clickedAt = Time.SinceStart;
        if (choosenLanguage != defaultLanguage)
            I18n.ChangeLanguage(choosenLanguage);
    }
}
