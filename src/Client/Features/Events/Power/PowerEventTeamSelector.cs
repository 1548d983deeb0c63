using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

[assembly: Template<Quorzel.PowerEventTeamSelector>("PowerEvents/TeamSelector")]

namespace Quorzel;

/// <summary>Has the player choose his team. Whoever has one already is led on.</summary>
sealed class PowerEventTeamSelector : Component, ITemplate
{
    const string ID = "TeamSelectorPopUp";

    readonly List<TeamChoice> choices = [];
    PowerEvent? currentPowerEvent;
    int teamSelected = -1;

    public required SceneObject Teams { get; init; }
    public required SceneObject Waiting { get; init; }
    public required LocalizedText warningMessage { get; init; }
    public required GenericButton joinButton { get; init; }
    public required GenericButton fullButton { get; init; }

    public static SceneObject Build()
    {
        var selector = new PowerEventTeamSelector
        {
            Teams = new Row("Teams", Theme.Space.BetweenBlocks, Alignment.UpperLeft)
            {
                Group = { ExpandsWidth = true, ExpandsHeight = true },
            },
            Waiting = new LoadingStar(),
            warningMessage = new() { Term = "power_event.choose_team" },
            joinButton = new("Join")
            {
                Surface = Theme.Buttons.Play,
                Term = "power_event.join_team",
                Object = { ActiveSelf = false },
            },
            fullButton = new("Full")
            {
                Surface = Theme.Buttons.Grey,
                Term = "power_event.full",
                Object = { ActiveSelf = false },
            },
        };
        return new PopupPanel("TeamSelector", "friends")
        {
            Components = { selector },
            Children =
            {
                PopupPanel.Header("power_event.which_team"),
                new Column("Room")
                {
                    Group = { ExpandsWidth = true, ExpandsHeight = true },
                    Height = TeamChoice.Height,
                    Children = { selector.Teams, selector.Waiting },
                },
                new SceneObject("Warning") { Components = { Theme.Body1.Label(Theme.Mist), selector.warningMessage } },
                selector.joinButton,
                selector.fullButton,
            },
        };
    }

    public static void Open(int contest)
    {
        InPowerEvent.powerEventId = contest;
        PopupsScheduler.Show(new BasePopup(ID) { TemplatePath = "PowerEvents/TeamSelector" });
    }

    protected override void WhenCreated()
    {
        joinButton.Component.OnClick(GoToEvent);
        fullButton.Component.OnClick(() => ToastMessage.ShowText(I18n.T("power_event.full_team_warning")));
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<PowerEventState>(),
            slice =>
            {
                if (slice.currentPowerEvent is not { } contest || contest.id != InPowerEvent.powerEventId)
                    return;
                if (slice.powerEventUser is not null)
                    RespondedToJoin();
                else if (currentPowerEvent?.id != contest.id)
                    Show(contest);
                currentPowerEvent = contest;
            }
        );

    void Show(PowerEvent contest)
    {
        Waiting.SetActive(false);
        foreach (var team in (contest.teams ?? []).Take(2))
        {
            var choice = TeamChoice.Build(team, () => selectTeam(team));
            Teams.Children.Add(choice);
            choices.Add(choice.Get<TeamChoice>()!);
        }
    }

    void selectTeam(PowerEventTeam team)
    {
        SoundManager.PlaySound("PowerEvent/team_chosen");
        teamSelected = team.id;
        foreach (var choice in choices)
            choice.Choose(choice.Team.id == team.id);
        joinButton.Object.SetActive(!team.is_full);
        fullButton.Object.SetActive(team.is_full);
        warningMessage.Term = "power_event.team_warning";
    }

    void GoToEvent()
    {
        joinButton.Interactable = false;
        PowerEventActions.JoinTeam(currentPowerEvent!.id, teamSelected, RespondedToJoin, () =>
        {
            if (this != null)
                joinButton.Interactable = true;
        });
    }

    static void RespondedToJoin()
    {
        PopupsScheduler.Dismiss(ID);
        OurSceneManager.GoToScene("InPowerEvent");
    }
}

/// <summary>A team to choose. The chosen one stands out.</summary>
sealed class TeamChoice : Component
{
    public const float Height = 380;

    const float LogoSize = 220;

    public required PowerEventTeam Team { get; init; }
    public required Image Logo { get; init; }
    public required RoundedImage Face { get; init; }

    public static SceneObject Build(PowerEventTeam team, Action choose)
    {
        var (name, logo, face, button) = (
            Theme.Title1.Label(Theme.Ivory, RunTimeTextFixer.Fix(team.name ?? "")),
            new Image
            {
                Color = SKColors.Transparent,
                TakesRays = false,
                KeepsProportions = true,
            },
            Theme.Row.Image(Theme.Radius.Panel),
            new Button { Tints = Tints.None }
        );
        ImageLoader.LoadSpriteToTarget(team.logo, logo);
        button.Clicked.AddListener(choose);
        return new Column("TeamChoice", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Components =
            {
                face,
                button,
                new TeamChoice
                {
                    Team = team,
                    Logo = logo,
                    Face = face,
                },
                new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
            },
            Children =
            {
                new Artwork("Logo", logo, LogoSize),
                new SceneObject("Name") { Components = { name } },
            },
        };
    }

    public void Choose(bool isChosen)
    {
        (isChosen ? Theme.ChosenRow : Theme.Row).Cover(Face);
        Logo.Transform.ScaleTo(isChosen ? 1.22f : 0.82f, 0.3);
        Logo.ColorTo(SKColors.White.WithAlpha((byte)(isChosen ? 255 : 128)), 0.3);
    }
}
