using Quorzel.Interface;

namespace Quorzel;

/// <summary>Tells in one sentence how a game has ended, before the summary comes. It lies in the <see cref="PreSummaryPopUp"/>.</summary>
public abstract class EndingPopup : Component
{
    public Button continueButton { get; private set; } = null!;
    public LocalizedText text { get; private set; } = null!;

    public void Init(string term) => text.Term = term;

    /// <summary>The popup that it lies in ends with it.</summary>
    public void Continue()
    {
        Object.Parent?.SetActive(false);
        Object.Destroy();
    }

    /// <param name="usual">What it says until it is told.</param>
    protected static SceneObject Build<T>(string usual)
        where T : EndingPopup, new()
    {
        var text = TablePopup.Text(usual);
        var onwards = new GenericButton("Continue") { Surface = Theme.Buttons.Green, Term = "continue" };
        var panel = TablePopup.Panel(typeof(T).Name);
        panel.Components.Add(new T { continueButton = onwards.Button, text = text.Get<LocalizedText>()! });
        panel.Children.Add(text);
        panel.Children.Add(onwards);
        return panel;
    }

    protected override void WhenStarted() => continueButton.Clicked.AddListener(Continue);

    protected override void WhenEnabled() => GameStore.gameModule?.PlayGameSound("game_conclusion", false, 0);
}
