/*
 * Drives Ludo through a running client with the mouse, against the local server. Start opens the
 * client, gets the player to a table and returns once he has a seat; Play then clicks pawns and
 * the die until a condition holds. Tests that need one exact situation skip the play and push
 * changes into GameStore.UpdateKeys, as a message from the server would. Die and Movable search
 * the current scene at each use, so they keep working after the table was built anew.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tests;
using Quorzel.LocalServer.Tests.Tables;

namespace Quorzel.Client.Tests.Games;

/// <summary>Ludo by mouse, from home to the summary.</summary>
public sealed class LudoTableTests : PlayedTable
{
    [Theory]
    [InlineData(4, "Arabic")]
    [InlineData(2, "English")]
    public void A_game_is_played_by_mouse_to_its_summary_and_another_one_after_it(int players, string language)
    {
        using var host = Start(players, language);
        host.Click("Start");
        Play(host, () => GameStore.InState("after_hands"));

        host.PlayAgain();
        // A move and an own turn are both asked for, so the second game has to be really under way
        // and not just open.
        Play(host, () => GameStore.Read("last_moves") is JArray { Count: > 0 } && GameStore.IsMyTurn());
        // One entry for each of the two games. A third would mean that the client had asked for
        // the state again in between.
        Assert.Equal(2, Server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public async Task Everybody_sees_the_own_yard_at_the_lower_left(int seat)
    {
        using var connection = new TestClient(Server.Address);
        var other = await TableClient.SignIn(connection, "other");
        await other.Enter("create_game_state", Options(4), "Ludo");
        // The seat is asked for by the action, which Start runs only when the table is on the
        // screen. As Start returns after the player has a seat, the other one can start the game
        // right away.
        using var host = Start(
            4,
            "English",
            () => OurWebSocket.Instance!.Send("engine", "join_game", [other.GameId, "", seat]),
            other.GameId
        );
        await other.Do("start");
        await other.Do("set_away");
        Play(host, () => GameStore.InState("in_hand") && GameStore.IsMyTurn() && GameStore.Read("last_moves") is JArray { Count: > 0 });
        Assert.Equal(seat, GameStore.GetMyIndex());
        // The yard of a seat is four cells in a row: seat 2 has the cells 8 to 11. Lower left
        // means that both coordinates are negative, with the middle of the board at zero.
        Assert.All(Enumerable.Range(4 * seat, 4), cell => Assert.True(LudoBoardController.Instance.PlaceOf(cell) is { X: < 0, Y: < 0 }));
        AssertAsTheStateSays(host);
    }

    [Fact]
    public void A_late_player_sees_what_was_thrown_for_him()
    {
        using var host = Start(2, "English");
        host.Click("Start");
        host.Until(() => Die.currentState == LudoDiceController.DiceState.Idle, "the player's turn", 60);
        // The count goes up by one from whatever it is, so that this reads as a new throw. No
        // frame passes before the next check: the die must start rolling within this call.
        GameStore.UpdateKeys(
            [Change("rolls_count", (int)GameStore.Read("rolls_count", 0) + 1), Change("last_dice", 3), Change("valid_roll", false)],
            silent: false,
            fromRecording: false
        );
        Assert.Equal(LudoDiceController.DiceState.Rolling, Die.currentState);
        host.Until(() => Die.currentState != LudoDiceController.DiceState.Rolling, "the die to fall");
        // The picture has to be that of last_dice, which was set to 3 above.
        Assert.Same(Resources.Load<Sprite>("Dice/die-3"), Die.diceAnimationSprite.picture.Sprite);

        static JArray Change(string key, JToken value) => new("change", new JArray(key), value);
    }

    [Fact]
    public void Nobodys_turn_opens_no_bubble()
    {
        using var host = Start(2, "English");
        host.Click("Start");
        host.Until(() => Die.currentState == LudoDiceController.DiceState.Idle, "the player's turn", 60);
        host.Seconds(1);
        // The seat -1 belongs to nobody, so a lookup of the player on turn finds no one.
        GameStore.UpdateKeys([new JArray("change", new JArray("hs", "player_turn"), -1)], silent: false, fromRecording: false);
        Assert.Equal(0, Scenes.FindFirst<LudoDiceTooltip>()!.current_index);
        host.Seconds(1);
    }

    [Fact]
    public void A_walk_ends_with_the_state_that_it_belonged_to()
    {
        using var host = Start(2, "English");
        host.Click("Start");
        host.Until(() => Die.currentState == LudoDiceController.DiceState.Idle, "the player's turn", 60);
        // Only last_moves is changed here, not hs.pawns, so by the state pawn 0 is still on cell 0
        // while it walks.
        Walk(pawn: 0, 26, 27, 28, 29, 30, 31, 32, 33, 34, 35);
        Disturb(host, isCut: false);
        Walk(pawn: 1, 26);
        host.Seconds(1);
        // The walk of pawn 0 was given up with its state, so it is back on 0 and not on 35. Pawn 1
        // was sent after the disturbance, so its walk counts and ends on 26.
        Assert.Equal([0, 26], LudoBoardController.Instance.pawns.Take(2).Select(pawn => pawn.currentCell));

        static void Walk(int pawn, params int[] path) =>
            GameStore.UpdateKeys(
                [
                    new JArray(
                        "change",
                        new JArray("last_moves"),
                        Json.Parse($$"""[{"pawn_id":{{pawn}},"pawn_path":[{{string.Join(',', path)}}]}]""")
                    ),
                ],
                silent: false,
                fromRecording: false
            );
    }

    [Fact]
    public void At_a_wide_table_the_choice_of_the_die_stays_in_the_window()
    {
        using var host = Start(2, "English");
        // Kept only to tell the tables apart. The new window shape brings another controller, and
        // without waiting for it the test would measure the old table.
        var upright = LudoBoardController.Instance;
        host.Window.Resize(new(800, 450));
        host.Until(() => LudoBoardController.Exists && LudoBoardController.Instance != upright, "the table for this window", 10);
        var (pawn, options) = (LudoBoardController.Instance.pawns[0], LudoBoardController.Instance.optionsTooltip);
        // From the middle of the board to its upper edge.
        foreach (var cell in Enumerable.Range(34, 6))
        {
            // The cells run from 34 to 39, and on each one the pawn is offered the choice of 5 and
            // 6.
            pawn.Place(cell);
            options.OpenOptions(pawn.pawnID, [5, 6], []);
            host.Seconds(0.5);
            // Only the upper edge of the bubble is checked, as the pawn moves towards the top.
            Assert.InRange(options.bubble.Get<Graphic>()!.WorldBounds.Max.Y, Camera.Visible.Min.Y, Camera.Visible.Max.Y);
        }
    }

    static JObject Options(int players) =>
        new()
        {
            ["game_options"] = new JObject { ["play_timeout"] = 300, ["num_players"] = players },
        };

    /// <summary>
    /// Without a join action the server picks the table by quick_game, and the table number is not
    /// used. With one, the client first opens the given table and then runs the action. The caller
    /// owns the host and has to dispose of it.
    /// </summary>
    PlayingHost Start(int players, string language, Action? join = null, long table = 0)
    {
        var host = new PlayingHost(Server, new MemoryDisk(), small: true, language: language);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("Ludo");
        if (join is null)
            OurWebSocket.Instance!.Send("engine", "quick_game", [0, "Ludo", Options(players)]);
        else
            GamesHelper.RedirectToGame(table, recording: false);
        host.Until(() => GameStore.GetGameModuleName() == "Ludo" && LudoBoardController.Exists, "the table", 30);
        join?.Invoke();
        host.Until(GameStore.IAmPlaying, "a seat", 30);
        return host;
    }

    /// <summary>
    /// Each round does one thing: a pawn that can move goes first, otherwise the die is thrown. The
    /// condition is looked at before each step, so nothing is clicked once it holds.
    /// </summary>
    static void Play(PlayingHost host, Func<bool> until)
    {
        while (true)
        {
            // Three things can end this wait, so the condition is asked again before anything is
            // clicked.
            host.Until(() => until() || Die.currentState == LudoDiceController.DiceState.Idle || Movable != null, "something to do", 120);
            if (until())
                return;
            var pawn = Movable;
            if (pawn != null)
            {
                // Both are read before the click, which may change them. The old last_moves is
                // later compared by reference, so a second move with the same content still counts
                // as new.
                var (before, usable) = (GameStore.Read("last_moves"), pawn.validMoves.Length);
                host.Click(pawn);
                // The choice of dice does not open for each move. When it does, it must offer as
                // many usable options as the pawn has valid moves; the first one is taken.
                if (Scenes.Find("Die0") is { IsActive: true } die)
                {
                    Assert.Equal(
                        usable,
                        LudoBoardController.Instance.optionsTooltip.option.Count(option => option.Object.IsActive && option.Interactable)
                    );
                    host.Click(die);
                }
                host.Until(() => GameStore.Read("last_moves") != before, "the move", 10);
                continue;
            }
            // A missing count is read as 0, so the first throw is noticed too.
            var rolls = (int)GameStore.Read("rolls_count", 0);
            host.Seconds(0.6);
            host.Click(Die);
            host.Until(() => (int)GameStore.Read("rolls_count", 0) != rolls, "the throw", 10);
        }
    }

    static LudoDiceController Die => Scenes.FindFirst<LudoDiceController>()!;

    /// <summary>
    /// Having valid moves is not enough: the collider must be on as well, or a click would not
    /// reach the pawn. If several can move, the first in the order of the board is taken.
    /// </summary>
    static LudoPawn? Movable =>
        LudoBoardController.Instance.pawns.FirstOrDefault(pawn => pawn.collider2D.Enabled && pawn.validMoves.Length > 0);

    /// <summary>
    /// Compares the cells in order, the first entry of hs.pawns with the first pawn and so on. It
    /// waits for them to agree, since a pawn may still be walking when the state already has its
    /// new cell.
    /// </summary>
    static void AssertAsTheStateSays(PlayingHost host) =>
        host.UntilSame(
            () => string.Join(' ', GameStore.Read("hs.pawns")!.Select(cell => (int)cell)),
            () => string.Join(' ', LudoBoardController.Instance.pawns.Select(pawn => pawn.currentCell)),
            "the pawns"
        );
}
