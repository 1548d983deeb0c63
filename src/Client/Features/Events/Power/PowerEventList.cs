using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The contests that there are, on the events page below what runs now. Without any it takes no room.</summary>
sealed class PowerEventList : Component
{
    public required SceneObject Heading { get; init; }
    public required SceneObject Boxes { get; init; }

    public static SceneObject Build()
    {
        var list = new PowerEventList
        {
            Heading = new SectionHeader("Heading") { Term = "power_event.label" },
            Boxes = new Column("Boxes", Theme.Space.BetweenTargets) { ExpandsWidth = true },
        };
        list.Heading.ActiveSelf = list.Boxes.ActiveSelf = false;
        return new Column("PowerEvents")
        {
            ExpandsWidth = true,
            Components = { list },
            Children = { list.Heading, list.Boxes },
        };
    }

    protected override void WhenEnabled()
    {
        PowerEventActions.Clear();
        PowerEventActions.GetPowerEvents();
        UniduxWrapper.Follow(
            this,
            state => state.GetState<PowerEventState>().miniPowerEventsList,
            contests =>
            {
                Boxes.DestroyChildrenNow();
                Heading.SetActive(contests is { Count: > 0 });
                Boxes.SetActive(contests is { Count: > 0 });
                foreach (var contest in contests ?? [])
                {
                    var box = PowerEventBox.Build();
                    Boxes.Children.Add(box);
                    box.Get<PowerEventBox>()!.RenderPowerEventBox(contest);
                    box.Get<PowerEventBox>()!.Countdown.Changed.Add(PowerEventActions.GetPowerEvents);
                }
            },
            onlyNew: true
        );
    }
}

/// <summary>The card of one contest. It leads there, or first to the choice of a team.</summary>
sealed class PowerEventBox : Component
{
    const string WelcomeKey = "power_event_welcoming";

    MiniPowerEvent powerEvent = new();

    public required Image Picture { get; set; }
    public required EventCountdown Countdown { get; set; }
    public required SceneObject userInfo { get; init; }
    public required Label myPointsText { get; init; }
    public required Words teamName { get; init; }
    public required GenericButton tutorialButton { get; init; }

    public static SceneObject Build()
    {
        var (points, team, tutorial) = (
            Theme.Title2.Label(Theme.Ivory),
            new Words("Team", Theme.Title3, Theme.BrassLight),
            new IconButton("Tutorial", "help")
        );
        var info = new Row("Mine", Theme.Space.BetweenTargets)
        {
            Children =
            {
                team,
                new Words("Points", points),
                new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                tutorial,
            },
        };
        var box = new PowerEventBox
        {
            Picture = null!,
            Countdown = null!,
            userInfo = info,
            myPointsText = points,
            teamName = team,
            tutorialButton = tutorial,
        };
        (var card, box.Picture, box.Countdown) = EventCard.Build("PowerEvent", info, box);
        return card;
    }

    public void RenderPowerEventBox(MiniPowerEvent miniPowerEvent)
    {
        powerEvent = miniPowerEvent;
        EventCard.Load(miniPowerEvent.index_image, Picture);
        Countdown.StartCountdown(miniPowerEvent.starts_at, miniPowerEvent.ends_at);
        var user = miniPowerEvent.power_event_user;
        myPointsText.Object.SetActive(user is not null);
        teamName.Object.SetActive(user is not null);
        if (user is not null)
        {
            myPointsText.Text = $"{user.total_power_points.Grouped()}/{miniPowerEvent.min_power_points.Grouped()}";
            teamName.Written = user.team_name ?? "";
        }
        tutorialButton.Object.SetActive(!string.IsNullOrEmpty(miniPowerEvent.tutorial_link));
        tutorialButton.Component.OnClick(() => WebView.LoadUrl(miniPowerEvent.tutorial_link!, ""));
        var button = Object.Get<Button>()!;
        button.Clicked.RemoveAll();
        button.Clicked.AddListener(GoToEvent);
    }

    public void GoToEvent()
    {
        InPowerEvent.powerEventId = powerEvent.id;
        if (powerEvent.user_joined)
        {
            OurSceneManager.GoToScene("InPowerEvent");
            return;
        }
        if (StorageHelper.ReadStorage(WelcomeKey) == "1")
            PowerEventTeamSelector.Open(powerEvent.id);
        else
            PopupsScheduler.Show(new BasePopup("PowerEventWelcomingPopUp") { TemplatePath = "PowerEvents/PowerEventWelcomingPopUp" });
        PowerEventActions.GetPowerEvent(powerEvent.id);
    }

    /// <summary>The introduction was read to its end.</summary>
    public static void GoOnFromWelcome()
    {
        StorageHelper.WriteStorage(WelcomeKey, "1");
        PowerEventTeamSelector.Open(InPowerEvent.powerEventId);
    }
}
