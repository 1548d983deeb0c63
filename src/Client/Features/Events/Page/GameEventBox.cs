using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The card of one event, which leads to it.</summary>
sealed class GameEventBox : Component
{
    MinGameEvent gameEvent = new();
    string source = "";

    public required Image Picture { get; set; }
    public required EventCountdown Countdown { get; set; }
    public required SceneObject statusBox { get; init; }
    public required SceneObject progressBox { get; init; }
    public required ProgressBar Progress { get; init; }
    public required Label progressText { get; init; }
    public required Label heartsText { get; init; }
    public required SceneObject heart { get; init; }
    public required GenericButton tutorialButton { get; init; }

    public static SceneObject Build()
    {
        var (hearts, progress, bar, tutorial) = (
            Theme.Title2.Label(Theme.Ivory),
            Theme.Title3.Label(Theme.Ivory),
            new ProgressBar("Bar"),
            new IconButton("Tutorial", "help")
        );
        var heart = new Icon("heart-full", Theme.Coral);
        var progressBox = new Row("Progress", Theme.Space.BetweenTargets) { Grows = true, Children = { bar, new Words("Wins", progress) } };
        var status = new Row("Status", Theme.Space.BetweenTargets) { Children = { heart, new Words("Hearts", hearts), progressBox } };
        (tutorial.Transform.AnchorMin, tutorial.Transform.AnchorMax, tutorial.Transform.AnchoredPosition) = (
            new(0.5f, 1),
            new(0.5f, 1),
            new(0, -72)
        );
        tutorial.Components.Add(new LayoutElement { IgnoresLayout = true });
        var box = new GameEventBox
        {
            Picture = null!,
            Countdown = null!,
            statusBox = status,
            progressBox = progressBox,
            Progress = bar,
            progressText = progress,
            heartsText = hearts,
            heart = heart,
            tutorialButton = tutorial,
        };
        (var card, box.Picture, box.Countdown) = EventCard.Build("GameEvent", status, box);
        card.Children.Add(tutorial);
        return card;
    }

    /// <param name="source">Where the card is shown, for those who count.</param>
    public void RenderEventBox(MinGameEvent ge, string source = "AllEventsPage")
    {
        (gameEvent, this.source) = (ge, source);
        EventCard.Load(ge.index_image, Picture);
        RenderProgress(ge.current_event_user);
        Countdown.StartCountdown(ge.starts_at, ge.ends_at);
        tutorialButton.Object.SetActive(!string.IsNullOrEmpty(ge.tutorial_link));
        tutorialButton.Component.OnClick(() => WebView.LoadUrl(ge.tutorial_link!, ""));
        var button = Object.Get<Button>()!;
        button.Clicked.RemoveAll();
        button.Clicked.AddListener(GoToEvent);
    }

    public void GoToEvent()
    {
        QuorzelHandlers.VarduneLog(
            new InterfaceEvent(new("Game_event_box_clicked", InterfaceEvent.ComponentType.GameEventBox, new() { ["source"] = source }))
        );
        OurSceneManager.GoToScene("InEvent", () => GameEventActions.GetGameEvent(gameEvent.id));
    }

    void RenderProgress(GameEventUser? user)
    {
        statusBox.SetActive(user is not null);
        if (user is null)
            return;
        progressBox.SetActive(!gameEvent.has_leaderboard);
        Progress.Component.SetFill(user.wins, Math.Max(1, gameEvent.num_levels), showText: false, animate: false);
        progressText.Text = $"{user.wins}/{gameEvent.num_levels}";
        heartsText.Text = user.lives.ToString(CultureInfo.InvariantCulture);
        heart.SetActive(user.lives > 0);
    }
}

/// <summary>Leads to the page of one kind of event.</summary>
static class ExpandableGenericBanner
{
    /// <param name="changed">It has begun, or is over.</param>
    public static SceneObject Build(AllEventsExpandableBanners banner, Action open, Action changed)
    {
        var (card, picture, countdown) = EventCard.Build("Banner", null);
        EventCard.Load(banner.image, picture);
        card.Get<Button>()!.Clicked.AddListener(open);
        countdown.StartCountdown(banner.starts_at, banner.ends_at);
        countdown.Changed.Add(changed);
        return card;
    }
}
