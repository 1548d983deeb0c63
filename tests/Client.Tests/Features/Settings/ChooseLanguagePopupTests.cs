/*
 * Builds the popup that picks a language on a bare canvas and checks two things: how its list is
 * laid out for a given number of languages, and when a confirmed choice raises
 * I18n.LanguageChanged. Both tests go through Show, which imports the texts before it builds the
 * popup, since the rows follow the imported languages.
 */
namespace Quorzel.Client.Tests.Texts;

public class ChooseLanguagePopupTests : IDisposable
{
    readonly ClientHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Needs at least 2, for Arabic and English are fixed and the rest are numbered from 3: with 4
    /// the header ends in "Language 3 [l3],Language 4 [l4]".
    /// </summary>
    ChooseLanguagePopup Show(int languages)
    {
        var others = Enumerable.Range(3, languages - 2).Select(number => $",Language {number} [l{number}]");
        I18n.ImportCSV("Key,Type,Desc,Arabic [ar],English [en]" + string.Concat(others));
        var canvas = Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() } });
        var popup = new Template("ChooseLanguagePopup", ChooseLanguagePopup.Build).Create(canvas);
        host.Frames(2);
        return popup.Get<ChooseLanguagePopup>()!;
    }

    /// <summary>
    /// A height of 0 means that the plain container is shown in place of the scroll view, so no
    /// size is compared then.
    /// </summary>
    [Theory]
    [InlineData(4, 0, false)]
    [InlineData(6, 830, false)]
    [InlineData(9, 1040, true)]
    public void A_long_list_scrolls(int languages, float height, bool scrolls)
    {
        var popup = Show(languages);
        Assert.Equal(languages, popup.Object.GetAllInChildren<ChooseLanguagePanel>().Count);
        Assert.Equal(height > 0, popup.scrollView!.IsActive);
        Assert.Equal(height == 0, popup.upTo4Container!.IsActive);
        if (height > 0)
            Assert.Equal((height, scrolls), (popup.scrollView.Transform.Size.Y, popup.scrollRect!.Enabled));
    }

    [Fact]
    public void Only_another_language_begins_the_application_again()
    {
        var restarts = 0;
        I18n.LanguageChanged.Add(() => restarts++);
        var popup = Show(2);
        var rows = popup.Object.GetAllInChildren<ChooseLanguagePanel>();
        Assert.True(rows[0].panelToggle!.IsOn);
        host.Click("Confirm");
        host.Seconds(1);
        Assert.Equal(0, restarts);
        host.Click(rows[1].Object);
        Assert.False(rows[0].panelToggle!.IsOn);
        host.Click("Confirm");
        // A second click on the button must not count again: restarts stays at 1.
        host.Click("Confirm");
        Assert.Equal((1, "English"), (restarts, I18n.CurrentLanguage));
    }
}
