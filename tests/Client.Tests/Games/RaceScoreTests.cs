/*
 * Covers what differs at the solitaire table between a race of two and a game alone: the notice
 * about points, the report on giving up and the colour of the clock. Each test opens a state with
 * the number of players that matters and then looks at the scene, or at what was sent to the
 * monitoring socket.
 */
using System.Numerics;

namespace Quorzel.Client.Tests.Games;

public sealed class RaceScoreTests : TableStage
{
    [Fact]
    public void Points_rise_for_the_players_own_moves_only()
    {
        Resources.Register(typeof(ToastMessage).Assembly);
        Open(""" "state":"in_hand","score":["0","0"],"score_changes":[{},{}] """, "Solitaire", players: 2);
        GameEventManager.On("change:gs:score", () => SolitaireStacks.TellChange("waste", Vector3.Zero));
        // The first update raises the player's own score and must give a notice. The second raises
        // only the other's, from 0 to 5, and sets off the same event, so exactly one notice may
        // exist at the end.
        Apply("""score = ["10","0"]""", """score_changes = [{"waste":10},{}]""");
        Apply("""score = ["10","5"]""");
        Assert.Single(Scenes.FindAll<DynamicToast>(includeInactive: false));
    }

    [Fact]
    public void Giving_up_is_counted_apart_for_who_plays_alone()
    {
        VarduneWebSocket.VARDUNE_URL = new("wss://monitor.example");
        Scenes.Place(new SceneObject("Telemetry") { Components = { new VarduneWebSocket() } });
        // The component needs frames to open its socket, which is then the newest in the list.
        Host.Frames();
        var monitor = ((ScriptedWeb)Host.Engine.Platform.Web).Sockets[^1];
        monitor.Accept();
        Open(""" "state":"in_hand" """, "Solitaire", players: 1);
        GameStore.gameModule!.Resign();
        Assert.Contains(monitor.Sent, sent => sent.Contains("resign_game_button_clicked") && sent.Contains("single-player"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Below_half_of_the_match_the_time_is_yellow_but_for_who_plays_alone(bool isAlone)
    {
        Resources.Register(typeof(ToastMessage).Assembly);
        // 200 seconds are left of 480, which is below the half at 240.
        Open(""" "state":"in_hand","match_length":480,"remaining_match_time":200 """, "Solitaire", players: isAlone ? 1 : 2);
        Scenes.Place(
            new SceneObject("Canvas") { Components = { new Canvas() }, Children = { RaceStrip.Build(new SolitaireUIController()) } }
        );
        var countdown = Scenes.FindFirst<TimeCountdown>()!;
        // Alone, the digits stay white. The frame around them turns yellow in both cases.
        Assert.Equal(isAlone ? DesignConsts.WHITE : DesignConsts.YELLOW, countdown.countdown.Color);
        Assert.Equal(DesignConsts.YELLOW, countdown.frameTimer!.OutlineColor);
    }
}
