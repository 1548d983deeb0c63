/*
 * Plays Snakes and Ladders through the user interface against a test server and compares the board
 * with the state in GameStore. SitDown starts a table; Act waits for the turn and makes one move;
 * MayAct and IsAtRest tell when the next step can follow. Change writes into the state directly,
 * for situations that play would not bring about at will. Waits take a condition and a description
 * of what is awaited, since the server's answers and the pawns' walks take time.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Tower;

namespace Quorzel.Client.Tests.Games;

/// <summary>Snakes and Ladders by mouse.</summary>
public sealed class SnakesTableTests : PlayedTable
{
    [Theory]
    [InlineData("Arabic", "play_now", 2)]
    [InlineData("English", "quick_game", 4)]
    public void A_game_is_played_to_its_summary_and_the_next_one_begins(string language, string call, int players)
    {
        using var host = SitDown(language, call, players);
        var throws = 0;
        // Taking a power-up does not count, so the loop may act more than three times before it
        // has three throws.
        while (throws < 3)
        {
            var hasThrown = Act(host);
            throws += hasThrown ? 1 : 0;
            // The awaited answer depends on the move: after a throw a power-up must be on offer,
            // after taking one the offer must be gone. The end of the player's turn satisfies
            // both.
            host.Until(() => !MayAct() || PowerUp.CanPickAPowerUp() == hasThrown, "the answer");
        }

        Server.Control.PlaysForPlayers = true;
        GameStore.UpdateGameState(new JObject { ["action"] = "set_away" });
        host.Until(() => GameStore.InState("after_hands"), "the end", 600);
        // Switched off before the next game, whose first turn is awaited below with MayAct.
        Server.Control.PlaysForPlayers = false;
        host.PlayAgain();
        host.Until(MayAct, "the player's turn", 120);
        Assert.Equal(players, GameController.Instance.Players.List.Count);
    }

    [Theory]
    [InlineData("the socket drops", 0.3)]
    [InlineData("the socket drops", 1.4)]
    [InlineData("the state is reloaded", 0.8)]
    public void Whatever_disturbs_a_walk_the_pawns_end_where_the_state_has_them(string what, double after)
    {
        using var host = SitDown("English");
        // A reload raises this flag and the arrival of a state lowers it, so the wait at the end
        // of each round cannot pass on the state from before the disturbance.
        var isAwaited = false;
        GameStore.OnReloadGame.Add(_ => isAwaited = true);
        GameStore.OnSetGS.Add(_ => isAwaited = false);
        for (var turn = 0; turn < 3; turn++)
        {
            Act(host);
            host.Seconds(after);
            if (what == "the socket drops")
            {
                Server.Control.Drop();
                // The loss has to be seen first. Otherwise the wait below could find the old
                // socket still open and end at once.
                host.Until(() => !OurWebSocket.Instance!.IsOpen, "the loss to be noticed");
            }
            else
            {
                GameStore.ReloadGame(false);
            }
            host.Until(() => !isAwaited && OurWebSocket.Instance!.IsOpen, "the state", 30);
        }
        host.Until(() => MayAct() && IsAtRest(), "all to rest", 120);
        var positions = GameStore.Read("players_positions")!;
        Assert.All(GameController.Instance.Players.List, pawn =>
        {
            // Both the platform a pawn believes it is on and the place where it is drawn are
            // checked, as an interrupted walk could leave one right and the other wrong.
            Assert.Equal((int)positions[pawn.playerIndex]!, pawn.CurrentPlatform);
            Assert.True((pawn.Transform.AnchoredPosition - pawn.GetPosition(pawn.CurrentPlatform)).Length() < 0.25f);
        });
    }

    [Fact]
    public void What_changes_on_the_board_does_not_replay_the_last_turn()
    {
        using var host = SitDown("English");
        host.Until(() => MayAct() && IsAtRest(), "the player's turn", 120);
        // These writes describe a walk from 0 to 5 and then set the board to the value it already
        // has. No time passes before the check, so a walk begun by the writes themselves would
        // show as a pawn not at rest.
        Change("playback", """[{"player_index":0,"action":"move","from":0,"to":5}]""");
        Change("move_animation", "true");
        Change("board", GameStore.Read("board")!.ToText());
        Assert.True(IsAtRest());
    }

    [Fact]
    public void The_wheel_moves_the_tower_and_a_power_up_is_used_by_mouse()
    {
        using var host = SitDown("English");
        host.Until(() => MayAct() && IsAtRest(), "the player's turn", 120);
        var tower = GameController.Instance.CameraMovement;
        var before = tower.Y;
        host.Turn(Camera.WorldToScreen(default), 3);
        host.Until(() => tower.Y > before + 3, "the tower to move");

        // The right to use a power-up and the power-up itself are both written before the clicks,
        // so that Slot0 has something to activate. The server's log then shows whether the request
        // arrived.
        Change("can_use_powerup", "true");
        Change("player_powerups", """[["progress"],[]]""");
        host.Click("Slot0");
        host.Click("Activate");
        host.Until(
            () => Server.Log.Entries.Any(entry => entry.ToString().Contains("activate_powerup", StringComparison.Ordinal)),
            "the power-up"
        );
    }

    [Fact]
    public void The_die_is_thrown_by_keyboard()
    {
        using var host = SitDown("English");
        host.Until(MayAct, "the player's turn", 120);
        // The null check keeps the search going while nothing is selected, even if the die were
        // not found either. After 20 tabs it gives up, and the wait for the throw fails instead of
        // the loop running for ever.
        for (var tabs = 0; tabs < 20 && (Selection.Current == null || Selection.Current != Scenes.Find("MyDice")); tabs++)
            host.PressKey(Key.Tab);
        host.PressKey(Key.Enter);
        host.Until(() => Server.Log.Entries.Any(entry => entry.ToString().Contains("roll_dice", StringComparison.Ordinal)), "the throw");
    }

    /// <summary>
    /// The caller owns the returned host and disposes of it. The game is set as current before the
    /// engine is asked for a table, and Start is clicked last.
    /// </summary>
    PlayingHost SitDown(string language, string call = "quick_game", int players = 2)
    {
        var host = new PlayingHost(Server, new MemoryDisk(), small: true, language: language);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("SnakesAndLadders");
        OurWebSocket.Instance!.Send("engine", call, [0, "SnakesAndLadders", new JObject { ["num_players"] = players }]);
        host.Click("Start");
        return host;
    }

    /// <summary>Takes a power-up if one is offered, or else throws.</summary>
    static bool Act(PlayingHost host)
    {
        host.Until(MayAct, "the player's turn", 120);
        // Read once before the click, because the click may change what is on offer. The result
        // tells the caller which of the two moves was made.
        var throws = !PowerUp.CanPickAPowerUp();
        host.Click(throws ? "MyDice" : "Offer0");
        return throws;
    }

    /// <summary>
    /// The value is parsed as JSON, so text needs its own quotes, while true becomes a boolean. The
    /// key becomes a path of one step, which means dots in it are not split here.
    /// </summary>
    static void Change(string key, string value) =>
        GameStore.UpdateKeys([new JArray("change", new JArray(key), Json.Parse(value))], silent: false, fromRecording: false);

    static bool IsAtRest() => GameController.Instance.Players.List.All(pawn => pawn.Movement.IsResting);

    /// <summary>
    /// Missing values count as no obstacle: move_animation defaults to false and pass_player to -1.
    /// A pass_player of 0 or more blocks the move.
    /// </summary>
    static bool MayAct() =>
        GameStore.InState("in_hand")
        && GameStore.IsMyTurn()
        && !(bool)GameStore.Read("move_animation", false)
        && !GameController.Instance.PowerUp.IsActivating
        && (int)GameStore.Read("pass_player", -1) < 0;
}
