using Newtonsoft.Json.Linq;
using Quorzel.Tower;

namespace Quorzel.Client.Tests.Games;

/// <summary>Snakes and Ladders by mouse.</summary>
public sealed class SnakesTableTests : PlayedTable
{
    [Theory]
    [InlineData("Arabic")]
    [InlineData("English")]
    public void A_game_is_played_to_its_summary_and_the_next_one_begins(string language)
    {
        using var host = SitDown(language);
        var throws = 0;
        while (throws < 3)
        {
            host.Until(MayAct, "the player's turn", 120);
            if (Scenes.Find("PowerUpsPopup") is { IsActive: true })
            {
                host.Click("Offer0");
            }
            else
            {
                host.Click("MyDice");
                throws++;
            }
            host.Seconds(1);
        }

        Server.Control.PlaysForPlayers = true;
        GameStore.UpdateGameState(new JObject { ["action"] = "set_away" });
        host.Until(() => GameStore.InState("after_hands"), "the end", 600);
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 60);
    }

    [Theory]
    [InlineData("the socket drops", 0.3)]
    [InlineData("the socket drops", 1.4)]
    [InlineData("the state is reloaded", 0.8)]
    public void Whatever_disturbs_a_walk_the_pawns_end_where_the_state_has_them(string what, double after)
    {
        using var host = SitDown("English");
        for (var turn = 0; turn < 3; turn++)
        {
            host.Until(MayAct, "the player's turn", 120);
            if (Scenes.Find("PowerUpsPopup") is { IsActive: true })
                host.Click("Offer0");
            else
                host.Click("MyDice");
            host.Seconds(after);
            if (what == "the socket drops")
                Server.Control.Drop();
            else
                GameStore.ReloadGame(false);
            host.Until(() => OurWebSocket.Instance!.IsOpen, "a connection", 30);
        }
        host.Until(() => MayAct() && GameController.Instance.Players.List.All(pawn => pawn.Movement.IsResting), "all to rest", 120);
        var positions = GameStore.Read("players_positions")!;
        Assert.All(GameController.Instance.Players.List, pawn =>
        {
            Assert.Equal((int)positions[pawn.playerIndex]!, pawn.CurrentPlatform);
            Assert.True((pawn.Transform.AnchoredPosition - pawn.GetPosition(pawn.CurrentPlatform)).Length() < 0.25f);
        });
    }

    PlayingHost SitDown(string language)
    {
        var host = new PlayingHost(Server, new MemoryDisk(), small: true, language: language);
        Time.RunWith(host);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("SnakesAndLadders");
        OurWebSocket.Instance!.Send("engine", "play_now", [0, "SnakesAndLadders", new JObject { ["quick"] = true }]);
        host.Click("Start");
        return host;
    }

    static bool MayAct() => GameStore.InState("in_hand") && GameStore.IsMyTurn() && !(bool)GameStore.Read("move_animation", false)
        && !GameController.Instance.PowerUp.IsActivating && (int)GameStore.Read("pass_player", -1) < 0;
}
