using Quorzel.Interface;
using Quorzel.Shared.UI.ApplicationRoads;

[assembly: Template<Quorzel.Divisions.Lobby>("Scenes/DivisionsLobby")]

namespace Quorzel.Divisions;

sealed partial class Lobby : ITemplate
{
    const float ChipHeight = 88,
        FooterHeight = 176,
        AboveButtons = 36;

    public static SceneObject Build()
    {
        var (prizes, placePrizes) = (
            (PrizesTooltip)PrizesTooltip.Build().Get<RewardBundleTooltip>()!,
            (LeaderboardRewardTooltip)LeaderboardRewardTooltip.Build().Get<RewardBundleTooltip>()!
        );
        var lobby = new Lobby
        {
            scroller = List.Build(prizes, placePrizes).Get<List>()!,
            title = new() { Term = "divisions.lobby.title" },
            Standing = Theme.Body2.Label(Theme.Mist),
            countDownTimer = new() { endsAtText = Theme.Body2_Bold.Label(Theme.Ivory), timerSettings = { showNumOfDays = true } },
            multiplierTotalState = Theme.Body2_Bold.Label(Theme.Ivory),
            multiplierIcon = new() { KeepsProportions = true, TakesRays = false },
            multiplierTooltip = new("MultiplierTooltip", TooltipDir.TooltipBottom),
            compsButton = new("Competitions")
            {
                Surface = Theme.Buttons.Play,
                Type = Theme.Headline2,
                Term = "divisions.earn_points",
            },
            seasonText = PopupPanel.Line("Over", "divisions.end_season", Theme.Title3, Theme.BrassLight),
            foreground = new("Cover")
            {
                Components =
                {
                    new Image { Color = Theme.Night },
                    new TransparencyGroup(),
                },
                Children = { new LoadingStar("Loading") },
            },
        };
        lobby.gamesList = DivisionsGamesList.Build(lobby.ForceRefreshScene).Get<DivisionsGamesList>()!;
        lobby.multiplierButton = Chip(
            "Multiplier",
            new(Theme.Buttons.Purple.Top, Theme.Ivory),
            Picture(lobby.multiplierIcon),
            Line("Games", lobby.multiplierTotalState),
            lobby.multiplierTooltip
        );
        lobby.timerObj = Chip(
            "Season",
            Theme.Panel,
            new Icon("timer", Theme.Brass),
            PopupPanel.Line("Text", "time.endsin", Theme.Body2, Theme.Ivory),
            Line("Time", lobby.countDownTimer.endsAtText, lobby.countDownTimer)
        );
        var footer = new Row("Footer", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Padding = new(Theme.Space.ScreenMargin, 0),
            Height = FooterHeight,
            Components =
            {
                new Image { Color = Theme.Night },
                new InColumn(),
            },
            Children = { lobby.compsButton, lobby.seasonText, lobby.scroller.Arrow },
        };
        lobby.compsButton.Components.Add(new LayoutElement { LayoutPriority = 2, FlexibleWidth = 1 });
        lobby.seasonText.Components.Add(new LayoutElement { FlexibleWidth = 1 });
        lobby.foreground.Transform.Fill();
        lobby.foreground.Children.Add(lobby.WayBack());
        var panel = new Column("Panel")
        {
            ExpandsWidth = true,
            Components = { new Image { Sprite = Resources.Load<Sprite>("Roads/hill") } },
            Children =
            {
                lobby.Head(),
                lobby.scroller.Object,
                footer,
                Above(prizes.Object),
                Above(placePrizes.Object),
                Above(lobby.gamesList.Object),
                Above(lobby.foreground),
            },
        };
        panel.Transform.Fill();
        return new("DivisionsLobby") { Components = { lobby, new DivisionsLobbyRouteRenderer() }, Children = { panel } };
    }

    SceneObject Head()
    {
        var buttons = new Row("Buttons", Theme.Space.BetweenTargets)
        {
            Children =
            {
                Back("BackArrow"),
                new Column("Titles", alignment: Alignment.MiddleCenter)
                {
                    ExpandsWidth = true,
                    Grows = true,
                    Children =
                    {
                        new SceneObject("Title") { Components = { Theme.Headline1.Label(Theme.Ivory), title } },
                        Line("Standing", Standing),
                    },
                },
                Button("Info", "info", "info", ShowInfo),
                Button("Games", "games", "open_games_list", () => gamesList.OpenGamesList()),
            },
        };
        var chips = new Row("Chips", Theme.Space.BetweenTargets)
        {
            Children =
            {
                timerObj,
                new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                multiplierButton,
            },
        };
        return new Column("Head", 20)
        {
            Padding = new(Theme.Space.ScreenMargin, Theme.Space.ScreenMargin, AboveButtons, 20),
            ExpandsWidth = true,
            Components =
            {
                new Image { Color = Theme.Night },
                new InColumn(),
            },
            Children = { buttons, chips },
        };
    }

    IconButton Back(string name) => Button(name, "arrow-left", "close", () => OurSceneManager.GetBack());

    /// <summary>The same button above the cover, for whoever does not want to wait.</summary>
    SceneObject WayBack()
    {
        var row = new Row("WayBack", alignment: Alignment.UpperLeft)
        {
            Padding = new(Theme.Space.ScreenMargin, Theme.Space.ScreenMargin, AboveButtons, 0),
            Components = { new InColumn() },
            Children = { Back("BackFromCover") },
        };
        row.Transform.Fill();
        return row;
    }

    IconButton Button(string name, string icon, string logged, Action press)
    {
        var button = new IconButton(name, icon);
        button.Component.OnClick(() =>
        {
            LogData(logged);
            press();
        });
        return button;
    }

    static GenericButton Chip(string name, Surface surface, params ReadOnlySpan<SceneObject> parts)
    {
        var chip = new GenericButton(name)
        {
            Surface = surface,
            Height = ChipHeight,
            Radius = Corners.Pill,
        };
        foreach (var part in parts)
            chip.Children.Add(part);
        return chip;
    }

    static SceneObject Line(string name, TextLabel label, Component? more = null)
    {
        label.Wraps = false;
        var line = new Words(name, label);
        if (more != null)
            line.Components.Add(more);
        return line;
    }

    static SceneObject Picture(Image image) => new Artwork("Picture", image, 64);

    static SceneObject Above(SceneObject part)
    {
        part.Components.Add(new LayoutElement { IgnoresLayout = true });
        return part;
    }
}
