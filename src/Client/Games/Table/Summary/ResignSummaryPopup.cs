/*
 * Shows a line of text and a button to go on. Build gives the component the same button and text
 * that it hangs into the panel, so Init can replace the default term and WhenStarted can attach
 * Continue to the click.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.ResignSummaryPopup>(Quorzel.ResignSummaryPopup.Path)]

namespace Quorzel;

/// <summary>Tells who has given up, before the summary comes.</summary>
public sealed class ResignSummaryPopup : Component, ITemplate
{
    internal const string Path = "Prefabs/Popups/Games/ResignSummaryPopup";

    public required Button continueButton { get; init; }
    public required LocalizedText text { get; init; }

    public static SceneObject Build()
    {
        var text = TablePopup.Text("ingame.resign_you_from_the_game");
        var onwards = new GenericButton("Continue") { Surface = Theme.Buttons.Green, Term = "continue" };
        var panel = TablePopup.Panel("ResignSummaryPopup");
        panel.Components.Add(new ResignSummaryPopup { continueButton = onwards.Button, text = text.Get<LocalizedText>()! });
        panel.Children.Add(text);
        panel.Children.Add(onwards);
        return panel;
    }

    public void Init(string resignTerm) => text.Term = resignTerm;

    /// <summary>The popup that it lies in ends with it.</summary>
    public void Continue()
    {
        // The parent is switched off, not destroyed, and may be missing. It comes first, while
        // this object still hangs below it.
        Object.Parent?.SetActive(false);
        Object.Destroy();
    }

    protected override void WhenStarted() => continueButton.Clicked.AddListener(Continue);

    protected override void WhenEnabled() => GameStore.gameModule?.PlayGameSound("game_conclusion", false, 0);
}
