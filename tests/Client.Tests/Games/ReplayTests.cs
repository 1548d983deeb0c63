/*
 * Plays whole games on a local server and then checks their recordings: playback, jumps by the
 * slider, a table turned while it plays, and recordings that are absent or unreadable. PlayGame
 * finishes a live game and hands back its id and final state, OpenReplay loads the recording under
 * that id, and Drag moves the slider to a share of it. The tests then compare GameStore, the
 * picture or the balls with what that moment should hold. PlayGame must have returned before
 * OpenReplay, since it is the one that closes the live table and waits until the client is home.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;
using Quorzel.Games.Pool;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

/// <summary>Games that are over, shown again.</summary>
public sealed class ReplayTests : IAsyncLifetime
{
    LocalServerHost server = null!;

    /// <summary>
    /// xUnit makes a new instance for each case and awaits this first, so every case has its own
    /// server and log. StandIn gives a game for the module ResignableGame.Name and null for other
    /// modules.
    /// </summary>
    public async Task InitializeAsync() =>
        server = await LocalServerHost.StartAsync(FastServer.Options(new() { Speed = 6 }) with { StandIn = ResignableGame.StandIn });

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Theory]
    [InlineData(false, "Vavader")]
    [InlineData(true, "Vavader")]
    [InlineData(false, "Basra")]
    public void A_whole_game_is_played_again_and_any_moment_of_it_can_be_found(bool hasNewerRouter, string module)
    {
        using var host = new PlayingHost(server, new MemoryDisk(), hasNewerRouter ? new NewerRouterWeb() : null, small: true);
        host.ComeHome();
        var (game, end) = PlayGame(host, module);
        // Taken after the live game and before the replay. The log only grows, so an equal count
        // further down proves that the replay and the reconnection sent no move and asked for no
        // state.
        var sent = Sent;
        OpenReplay(host, game);
        var lines = GameStore.recordingCommands.Length;

        // To the end, by dragging.
        Drag(host, 1);
        Assert.Equal(lines, GameStore.recordingStep);
        // Compared as text; a key that is absent on both sides counts as equal.
        foreach (var key in new[] { "state", "hs", "final_result", "overall_scores", "team_scores" })
            Assert.Equal(end[key]?.ToString(), GameStore.gs[key]?.ToString());

        // Playing up to a moment shows what a jump there shows.
        Drag(host, 0.3f);
        var start = GameStore.recordingStep;
        host.Click("Play");
        // The wait ends on exactly this step, not at or past it. Playback has to stop there,
        // because the snapshot is compared with a jump to start + 12.
        host.Until(() => GameStore.recordingStep == start + 12, "some moves", 60);
        host.Click("Stop");
        host.Seconds(3);
        var (played, picture) = (GameStore.gs.ToString(), host.Picture());
        // GoTo takes a step where the slider takes a share, so the very step of the snapshot can
        // be named.
        Replay.GoTo(start + 12);
        host.UntilSame(() => played, GameStore.gs.ToString, "the state");
        // Up to 20 bytes may differ by more than 8; a moved card changes far more than that.
        host.Until(() => AreSame(picture, host.Picture()), "the same picture");

        // A card can't be moved, and the table asks for nothing.
        var card = CardsController.ins!.allCards[(int)GameStore.GetMyStack()[0]["id"]!];
        host.Click(VavaderPlayer.EdgeOf(card));
        host.Click(VavaderPlayer.EdgeOf(card));
        host.Seconds(1);
        Assert.True(AreSame(picture, host.Picture()));
        server.Control.Drop();
        // The loss has to be seen first, or the next wait could end at once on the old connection.
        host.Until(() => OurWebSocket.Instance is { IsOpen: false }, "the loss to be noticed");
        host.Until(() => OurWebSocket.Instance is { IsOpen: true }, "a new connection", 30);
        host.Seconds(1);
        Assert.Equal(sent, Sent);

        host.Click("BurgerGameListMenu");
        host.Click("LeaveGameButton");
        host.Until(() => !OurSceneManager.loadingScene && GameStore.IsEmpty(), "home", 30);
        RegularGamesActions.PlayNow("Vavader", null);
        host.Until(GameStore.IAmPlaying, "a live game", 30);
    }

    /// <summary>Its recording is large, since each shot tells all that the balls do.</summary>
    [Fact]
    public void A_jump_among_the_racks_of_pool_lays_out_the_balls_of_that_moment()
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        host.ComeHome();
        OpenReplay(host, PlayGame(host, "Pool").Game);
        // Forward to 0.9 and back to 0.5, so balls must vanish and also return.
        foreach (var share in new[] { 0.3f, 0.9f, 0.5f })
        {
            Drag(host, share);
            ShowsBalls();
        }
        // Searches in steps of a hundredth for a moment between two racks. If no step lands on
        // one, the loop runs out near the end and the check below is made there.
        for (var share = 0.01f; share < 1 && !GameStore.InState("between_hands"); share += 0.01f)
            Drag(host, share);
        ShowsBalls();

        // Compares the sorted numbers of the balls in the state with those lying on the table.
        // Number 0 is left out on both sides, and sorting makes the order of the two sources
        // irrelevant.
        void ShowsBalls() =>
            host.UntilSame(
                () =>
                    string.Join(
                        ' ',
                        GameStore.Read("scene_state.balls")!.Select(ball => (int)ball["number"]!).Where(number => number != 0).Order()
                    ),
                () =>
                    string.Join(
                        ' ',
                        PoolGameController
                            .Instance!.ballsSpawner.Balls.Values.Where(ball => ball.IsOnTable && ball.Number != 0)
                            .Select(ball => ball.Number)
                            .Order()
                    ),
                "the balls in the state " + GameStore.Read("state")
            );
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_turned_table_goes_on_where_it_was(bool hasNewerRouter)
    {
        using var host = new PlayingHost(server, new MemoryDisk(), hasNewerRouter ? new NewerRouterWeb() : null, small: true);
        // The client must know the game and both of its scenes before PlayGame opens a table of
        // that name.
        ResignableGame.EnterClient();
        host.ComeHome();
        host.LayWindowWide();
        OpenReplay(host, PlayGame(host, ResignableGame.Name).Game);
        Assert.Equal("InGameLandscape", OurSceneManager.GetActiveScene());
        Drag(host, 0.5f);
        host.Click("Play");
        host.Seconds(3);
        // Read before the wait for the button, because playback goes on meanwhile; the range of 15
        // below has to cover that wait and the building of the other scene.
        var step = GameStore.recordingStep;

        host.Until(() => Scenes.Find("Turn") is { IsActive: true }, "the button", 30);
        host.Click("Turn");
        host.Until(() => OurSceneManager.GetActiveScene() == "InGame" && Scenes.Find("Stop") is { IsActive: true }, "the other table", 30);
        var turned = GameStore.recordingStep;
        // It goes on while the other table is built.
        Assert.InRange(turned, step, step + 15);
        host.Seconds(5);
        // Three to six moves in five seconds: fewer would mean that playback had stalled with the
        // change of scene, more that it runs too fast.
        Assert.InRange(GameStore.recordingStep, turned + 3, turned + 6);
    }

    /// <summary>One of each kind of table; nothing of the live game lies in the way.</summary>
    [Theory]
    [InlineData("Omani61")]
    [InlineData("ZodadaDeal")]
    [InlineData("Zadezuza")]
    [InlineData("SpiderSolitaire")]
    public void Other_tables_can_be_watched_again(string module)
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        host.ComeHome();
        var (game, _) = PlayGame(host, module);
        OpenReplay(host, game);
        // No assertion follows the jumps; the test asks that the client gets through them, forward
        // to 0.7, back to 0.15 and forward again.
        foreach (var share in new[] { 0.3f, 0.7f, 0.15f, 0.95f })
        {
            Drag(host, share);
            host.Seconds(1);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_recording_that_is_not_there_leads_back(bool hasNewerRouter)
    {
        using var host = new PlayingHost(server, new MemoryDisk(), hasNewerRouter ? new NewerRouterWeb() : null, small: true);
        host.ComeHome();
        // This test plays no game beforehand, so there is no recording to find under this id.
        GamesHelper.RedirectToGame(1, recording: true);
        host.Until(() => PopupsScheduler.ContainsPopup("error"), "a notice", 30);
        host.Until(() => OurSceneManager.GetActiveScene() == "Home", "home");
        Assert.False(PopupsScheduler.ContainsPopup("load_game_popup"));
    }

    /// <summary>
    /// An empty file, two that end like a line, and a web page that happens to hold a comma. Each
    /// must give null for the file as a whole, not an exception or an empty list.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("x,[];")]
    [InlineData("x,[\"[1]\"];")]
    [InlineData("<html>, sorry</html>")]
    public void What_is_no_recording_is_not_read_as_one(string file)
    {
        using var host = new ClientHost();
        Assert.Null(RecordingLine.TryReadAll(file));
    }

    /// <summary>
    /// Looked up at each use, so it belongs to the scene that is loaded now. Using it while no
    /// replay is open fails on null.
    /// </summary>
    static LoadRecording Replay => Scenes.FindFirst<LoadRecording>()!;

    /// <summary>Everything that players do, but for watching.</summary>
    int Sent =>
        server.Log.Entries.Count(entry =>
            entry.Name == "engine/get_gs_json" || (entry.Name == "engine/update_game_state" && !entry.ToString().Contains("watch"))
        );

    /// <summary>But for the last shades of soft edges.</summary>
    static bool AreSame(byte[] picture, byte[] other) => picture.Zip(other).Count(pixel => Math.Abs(pixel.First - pixel.Second) > 8) <= 20;

    (long Game, JObject End) PlayGame(PlayingHost host, string module = "Vavader")
    {
        // Or a winner is asked for a rating.
        FM.RateBox.OptOut();
        // The server moves for the players from here on, so the game reaches its end without a
        // click. It stays so for the rest of the test.
        server.Control.PlaysForPlayers = true;
        RegularGamesActions.PlayNow(module, null);
        host.Until(() => GameStore.InState("new_game"), "a table", 30);
        GameStore.UpdateGameState(new JObject { ["action"] = "start" });
        host.Until(() => GameStore.InState("after_hands"), "the end", 600);
        // Both are read before the table is closed, as the store is empty afterwards. The deep
        // copy keeps the final state apart from later changes.
        var (game, end) = (GameStore.GameID!.Value, (JObject)GameStore.gs.DeepClone());
        GamesHelper.CloseTable();
        host.Until(() => !OurSceneManager.loadingScene && GameStore.IsEmpty(), "home", 30);
        return (game, end);
    }

    static void OpenReplay(PlayingHost host, long game)
    {
        GamesHelper.RedirectToGame(game, recording: true);
        // An active Play button is the sign that the recording can be used; the two seconds after
        // it let the table settle.
        host.Until(() => Scenes.Find("Play") is { IsActive: true }, "the replay", 30);
        host.Seconds(2);
    }

    /// <summary>To a share of the game.</summary>
    static void Drag(PlayingHost host, float share)
    {
        // The value changes while the slider is held, as under a finger, and two frames pass
        // before the caller reads the result.
        host.Press(Replay.slider.Object);
        Replay.slider.Value = share;
        host.Release();
        host.Frames(2);
    }
}
