using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.StartInvitePopUp>("Prefabs/Popups/Games/All/StartInvitePopUp")]

namespace Quorzel;

/// <summary>Waits with the players for a game to start. Whoever has opened the table starts it.</summary>
public sealed class StartInvitePopUp : StateWidget, ITemplate
{
    const double LongestStart = 4,
        BeginsByItself = 3,
        Fade = 0.2;
    const string Ready = "ingame.start.title";

    protected override string[] events { get; } = ["change:gs:players_info"];

    public required QuorzelGenericButton startButton { get; init; }
    public required QuorzelGenericButton inviteButton { get; init; }

    /// <summary>In its place at tables that were opened for friends on a messenger.</summary>
    public required QuorzelGenericButton whatsappInvite { get; init; }
    public required QuorzelGenericButton gameSettingsButton { get; init; }
    public required LocalizedText title { get; init; }
    public required LocalizedText waitMessage { get; init; }
    public required Timer timer { get; init; }

    public static SceneObject Build()
    {
        var (title, message) = (TablePopup.Title(Ready), TablePopup.Text("game.wait_message"));
        var start = new GenericButton("Start")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.Title1,
            Term = "ingame.start",
        };
        var invite = new GenericButton("Invite")
        {
            Surface = Theme.Buttons.Outline,
            Icon = "friends-add",
            Term = "ingame.invite",
            Height = Theme.ButtonHeight.Medium,
        };
        var share = new GenericButton("Share")
        {
            Surface = Theme.Buttons.Outline,
            Icon = "share",
            Term = "ingame.invite",
            Height = Theme.ButtonHeight.Medium,
        };
        var settings = new GenericButton("TableSettings")
        {
            Surface = Theme.Buttons.Outline,
            Icon = "settings",
            Term = "ingame.settings",
            Height = Theme.ButtonHeight.Medium,
        };
        var time = Theme.Display3.Label(Theme.Ivory);
        var timer = new Timer
        {
            text = time,
            timeFormat = Timer.TimeFormat.HHMMSS,
            countType = Timer.CountType.Down,
        };
        var panel = TablePopup.Panel("StartInvitePopUp");
        panel.Components.Add(
            new StartInvitePopUp
            {
                startButton = start.Component,
                inviteButton = invite.Component,
                whatsappInvite = share.Component,
                gameSettingsButton = settings.Component,
                title = title.Get<LocalizedText>()!,
                waitMessage = message.Get<LocalizedText>()!,
                timer = timer,
            }
        );
        foreach (
            var part in new[]
            {
                title,
                message,
                new SceneObject("Time") { Components = { time, timer } },
                start,
                invite,
                share,
                settings,
            }
        )
            panel.Children.Add(part);
        return panel;
    }

    public void StartGame()
    {
        if (!GamesHelper.CanStartWithOnePlayer())
        {
            PopupsScheduler.Show(new BasePopup("waiting_full_game") { Message = I18n.T("ingame.popup.waiting_full_game") });
            return;
        }
        GameStore.UpdateGameState(new JObject { ["action"] = "start" });
        Object.SetActive(false);
        CallLater(OfferAgain, LongestStart);
    }

    static void InviteToGame() => GamesHelper.InviteToGame(GameStore.IsWhatsappGame());

    protected override void WhenStarted()
    {
        startButton.OnClick(StartGame);
        inviteButton.OnClick(InviteToGame);
        whatsappInvite.OnClick(InviteToGame);
        gameSettingsButton.OnClick(CommonPopupsHelper.ShowGameSettingsPopup);
        if (GameStore.IsQuickGame())
            WaitForBeginning();
    }

    /// <summary>A table for one round usually begins at once, and the question would only flash up.</summary>
    void WaitForBeginning()
    {
        var group = Object.GetOrAdd<TransparencyGroup>();
        (group.Alpha, group.BlocksRays) = (0, false);
        CallLater(
            () =>
            {
                group.BlocksRays = true;
                group.FadeTo(1, Fade);
            },
            BeginsByItself
        );
    }

    public override void Change()
    {
        var isTimed = GameStore.IsCompetition() || GameStore.IsArena();
        var mayStart = GameStore.IAmCreator() && !isTimed;
        startButton.Object.SetActive(mayStart);
        var isForMessenger = GameStore.IsWhatsappGame();
        inviteButton.Object.SetActive(mayStart && !isForMessenger);
        whatsappInvite.Object.SetActive(mayStart && isForMessenger);
        gameSettingsButton.Object.SetActive(!isTimed && !VoiceChatHelper.PlayingInVoiceChatGame());
        // Whoever only waits for the time to pass would lose.
        title.Term = StartInvitePopUpNew.FreeSeat() >= 0 ? "ingame.start.take_seat" : Ready;
        waitMessage.Object.SetActive(!mayStart);
        waitMessage.Term = isTimed ? "competition.game.wait_message" : "game.wait_message";
        timer.Object.SetActive(isTimed);
        if (isTimed)
            timer.UpdateTimeUntil((double)GameStore.Read("seconds_left_to_start", 0), convertToUnix: true);
    }

    /// <summary>The server has refused, or has never heard of it.</summary>
    void OfferAgain()
    {
        if (GameStore.IsWaitingToStart())
            Object.SetActive(true);
    }
}
