using Quorzel.Interface;

[assembly: Template<Quorzel.TreasureHunts.InTreasureHunt>("Scenes/InTreasureHunt")]

namespace Quorzel.TreasureHunts;

sealed partial class InTreasureHunt : ITemplate
{
    const float BelowHeader = 172,
        NoteHeight = 52;

    internal RoadView Road { get; private init; } = null!;
    internal ChartWay Way { get; private init; } = null!;
    internal SceneObject levelsContent { get; private init; } = null!;
    internal EventGameCard GameCard { get; private init; } = null!;
    internal Label Progress { get; private init; } = null!;
    internal EventCountdown countdown { get; private init; } = null!;
    internal TreasureHuntPrizes treasureHuntPrizes { get; private init; } = null!;
    internal GenericButton joinButton { get; private init; } = null!;
    internal LocalizedText JoinText { get; private init; } = null!;
    internal LocalizedText Note { get; private init; } = null!;
    internal AdvertsForLevel Adverts { get; private init; } = null!;

    public static SceneObject Build()
    {
        var (road, prizes, join, info, feedback) = (
            RoadView.Build(Ground()),
            TreasureHuntPrizes.Build(),
            new GenericButton("Join")
            {
                Surface = Theme.Buttons.Play,
                Type = Theme.Headline1,
                Term = "treasure_hunt.play",
                Height = 144,
                Radius = Theme.Radius.Panel,
            },
            new IconButton("Info", "info"),
            new IconButton("Feedback", "feedback")
        );
        var (time, progress) = (Theme.Body2_Bold.Label(Theme.Ivory), Theme.Title2.Label(Theme.BrassLight));
        time.Wraps = progress.Wraps = false;
        var screen = new InTreasureHunt
        {
            Road = road.Get<RoadView>()!,
            Way = new() { Color = new(0xFFB5273F), TakesRays = false },
            levelsContent = new("Levels"),
            countdown = new() { text = time },
            Progress = progress,
            treasureHuntPrizes = prizes.Get<TreasureHuntPrizes>()!,
            joinButton = join,
            JoinText = join.Object.GetInChildren<LocalizedText>()!,
            Note = new(),
            Adverts = new(),
            GameCard = EventGameCard
                .Build("treasure_hunt.each_level", new Words("Progress", progress), info, feedback)
                .Get<EventGameCard>()!,
        };
        var way = new SceneObject("Way") { Components = { screen.Way } };
        way.Transform.Fill();
        screen.levelsContent.Transform.Fill();
        screen.Road.Content.Children.Add(way);
        screen.Road.Content.Children.Add(screen.levelsContent);
        info.Clicked.AddListener(DisplayInfo);
        feedback.Clicked.AddListener(screen.DisplayFeedbackPopup);
        road.Children.Add(
            new("Time")
            {
                Transform =
                {
                    AnchorMin = new(0.5f, 1),
                    AnchorMax = new(0.5f, 1),
                    Pivot = new(0.5f, 1),
                    AnchoredPosition = new(0, -20),
                },
                Components =
                {
                    new RoundedImage
                    {
                        Color = Theme.Night.WithAlpha(200),
                        Radius = Corners.Pill,
                        TakesRays = false,
                    },
                    new HorizontalGroup { Padding = new(Theme.Space.Inside, 14), Alignment = Alignment.MiddleCenter },
                    new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
                },
                Children = { new Words("Text", time) { Components = { screen.countdown } } },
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
                    Children = { screen.GameCard.Object },
                },
                road,
                new Column("Foot", Theme.Space.BetweenTargets)
                {
                    Padding = new(Theme.Space.ScreenMargin, Theme.Space.ScreenMargin, 20, 24),
                    ExpandsWidth = true,
                    Components = { new InColumn() },
                    Children =
                    {
                        join,
                        new SceneObject("Note")
                        {
                            Components =
                            {
                                Theme.Body2.Label(Theme.Mist),
                                screen.Note,
                                new LayoutElement { Height = NoteHeight },
                            },
                        },
                    },
                },
                prizes,
            },
        };
        panel.Transform.Fill();
        return new("InTreasureHunt") { Components = { screen, screen.Adverts, new InTreasureHuntRouteRenderer() }, Children = { panel } };
    }

    static SceneObject Ground()
    {
        // What lies lower is out of sight where there is less room.
        const float height = 1756;
        return new("Ground")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
                SizeDelta = new(0, height),
            },
            Components =
            {
                new Image { Sprite = Resources.Load<Sprite>("Roads/chart"), TakesRays = false },
            },
        };
    }
}

/// <summary>A hunt by the number in its route.</summary>
sealed class InTreasureHuntRouteRenderer : InEventRouteRenderer
{
    public override long PlaceId => UniduxWrapper.State.GetState<TreasureHuntState>().currentTreasureHunt?.id ?? 0;

    public override void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters)
    {
        if (moduleId is { } id)
            TreasureHuntActions.GetTreasureHunt(id, () => InTreasureHunt.Instance?.Render());
    }
}
