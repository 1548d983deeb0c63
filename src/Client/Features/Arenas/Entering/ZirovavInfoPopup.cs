using Quorzel.Interface;

[assembly: Template<Quorzel.ZirovavInfoPopup>("Zirovav/Prefabs/ZirovavInfoPopup")]

namespace Quorzel;

/// <summary>What an arena is, in a few words. Links may open it.</summary>
sealed class ZirovavInfoPopup : Component, ITemplate
{
    const int LineLength = 45;

    public required Label titleText { get; init; }
    public required Label infoText { get; init; }

    public static SceneObject Build()
    {
        var popup = new ZirovavInfoPopup { titleText = Theme.Headline1.Label(Theme.BrassLight), infoText = Theme.Body1.Label(Theme.Ivory) };
        return new PopupPanel("ArenaInfo", "info")
        {
            Components = { popup },
            Children =
            {
                new SceneObject("Title") { Components = { popup.titleText } },
                PopupPanel.Field("Body", new Words("Info", popup.infoText, atStart: true)),
            },
        };
    }

    protected override void WhenStarted() =>
        (titleText.Text, infoText.Text) = (I18n.T("zirovav.info.title"), I18n.T("zirovav.info.body", LineLength));
}
