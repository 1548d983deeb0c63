using Quorzel.Interface;

[assembly: Template<Quorzel.TreasureHunts.TreasureHuntList>("TreasureHunt/TreasureHuntList")]

namespace Quorzel.TreasureHunts;

/// <summary>The card of one hunt. It leads there, or first to the choice of a game.</summary>
sealed class TreasureHuntBox : Component
{
    MiniTreasureHunt treasureHunt = new();

    public required Image Picture { get; set; }
    public required EventCountdown Countdown { get; set; }
    public required SceneObject levelsContainer { get; init; }
    public required Label levelText { get; init; }
    public required ProgressBar Progress { get; init; }
    public required GenericButton tutorialButton { get; init; }

    public static SceneObject Build()
    {
        var (levels, bar, tutorial) = (Theme.Title3.Label(Theme.Ivory), new ProgressBar("Bar"), new IconButton("Tutorial", "help"));
        levels.Wraps = false;
        var progress = new Row("Levels", Theme.Space.BetweenTargets)
        {
            Children = { new Icon("flag", Theme.Brass), bar, new Words("Text", levels) },
        };
        (tutorial.Transform.AnchorMin, tutorial.Transform.AnchorMax, tutorial.Transform.AnchoredPosition) = (
            new(0.5f, 1),
            new(0.5f, 1),
            new(0, -72)
        );
        tutorial.Components.Add(new LayoutElement { IgnoresLayout = true });
        var box = new TreasureHuntBox
        {
            Picture = null!,
            Countdown = null!,
            levelsContainer = progress,
            levelText = levels,
            Progress = bar,
            tutorialButton = tutorial,
        };
        (var card, box.Picture, box.Countdown) = EventCard.Build("TreasureHunt", progress, box);
        card.Children.Add(tutorial);
        return card;
    }

    public void RenderTreasureBox(MiniTreasureHunt hunt)
    {
        treasureHunt = hunt;
        EventCard.Load(hunt.index_image, Picture);
        Countdown.StartCountdown(hunt.starts_at, hunt.ends_at);
        levelsContainer.SetActive(hunt.competition_road_user is not null);
        if (hunt.competition_road_user is { } user)
        {
            levelText.Text = $"{user.level} / {user.number_of_levels}";
            Progress.Component.SetFill(user.level, Math.Max(1, user.number_of_levels), showText: false, animate: false);
        }
        tutorialButton.Object.SetActive(!string.IsNullOrEmpty(hunt.tutorial_link));
        tutorialButton.Component.OnClick(() => WebView.LoadUrl(hunt.tutorial_link!, ""));
        var button = Object.Get<Button>()!;
        button.Clicked.RemoveAll();
        button.Clicked.AddListener(GoToEvent);
    }

    public void GoToEvent() => TreasureHuntActions.GetTreasureHunt(treasureHunt.id, () =>
        {
            if (!treasureHunt.single_game_module && string.IsNullOrEmpty(treasureHunt.competition_road_user?.selected_game_module))
                TreasureHuntLBHelper.ShowChooseGameModule();
            else
                OurSceneManager.GoToScene("InTreasureHunt");
        });
}

/// <summary>The elder list of hunts alone. <see cref="AllEvents"/> has taken its place.</summary>
sealed class TreasureHuntList : Component, ITemplate
{
    public required EventSections Sections { get; init; }

    public static SceneObject Build()
    {
        var sections = new EventSections("Hunts");
        return new("TreasureHuntList")
        {
            Transform = { Size = new(Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, UprightCanvas.Shortest) },
            Components = { new TreasureHuntList { Sections = sections } },
            Children = { sections },
        };
    }

    protected override void WhenEnabled() =>
        TreasureHuntActions.GetTreasureHunts(state =>
        {
            if (this == null)
                return;
            Sections.Clear();
            foreach (var hunt in state.GetState<TreasureHuntState>().MiniTreasureHunts ?? [])
            {
                var card = TreasureHuntBox.Build();
                Sections.Add(card, hunt.starts_at, hunt.finished);
                card.Get<TreasureHuntBox>()!.RenderTreasureBox(hunt);
            }
        });
}
