/*
 * Plays pool with a real client against a local server and compares what the table shows with the
 * game state. Most tests sit down through Start, wait until MayShoot holds and then strike with
 * Shoot, which drags the power bar; PlayShot also aims first and waits for the balls to stop.
 * Where the server would be slow to bring about a situation, a test writes the change into
 * GameStore itself, in the form that Changed builds. The helpers read static state of the client,
 * so a test that restarts the program disposes of the first host before it makes the second.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Games.Pool;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
using Quorzel.LocalServer.Tests.Tables;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

/// <summary>Pool by mouse.</summary>
public sealed class PoolTableTests : PlayedTable
{
    [Theory]
    [InlineData("Arabic")]
    [InlineData("English")]
    public void A_rack_is_played_to_its_summary(string language)
    {
        using var host = Start(language, "quick_game");
        // One step is taken on each pass: either a pocket is called or a shot is played. Calling a
        // pocket doesn't end the turn, so the shot follows on a later pass. The wait also ends
        // when the match does, or the last pass would run into its limit.
        while (!GameManager.AfterHands)
        {
            host.Until(
                () => MayShoot || GameManager.AfterHands || GameManager.Instance.ShouldCallPocket && GameStore.IsMyTurn(),
                "the player's turn",
                120
            );
            if (GameManager.Instance.ShouldCallPocket)
                host.Click(Camera.WorldToScreen(Table.pocketsList[0].Transform.Position));
            else if (!GameManager.AfterHands)
                PlayShot(host);
        }
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 60);
        Assert.Equal(0, Quorzel.Pool.CSPDesyncCount);
        // The others' aim comes through a channel of its own.
        Assert.Contains(Server.Log.Entries, entry => entry.ToString().Contains("game_visual_updates_", StringComparison.Ordinal));
    }

    /// <summary>
    /// Each text names a disturbance, and the body compares against it literally. A changed text
    /// here must be changed there too, or the case silently becomes the undisturbed one.
    /// </summary>
    [Theory]
    [InlineData("nothing")]
    [InlineData("the server simulates alone")]
    [InlineData("answers come late")]
    [InlineData("the socket drops")]
    [InlineData("the program is started again")]
    public async Task Whatever_happens_a_shot_counts_once_and_the_balls_lie_where_the_server_has_them(string what)
    {
        // A server of its own, since delay and settings depend on the case. It is given the same
        // Time as the base class's server, so its clock still goes with the frames of the host.
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Options(Time) with
            {
                AnswerDelay = TimeSpan.FromSeconds(what == "answers come late" ? 1.5 : 0.05),
                Settings = new(FastServer.Settings)
                {
                    ["pool_client_side_prediction_enabled"] = what != "the server simulates alone",
                    ["enable_telemetry_data"] = true,
                },
            }
        );
        // Kept apart from the host, so that the program started again finds what the first one
        // stored.
        var disk = new MemoryDisk();
        var host = Start("English", "quick_game", server, disk);
        // No using here, because the host may be replaced halfway. The finally block disposes of
        // whichever one is current.
        try
        {
            host.Until(() => MayShoot, "the player's turn", 120);
            host.Seconds(0.5);
            // Noted before the shot, as the count afterwards is measured against it.
            var turn = Turn;
            // A cue that is held steeply is to be held so again.
            GameManager.Instance.InclineAngle = what == "the program is started again" ? 3 : 0;
            Shoot(host, 0.8f);
            if (what == "the socket drops")
            {
                server.Control.Drop();
            }
            else if (what == "the program is started again")
            {
                // The first program must be gone before the second starts. The shot has been
                // struck but not yet waited for, so the restart falls into the middle of it.
                host.Dispose();
                host = new PlayingHost(server, disk, small: true);
                host.ComeHome();
                host.Click("BackToTable");
                host.Until(() => GameManager.IsInHand && PoolGameController.Instance != null, "the table", 30);
            }
            // Waits for more than the old count, not for exactly one more. A shot counted twice
            // then fails at the comparison below instead of running into the time limit.
            host.Until(() => Turn > turn, "the shot to count", 60);
            // Positions can be compared only at rest, and three separate flags tell of movement,
            // so all of them have to be clear.
            host.Until(
                () => GameManager.Instance is { IsAnimating: false } && !Table.ballsSpawner.isAnimating && !GameManager.IsInAnimationState,
                "the balls to lie still",
                60
            );
            Assert.Equal(turn + 1, Turn);
            if (what == "the program is started again")
                Assert.Equal(3, (float)StorageHelper.ReadPoolShotInfo().Item1["incline_angle"]!);
            // After a foul the other player moves the cue ball at once.
            foreach (
                var ball in GameStore
                    .Read("scene_state.balls")!
                    .Where(ball => (int)ball["number"]! != 0 || !GameManager.Instance.CanHaveBallInHand)
            )
            {
                // A ball's number in the state is its key among the balls on the table. Both
                // coordinates must agree to within 0.00001.
                var seen = Table.ballsSpawner.Balls[(int)ball["number"]!].Position;
                Assert.Equal((float)ball["center"]![0]!, seen.X, 0.00001f);
                Assert.Equal((float)ball["center"]![1]!, seen.Y, 0.00001f);
            }
            Assert.Equal(0, Quorzel.Pool.CSPDesyncCount);
            // The first shot has the id 0. The cast to a nullable number makes an entry without an
            // id compare as unequal instead of throwing.
            if (what == "nothing")
                Assert.Contains(server.Log.Entries, entry =>
                    entry.Name == "telemetry_data_collector" && (int?)entry.Content!["game"]!["shot_id"] == 0
                );
        }
        finally
        {
            host.Dispose();
        }
    }

    /// <summary>
    /// The table is opened by another player over a bare connection, without a client. The host
    /// then looks on, takes seat 1 and shoots for the break. Having won it, the host must be able
    /// to strike without any further wait.
    /// </summary>
    [Fact]
    public async Task Whoever_wins_the_break_can_pull_the_cue_at_once()
    {
        using var connection = new TestClient(Server.Address);
        var other = await TableClient.SignIn(connection, "other");
        await other.Enter("create_game_state", new JObject { ["game_options"] = new JObject() }, "Pool");
        using var host = new PlayingHost(Server, new MemoryDisk(), small: true);
        host.ComeHome();
        GamesHelper.RedirectToGame(other.GameId, recording: false);
        host.Until(() => PoolGameController.Instance != null, "the table", 30);
        OurWebSocket.Instance!.Send("engine", "join_game", [other.GameId, "", 1]);
        // The seat must be confirmed before the other player starts the game, or it would start
        // without this one.
        host.Until(() => GameStore.GetMyIndex() == 1, "a seat", 30);
        host.Await(other.Do("start"));
        host.Until(() => MayShoot, "the shot at the target", 30);
        host.Seconds(1);
        Aim(host);
        Shoot(host, 0.1f);
        // The other one never shoots.
        host.Until(() => GameStore.InState("in_hand"), "the rack", 120);
        host.Seconds(1);
        // Asserted, not waited for: one second after the rack is up, the cue has to be free
        // already.
        Assert.True(MayShoot);
        Shoot(host, 1);
        host.Until(() => GameManager.IsInAnimationState, "the break");
    }

    /// <summary>Some servers tell only how the ball was struck.</summary>
    [Fact]
    public void The_shot_of_another_is_worked_out_here_if_the_server_leaves_it_to_clients()
    {
        using var host = Start("English", "quick_game");
        host.Until(() => MayShoot, "the player's turn", 120);
        host.Seconds(0.5);
        var shot = Json.Parse("""{"direction":[1,0.01],"distance_from_center":[0,0],"force":0.9,"modifiers":{"power":1,"spin":1}}""");
        // Three changes arrive as one update: the server no longer simulates, a shot was struck,
        // and the turn is the other player's. With two seats, 1 minus the own index is the other
        // one. No ball positions are sent, so any rolling must have been worked out here.
        GameStore.UpdateKeys(
            [Changed(true, "ss_disabled"), Changed(shot, "last_shot"), Changed(1 - GameStore.GetMyIndex(), "hs", "player_turn")],
            silent: false,
            fromRecording: false
        );
        host.Until(() => Table.ballsSpawner.isAnimating, "the balls to roll");
    }

    [Fact]
    public void The_cue_that_a_player_has_chosen_ends_behind_the_ball()
    {
        using var host = Start("English", "quick_game");
        host.Until(() => MayShoot, "the player's turn", 120);
        var cues = Scenes.FindFirst<CuesLoad>()!;
        // The default picture is shown until the chosen one has loaded, and the check below is
        // about the frame of the chosen one.
        host.Until(() => cues.cueSprite.Sprite != cues.defaultCueSprite, "its picture", 10);
        // Taken into the cue's own coordinates, where its frame is defined, so the check holds
        // whichever way the cue points.
        var ball = cues.cueSprite.Transform.ToLocal(Table.ballsSpawner.Balls[0].Transform.Position);
        Assert.False(cues.cueSprite.Frame.Contains(new(ball.X, ball.Y)));
    }

    [Fact]
    public void The_back_key_puts_a_held_cue_ball_back()
    {
        using var host = Start("English", "quick_game");
        host.Until(() => MayShoot, "the player's turn", 120);
        // Allowed by setting the flag directly, without a foul having to happen first.
        GameManager.Instance.UpdateStatusFlags(["ball_in_hand"]);
        var ball = Table.ballsSpawner.Balls[0].Transform;
        var (before, held) = (ball.Position, Camera.WorldToScreen(ball.Position));
        // Window events count height from the opposite edge to WorldToScreen. In a window 600
        // high, a y of 200 becomes 400.
        held.Y = host.Window.Size.Height - held.Y;
        // The mouse first comes to rest on the ball, then presses, then moves 40 and 80 to the
        // side. The button is never released, so the ball is still held when the key is pressed.
        foreach (var step in new[] { 0, 40, 80 })
        {
            host.Window.Raise(new WindowEvent.MouseMoved(held + new System.Numerics.Vector2(step, 0)));
            host.Frames(2);
            if (step == 0)
                host.Window.Raise(new WindowEvent.MousePressed(0, held));
            host.Frames(4);
        }
        Assert.NotEqual(before, ball.Position);
        Assert.True(GameManager.Instance.IsBallInHand);
        host.PressKey(Key.Escape);
        host.Frames(4);
        // One comparison for both results: the ball is back at its exact old place and is no
        // longer in hand.
        Assert.Equal((before, false), (ball.Position, GameManager.Instance.IsBallInHand));
        // The key was used up by the ball and must not have opened a popup as well.
        Assert.True(PopupsScheduler.IsListEmpty());
    }

    [Fact]
    public void Who_runs_out_of_time_with_the_cue_ball_in_hand_is_told_and_holds_it_no_longer()
    {
        using var host = Start("English", "quick_game");
        host.Until(() => MayShoot, "the player's turn", 120);
        Table.TakeBallInHand();
        Assert.True(GameManager.Instance.IsBallInHand);
        // What the server sends when time runs out: the turn count rises by one, the foul is
        // named, and the turn passes to the other seat.
        GameStore.UpdateKeys(
            [Changed(Turn + 1, "total_turns"), Changed("time_over", "foul"), Changed(1 - GameStore.GetMyIndex(), "hs", "player_turn")],
            silent: false,
            fromRecording: false
        );
        // No frame runs between the update and these checks, so the message and the letting go
        // have to happen within UpdateKeys itself.
        Assert.Equal(I18n.T("games.pool.messages.time_over"), Table.messageController.messageUI.Text);
        Assert.False(GameManager.Instance.IsBallInHand);
        // Either object may be missing altogether; only one that is active fails the test.
        Assert.False(Scenes.Find("Kitchen") is { IsActive: true } || Scenes.Find("Cloth") is { IsActive: true });
    }

    [Fact]
    public void A_cue_that_was_bought_at_the_table_is_shown_among_the_own_ones()
    {
        using var host = Start("English", "quick_game");
        static List<Quorzel.Store.TableCueRow> Rows() => Scenes.FindAll<Quorzel.Store.TableCueRow>();
        host.Click("CueStore");
        host.Until(() => Rows().Count > 0, "the player's cues", 30);
        host.Seconds(1);
        // Counted a second after the first row appears, to give the rest of the list time to fill.
        var owned = Rows().Count;
        host.Click("sidepanel.store");
        host.Seconds(1);
        host.Click(Rows()[0].Use.Object);
        host.Click("Submit");
        // The rows of the store and those of the player are found by the same search, so the count
        // alone proves little. The tab must also have gone back to the first one.
        host.Until(
            () => Rows().Count == owned + 1 && Scenes.FindFirst<Quorzel.Store.PoolStoreUI>()!.Tabs.Component.currentIndex == 0,
            "the new cue among them",
            30
        );
    }

    /// <summary>
    /// Builds a change command as GameStore takes it. Changed(1, "hs", "player_turn") gives
    /// ["change", ["hs", "player_turn"], 1].
    /// </summary>
    static JArray Changed(JToken value, params string[] path) => ["change", new JArray(path), value];

    /// <summary>
    /// Gives -1 as long as the state holds no count.
    /// </summary>
    static int Turn => (int)GameStore.Read("total_turns", -1);

    static bool MayShoot => !AbstractShootingController.IsDisabled() && GameStore.IsMyTurn();

    static PoolGameController Table => PoolGameController.Instance!;

    /// <summary>
    /// Clicks the first ball that is on the table, isn't the cue ball and may be hit now, then runs
    /// 40 frames before anyone strikes. Throws if there is no such ball.
    /// </summary>
    static void Aim(TestHost host)
    {
        var ball = Table.ballsSpawner.Balls.Values.First(ball =>
            ball.Number != 0 && ball.IsOnTable && !CueController.IsWrongBall(ball.Number)
        );
        host.Click(Camera.WorldToScreen(ball.Transform.Position));
        host.Frames(40);
    }

    /// <summary>
    /// Strikes with full power at the break and with 0.3 otherwise, also when the state doesn't
    /// mention a break.
    /// </summary>
    static void PlayShot(TestHost host)
    {
        Aim(host);
        // Asked again, because the turn may have ended during the frames that aiming takes.
        if (MayShoot)
            Shoot(host, GameStore.Read("is_break") is { } isBreak && (bool)isBreak ? 1 : 0.3f);
        // The start has to be seen first. Otherwise the wait for the end would be over at once,
        // before the balls have moved.
        host.Until(() => GameManager.Instance.IsAnimating, "the shot", 5);
        host.Until(() => !GameManager.Instance.IsAnimating || GameManager.AfterHands, "the balls to lie still", 60);
    }

    /// <summary>
    /// Pulls the power bar down in its own units, from -100 to -150 - 510 * power: -660 for full
    /// power, -303 for 0.3. Converting through the bar's transform keeps the drag right wherever
    /// the bar lies on the screen.
    /// </summary>
    static void Shoot(TestHost host, float power)
    {
        var bar = Table.powerBarController.Transform;
        host.Press(Camera.WorldToScreen(bar.ToWorld(new(0, -100, 0))));
        host.DragTo(Camera.WorldToScreen(bar.ToWorld(new(0, -150 - 510 * power, 0))));
        host.Release();
    }

    /// <summary>
    /// Signs in, asks the engine for a pool game by the given call and returns once the match is in
    /// hand. Without a server it uses the one of the base class, and without a disk an empty one.
    /// The caller has to dispose of the host.
    /// </summary>
    PlayingHost Start(string language, string call, LocalServerHost? server = null, MemoryDisk? disk = null)
    {
        var host = new PlayingHost(server ?? Server, disk ?? new MemoryDisk(), small: true, language: language);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("Pool");
        OurWebSocket.Instance!.Send("engine", call, [0, "Pool"]);
        host.Click("Start");
        host.Until(() => GameManager.IsInHand, "the match", 30);
        return host;
    }
}
