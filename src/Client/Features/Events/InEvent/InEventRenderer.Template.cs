using Quorzel.Interface;

[assembly: Template<Quorzel.InEventRenderer>("Scenes/InEvent")]

namespace Quorzel;

public sealed partial class InEventRenderer : ITemplate
{
    const float BelowHeader = 172,
        NoteHeight = 56,
        SkyHeight = Theme.Space.TouchTarget + 48,
        PillHeight = 80;

    public static SceneObject Build()
    {
        var (hearts, wins, prizes, levels) = (
            GameEventLivesStatus.Build(EventFigures.FigureSize),
            GameEventWinStatus.Build(EventFigures.FigureSize),
            GameEventPrizes.Build(),
            GameEventLevelsController.Build()
        );
        var time = Theme.Body2_Bold.Label(Theme.Ivory);
        time.Wraps = false;
        var screen = new InEventRenderer
        {
            gameEventLivesStatus = hearts.Get<GameEventLivesStatus>()!,
            gameEventWinStatus = wins.Get<GameEventWinStatus>()!,
            Prizes = prizes.Get<GameEventPrizes>()!,
            Levels = levels.Get<GameEventLevelsController>()!,
            countdown = new() { text = time },
            HeartsLeft = Theme.Title3.Label(Theme.Ivory),
            WinsLeft = Theme.Title3.Label(Theme.Ivory),
            Note = new(),
            leaderboardButton = new IconButton("Leaderboard", "leaderboard"),
            tutorialButton = new IconButton("Tutorial", "help"),
            LeaderboardHint = new("RankingHint", TooltipDir.TooltipBottom) { Term = "game_event.ranking_hint" },
            RankingEnds = new() { Term = "game_event.ranking_ends" },
        };
        screen.leaderboardButton.Children.Add(screen.LeaderboardHint);
        foreach (
            var (step, surface, term) in (ReadOnlySpan<(NextStep, Surface, string)>)
                [
                    (NextStep.NotReady, Theme.Buttons.Grey, "game_event.button.not_ready"),
                    (NextStep.ChooseGame, Theme.Buttons.Play, "game_event.button.choose_game"),
                    (NextStep.Join, Theme.Buttons.Play, "game_event.button.join"),
                    (NextStep.Play, Theme.Buttons.Play, "game_event.button.play_level"),
                    (NextStep.RenewLives, Theme.Buttons.Play, "game_event.button.renew_lives"),
                    (NextStep.Retake, Theme.Buttons.Play, "game_event.button.retake"),
                ]
        )
            screen.buttons[step] = new(step.ToString())
            {
                Surface = surface,
                Type = Theme.Headline1,
                Term = term,
                Height = 144,
                Radius = Theme.Radius.Panel,
                Object = { ActiveSelf = false },
            };
        screen.buttons[NextStep.RenewLives].Icon = "eye";
        screen.GameCard = EventGameCard
            .Build(
                "game_event.each_game",
                new IconButton("Info", "info") { Clicked = { screen.ShowInfo } },
                new IconButton("Feedback", "feedback") { Clicked = { screen.ShowFeedback } }
            )
            .Get<EventGameCard>()!;
        screen.GameCard.Row.Clicked.AddListener(screen.ShowInfo);
        levels.Children.Add(screen.Sky(time));
        levels.Children.Add(screen.leaderboardWarning = Warning(screen.RankingEnds));
        var foot = new Column("Foot", Theme.Space.BetweenTargets)
        {
            Padding = new(Theme.Space.ScreenMargin, Theme.Space.ScreenMargin, 20, 24),
            ExpandsWidth = true,
            Components = { new InColumn() },
            Children = { screen.GameCard.Object },
        };
        foreach (var button in screen.buttons.Values)
            foot.Children.Add(button);
        foot.Children.Add(
            new("Note")
            {
                Components =
                {
                    Theme.Body2.Label(Theme.Mist),
                    screen.Note,
                    new LayoutElement { Height = NoteHeight },
                },
            }
        );
        var panel = new Column("Panel")
        {
            Padding = new(0, 0, BelowHeader, 0),
            ExpandsWidth = true,
            Children =
            {
                new Column("Head")
                {
                    Padding = new(Theme.Space.ScreenMargin, Theme.Space.ScreenMargin, 0, 20),
                    ExpandsWidth = true,
                    Components = { new InColumn() },
                    Children =
                    {
                        EventFigures.Panel(
                            hearts,
                            EventFigures.Words("HeartsLeft", "game_event.hearts", screen.HeartsLeft),
                            wins,
                            EventFigures.Words("WinsLeft", "game_event.wins", screen.WinsLeft)
                        ),
                    },
                },
                levels,
                foot,
                prizes,
            },
        };
        panel.Transform.Fill();
        return new("InEvent") { Components = { screen, new InEventRouteRenderer() }, Children = { panel } };
    }

    /// <summary>Below the time.</summary>
    static SceneObject Warning(LocalizedText ends)
    {
        var text = Theme.Body2_Bold.Label(Theme.Coral);
        text.Wraps = false;
        return new Row("RankingWarning")
        {
            Object = { ActiveSelf = false },
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
                AnchoredPosition = new(0, -SkyHeight),
                SizeDelta = new(0, PillHeight),
            },
            Padding = new(Theme.Space.ScreenMargin, 0),
            Components = { new InColumn() },
            Children = { Pill("Ends", text, ends) },
        };
    }

    static SceneObject Pill(string name, Label text, Component content) =>
        new(name)
        {
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night.WithAlpha(200),
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new HorizontalGroup { Padding = new(Theme.Space.Inside, 0), Alignment = Alignment.MiddleCenter },
                new LayoutElement { PreferredHeight = PillHeight },
            },
            Children = { new Words("Text", text) { Components = { content } } },
        };

    /// <summary>What stands above the road: the time, and who is ahead.</summary>
    SceneObject Sky(Label time)
    {
        var sky = new Row("Sky", Theme.Space.BetweenTargets)
        {
            Padding = new(Theme.Space.ScreenMargin, 24),
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
                SizeDelta = new(0, SkyHeight),
            },
            Components = { new InColumn() },
            Children =
            {
                Pill("Time", time, countdown),
                new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                tutorialButton,
                leaderboardButton,
            },
        };
        return sky;
    }
}
