using Quorzel.Interface;

[assembly: Template<Quorzel.InPowerEvent>("Scenes/InPowerEvent")]

namespace Quorzel;

public sealed partial class InPowerEvent : ITemplate
{
    const float BelowHeader = 172,
        NoteHeight = 52,
        WinnerSize = 220;

    readonly List<PowerEventTicket> tickets = [];
    QuorzelGenericSwiper? ticketSwiper;
    int currentTutorial;

    internal PowerEventTeams Teams { get; private init; } = null!;
    internal PowerEventStanding Standing { get; private set; } = null!;
    internal EventCountdown countdown { get; private init; } = null!;
    internal SceneObject TicketPlace { get; private init; } = null!;

    /// <summary>Stands in the place of the tickets once it is over.</summary>
    internal SceneObject Winner { get; private init; } = null!;
    internal Image winnerLogo { get; private init; } = null!;
    internal Words winnerName { get; private init; } = null!;
    internal EventGameCard GameCard { get; private init; } = null!;
    internal GenericButton leaderboardButton { get; private init; } = null!;
    internal GenericButton infoButton { get; private init; } = null!;
    internal GenericButton feedbackButton { get; private init; } = null!;
    internal GenericButton PlayButton { get; private init; } = null!;
    internal LocalizedText PlayText { get; private init; } = null!;
    internal LocalizedText Note { get; private init; } = null!;
    internal ParticleEmitter confettiParticle { get; private init; } = null!;
    internal Hint[] Tutorial { get; private init; } = [];

    public static SceneObject Build()
    {
        var time = Theme.Body2_Bold.Label(Theme.Ivory);
        time.Wraps = false;
        var countdown = new EventCountdown { text = time };
        var teams = PowerEventTeams.Build(new Words("Time", time) { Components = { countdown } });
        var (ranking, info, feedback) = (
            new IconButton("Leaderboard", "leaderboard"),
            new IconButton("Info", "info"),
            new IconButton("Feedback", "feedback")
        );
        var play = new GenericButton("Play")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.Headline1,
            Term = "power_event.play_free",
            Height = 144,
            Radius = Theme.Radius.Panel,
        };
        Hint[] tutorial =
        [
            new("AboutTeams", TooltipDir.TooltipBottom) { Term = "power_event.tutorial_banner" },
            new("AboutPoints", TooltipDir.TooltipBottom) { Term = "power_event.tutorial_status" },
            new("AboutTickets", TooltipDir.TooltipTop) { Term = "power_event.tutorial_tickets" },
        ];
        var screen = new InPowerEvent
        {
            Teams = teams.Get<PowerEventTeams>()!,
            countdown = countdown,
            Tutorial = tutorial,
            leaderboardButton = ranking,
            infoButton = info,
            feedbackButton = feedback,
            PlayButton = play,
            PlayText = play.Object.GetInChildren<LocalizedText>()!,
            GameCard = EventGameCard.Build("power_event.each_game", ranking, info, feedback).Get<EventGameCard>()!,
            Note = new(),
            confettiParticle = RoadBurst.Of("spark", SkiaSharp.SKColors.White),
            TicketPlace = new("TicketPlace") { Components = { new LayoutElement { Height = PowerEventTicket.Height } } },
            winnerLogo = new() { TakesRays = false, KeepsProportions = true },
            winnerName = new("Name", Theme.Display3, Theme.BrassLight),
            Winner = new Column("Winner", 8, Alignment.MiddleCenter) { Object = { ActiveSelf = false }, Height = PowerEventTicket.Height },
        };
        screen.Winner.Children.Add(PopupPanel.Line("Word", "power_event.winner", Theme.Title2, Theme.Mist));
        screen.Winner.Children.Add(new Artwork("Logo", screen.winnerLogo, WinnerSize));
        screen.Winner.Children.Add(screen.winnerName);
        var standing = PowerEventStanding.Build(screen.OpenRewardsPopUp);
        screen.Standing = standing.Get<PowerEventStanding>()!;
        teams.Children.Add(tutorial[0]);
        standing.Children.Add(tutorial[1]);
        screen.TicketPlace.Children.Add(tutorial[2]);
        var panel = new Column("Panel", Theme.Space.Step)
        {
            Padding = new(Theme.Space.ScreenMargin, Theme.Space.ScreenMargin, BelowHeader, 20),
            ExpandsWidth = true,
            Components = { new InColumn() },
            Children =
            {
                teams,
                standing,
                Room(),
                screen.TicketPlace,
                screen.Winner,
                Room(),
                screen.GameCard.Object,
                Room(),
                play,
                new SceneObject("Note")
                {
                    Components =
                    {
                        Theme.Body2.Label(Theme.Mist),
                        screen.Note,
                        new LayoutElement { Height = NoteHeight },
                    },
                },
                new SceneObject("Burst")
                {
                    Components =
                    {
                        screen.confettiParticle,
                        new LayoutElement { IgnoresLayout = true },
                    },
                },
            },
        };
        panel.Transform.Fill();
        return new("InPowerEvent") { Components = { screen, new InPowerEventRouteRenderer() }, Children = { panel } };
    }

    /// <summary>Takes a small part of what is left on a tall canvas.</summary>
    static SceneObject Room() => new("Room") { Components = { new LayoutElement { FlexibleHeight = 0.2f } } };
}

/// <summary>A contest by the number in its route.</summary>
sealed class InPowerEventRouteRenderer : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = "InPowerEvent",
            ShowInfoBar = false,
            ShowAvatarInsideInfoBar = false,
            ShowNavbar = false,
            ShowMenuButton = false,
        };

    public override void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters)
    {
        if (moduleId is not { } id)
            return;
        InPowerEvent.powerEventId = (int)id;
        InPowerEvent.Instance?.RefreshEvent();
    }
}
