using Quorzel.Interface;

[assembly: Template<Quorzel.StartInvitePopUpNew>("Prefabs/Popups/Games/All/StartInvitePopUpNew")]

namespace Quorzel;

/// <summary>Before the game of a competition: who plays, how long the table still waits, and the player's own seat.</summary>
sealed class StartInvitePopUpNew : StateWidget, ITemplate
{
    protected override string[] events { get; } = ["change:gs:players_info"];

    public required GameTreeController gameTreeController { get; init; }
    public required GenericButton sitButton { get; init; }
    public required Timer timer { get; init; }

    public static SceneObject Build()
    {
        var (tree, time) = (GameTreeController.Build(), Theme.Display2.Label(Theme.BrassLight));
        time.Wraps = false;
        var timer = new Timer
        {
            text = time,
            timeFormat = Timer.TimeFormat.HHMMSS,
            countType = Timer.CountType.Down,
        };
        var sit = new GenericButton("SitDown")
        {
            Surface = Theme.Buttons.Play,
            Icon = "seat",
            Term = "ingame.sit_here",
            Height = Theme.ButtonHeight.Medium,
        };
        var popup = new StartInvitePopUpNew
        {
            gameTreeController = tree.Get<GameTreeController>()!,
            sitButton = sit,
            timer = timer,
        };
        sit.Clicked.Add(Sit);
        var panel = TablePopup.Panel("Wait");
        foreach (
            var part in new[]
            {
                new SceneObject("Time") { Components = { time, timer } },
                TablePopup.Text("competition.game.wait_message_new"),
                sit,
            }
        )
            panel.Children.Add(part);
        return new("StartInvitePopUpNew")
        {
            Transform = { Size = TableLayout.Current.Screen },
            Components = { popup },
            Children = { tree, panel },
        };
    }

    public override void Change()
    {
        timer.UpdateTimeUntil((double)GameStore.Read("seconds_left_to_start", 0), convertToUnix: true);
        gameTreeController.Render();
        sitButton.Object.SetActive(FreeSeat() >= 0);
    }

    /// <summary>The one kept for the player: on the screen, or below 0.</summary>
    internal static int FreeSeat() =>
        Enumerable
            .Range(0, TableLayout.Current.Seats.Length)
            .FirstOrDefault(seat => GameStore.MapIndexToRealIndex(seat) is >= 0 and var real && GameStore.CanSitAt(real), -1);

    static void Sit()
    {
        if (GameStore.GameID is { } game && FreeSeat() is >= 0 and var seat)
            GamesHelper.SendJoinRequest(game, seat, SitHereUI.GetPassword());
    }
}
