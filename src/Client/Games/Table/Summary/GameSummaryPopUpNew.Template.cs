/*
 * Builds the tree of the game summary and the component that fills it. The parts are created first
 * and kept in the component's fields; Build then joins the buttons into one container, and Arrange
 * hangs everything into the panel from top to bottom. The two blocks for rows stay empty here, as
 * RenderRows fills them when the popup is enabled.
 */
using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.GameSummaryPopUpNew>("Prefabs/Popups/Games/All/GameSummaryNew")]

namespace Quorzel;

sealed partial class GameSummaryPopUpNew : ITemplate
{
    public static SceneObject Build()
    {
        var summary = new GameSummaryPopUpNew
        {
            background = new Image { Color = SKColors.Black },
            header = new SummaryHeader(),
            nextGamePlayers = new Badge("Count"),
            playButton = new GenericButton("PlayAgain") { Surface = Theme.Buttons.Play, Type = Theme.Headline2, Term = "ingame.popup.play_again" },
            challengePageButton = new GenericButton("ChallengePage") { Surface = Theme.Buttons.Green, Term = "game_event.challenge_page" },
            homeButton = new GenericButton("Home") { Surface = Theme.Buttons.Outline, Icon = "home", Term = "ingame.popups.to_home", Height = Theme.ButtonHeight.Medium, Type = Theme.ButtonM },
            quickChatButton = new GenericButton("QuickChat") { Surface = Theme.Buttons.SolidGrey, Icon = "chat", Term = "chat.quick_chat", Height = Theme.ButtonHeight.Medium, Type = Theme.ButtonM },
            titleTeamUpperContainerText = Winners(),
            titleTeamLowerContainerText = Winners(),
            uppperContainer = Block("Upper"),
            lowerContainer = Block("Lower"),
            mainContainer = new PopupPanel("Main", "trophy"),
        };
        // The button makes its own label, so the text is looked up in its tree. This relies on a
        // child named "Label"; without one, building the popup throws.
        summary.playTerm = summary.playButton.Object.Find("Label")!.Get<LocalizedText>()!;
        summary.playButton.Children.Add(summary.nextGamePlayers);
        // Set after the initializer because its children are themselves parts of the summary, and
        // before Arrange, which adds it to the panel.
        summary.buttonContainer = new SceneObject("Buttons")
        {
            Components = { new VerticalGroup { Spacing = Theme.Space.BetweenBlocks, ExpandsWidth = true } },
            Children = { summary.playButton, summary.challengePageButton, PopupPanel.Buttons(summary.homeButton, summary.quickChatButton) },
        };
        Arrange(summary);
        var popup = new SceneObject("GameSummaryNew") { Components = { summary.background, summary }, Children = { summary.mainContainer } };
        popup.Transform.Fill();
        return popup;
    }

    /// <summary>The panel's size is fixed, so the rows share what header and buttons leave.</summary>
    static void Arrange(GameSummaryPopUpNew summary)
    {
        var panel = summary.mainContainer;
        panel.Corner.ActiveSelf = false;
        // The height is set by AnimateOpening, 1370 in portrait and 980 otherwise. A fitter still
        // ruling it would shrink the panel to its content and leave the spacers nothing to fill.
        panel.Object.Get<ContentFitter>()!.Height = Fit.None;
        panel.Group.Spacing = Theme.Space.BetweenBlocks;
        panel.Children.Add(summary.header);
        // This spacer and the one below the lower block have the same flexible height, so they
        // share the free space equally: of 200 left over, each takes 100, and the rows stay in the
        // middle.
        panel.Children.Add(Space());
        panel.Children.Add(summary.titleTeamUpperContainerText);
        panel.Children.Add(summary.uppperContainer);
        panel.Children.Add(summary.titleTeamLowerContainerText);
        panel.Children.Add(summary.lowerContainer);
        panel.Children.Add(Space());
        panel.Children.Add(summary.buttonContainer);
    }

    static SceneObject Space() => new("Space") { Components = { new LayoutElement { FlexibleHeight = 1 } } };

    /// <summary>
    /// Called once for each block, as the two titles are separate objects that RenderHeader
    /// switches on and off independently.
    /// </summary>
    static SceneObject Winners() => new("Winners")
    {
        Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = 12 }, new ReadingOrder() },
        Children =
        {
            new Icon("crown", Theme.Brass, Theme.IconSize.Small),
            new SceneObject("Text") { Components = { Theme.Title3.Label(Theme.Brass), new LocalizedText { Term = "game_summary.winners" } } },
        },
    };

    static SceneObject Block(string name) =>
        new(name) { Components = { new VerticalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true } } };
}
