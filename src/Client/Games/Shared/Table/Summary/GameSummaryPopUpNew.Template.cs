using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.GameSummaryPopUpNew>("Prefabs/Popups/Games/All/GameSummaryNew")]

namespace Quorzel;

sealed partial class GameSummaryPopUpNew : ITemplate
{
    const float TitleHeight = 56;

    public static SceneObject Build()
    {
        var summary = new GameSummaryPopUpNew
        {
            background = new Image { Color = SKColors.Black },
            header = new SummaryHeader(),
            nextGamePlayers = new Badge("Count"),
            playButton = new GenericButton("PlayAgain") { Surface = Theme.Buttons.Play, Type = Theme.Headline2, Term = "ingame.popup.play_again" },
            challengePageButton = new GenericButton("ChallengePage") { Surface = Theme.Buttons.Green, Term = "game_event.challenge_page" },
            homeButton = new GenericButton("Home") { Surface = Theme.Buttons.Outline, Icon = "home", Term = "ingame.popups.to_home", Height = TableLayout.Current.IsWide ? Theme.ButtonHeight.Large : Theme.ButtonHeight.Medium, Type = Theme.ButtonM },
            quickChatButton = new GenericButton("QuickChat") { Surface = Theme.Buttons.SolidGrey, Icon = "chat", Term = "chat.quick_chat", Height = Theme.ButtonHeight.Medium, Type = Theme.ButtonM },
            titleTeamUpperContainerText = Winners(),
            titleTeamLowerContainerText = Winners(),
            uppperContainer = Block("Upper"),
            lowerContainer = Block("Lower"),
            mainContainer = new PopupPanel("Main", SummaryHeader.Icon),
        };
        summary.playTerm = summary.playButton.Object.Find("Label")!.Get<LocalizedText>()!;
        summary.playButton.Children.Add(summary.nextGamePlayers);
        var popup = new SceneObject("GameSummaryNew") { Components = { summary.background, summary }, Children = { summary.mainContainer } };
        popup.Transform.Fill();
        summary.panels = Entries.Enter<SummaryPanel>(popup, summary.ShowPanels);
        Arrange(summary, TableLayout.Current.IsWide);
        return popup;
    }

    /// <summary>The panel's size is fixed, so the rows share what header and buttons leave. Wide tables have both sides next to each other.</summary>
    static void Arrange(GameSummaryPopUpNew summary, bool isWide)
    {
        var upper = Side(summary.titleTeamUpperContainerText, summary.uppperContainer, isWide);
        var lower = Side(summary.titleTeamLowerContainerText, summary.lowerContainer, isWide);
        var others = PopupPanel.Buttons(summary.homeButton, summary.quickChatButton);
        summary.buttonContainer = InLine("Buttons", isWide, summary.playButton, summary.challengePageButton, others);

        var panel = summary.mainContainer;
        panel.Corner.ActiveSelf = false;
        panel.Object.Get<ContentFitter>()!.Height = Fit.None;
        panel.Group.Spacing = Theme.Space.BetweenBlocks;
        SceneObject[] parts =
            [summary.header, Space(), InLine("Teams", isWide, upper, lower), .. summary.panels.Select(entry => entry.Place), Space(), summary.buttonContainer];
        foreach (var part in parts)
            panel.Children.Add(part);
    }

    static SceneObject InLine(string name, bool isWide, params ReadOnlySpan<SceneObject> parts)
    {
        LinearGroup group = isWide ? new HorizontalGroup { Alignment = Alignment.UpperCenter } : new VerticalGroup();
        (group.Spacing, group.ExpandsWidth) = (Theme.Space.BetweenBlocks, true);
        var line = new SceneObject(name) { Components = { group, new ReadingOrder() } };
        foreach (var part in parts)
        {
            if (isWide)
                part.GetOrAdd<LayoutElement>().PreferredWidth = 0;
            line.Children.Add(part);
        }
        return line;
    }

    /// <param name="keepsTitleRoom">So that both sides begin at the same height, whichever has the title.</param>
    static SceneObject Side(SceneObject title, SceneObject rows, bool keepsTitleRoom)
    {
        if (keepsTitleRoom)
            title = new SceneObject("Title") { Components = { new VerticalGroup { ExpandsWidth = true }, new LayoutElement { MinHeight = TitleHeight } }, Children = { title } };
        return new SceneObject("Side")
        {
            Components = { new VerticalGroup { Spacing = Theme.Space.BetweenBlocks, ExpandsWidth = true } },
            Children = { title, rows },
        };
    }

    static SceneObject Space() => new("Space") { Components = { new LayoutElement { FlexibleHeight = 1 } } };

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
