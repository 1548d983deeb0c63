/*
 * Plays games against a local server and checks that the client's store, kept up to date by
 * batches of commands, matches the whole state that the server sends on request. SitDown brings a
 * host from home to a table in new_game; the tests then start the game, push batches of their own
 * or drop the connection. Asked, fed by the server's log, counts the requests for the whole state.
 * AssertSameAsServer makes such a request itself, so a test that checks the count does so before
 * calling it.
 */
using System.Reflection;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

/// <summary>The state kept at a table, against the server that keeps the true one.</summary>
public sealed class WholeGameTests : IAsyncLifetime
{
    LocalServerHost server = null!;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(FastServer.Options(new() { Speed = 6 }));
        // The log forgets the beginning of a long game.
        server.Log.Added += entry => Asked += entry.Name == "engine/get_gs_json" ? 1 : 0;
    }

    public async Task DisposeAsync() => await server.DisposeAsync();

    /// <summary>
    /// Each GameModule attribute on the assembly that holds Game gives one case, so a new module is
    /// tested without being listed here.
    /// </summary>
    public static TheoryData<string> Games =>
        [.. typeof(Game).Assembly.GetCustomAttributes<GameModuleAttribute>().Select(module => module.Name)];

    [Theory]
    [MemberData(nameof(Games))]
    public void A_game_that_others_play_for_the_player_never_needs_its_state_twice(string game)
    {
        for (var left = Soak.Times(1, 20); left > 0; left--)
        {
            using var host = SitDown(game);
            host.Until(() => Scenes.FindFirst<InGameData>() is not null, "the table", 30);
            // Sitting down already costs a request, and each further round of the loop adds that
            // of AssertSameAsServer, so the count is compared with this one and not with a fixed
            // number.
            var before = Asked;
            var missing = new HashSet<string>();
            // Names without a clip are gathered and checked at the end, so a failure shows each
            // missing one once. A sound that has its clip adds an empty list, which changes
            // nothing.
            Game.OnPlaySound.Add(sound =>
                missing.UnionWith(SoundManager.ClipOf("InGame/" + sound.Name, sound.Lang) == null ? [sound.Name] : [])
            );
            server.Control.PlaysForPlayers = true;
            GameStore.UpdateGameState(new JObject { ["action"] = "start" });
            host.Until(() => GameStore.InState("after_hands"), "the end", 200);

            // Has to come before AssertSameAsServer, whose own request would raise the count.
            Assert.Equal(before, Asked);
            Assert.True(GameStore.IAmPlaying());
            AssertSameAsServer(host);
            Assert.Empty(missing);
            // A module with UsePreSummaryPopup is expected to show PreSummaryPopUp until
            // preSummaryDisplayed is set, any other goes straight to GameSummaryNew. The expected
            // name is worked out again at each check, since the flag may change during the wait.
            host.Until(
                () =>
                    GameStore.gameModule!.GetCurrentLB(false)
                    == (
                        GameStore.gameModule is { UsePreSummaryPopup: true, preSummaryDisplayed: false }
                            ? "PreSummaryPopUp"
                            : "GameSummaryNew"
                    ),
                "the summary"
            );
        }
    }

    [Fact]
    public void A_connection_that_keeps_breaking_loses_nothing_of_the_game()
    {
        using var host = SitDown();
        server.Control.PlaysForPlayers = true;
        GameStore.UpdateGameState(new JObject { ["action"] = "start" });
        // The connection is dropped after 3 changes, then after 7 more, then after 11 more. The
        // growing gaps let the game reach its end however often it is interrupted.
        for (var batches = 3; !GameStore.InState("after_hands"); batches += 4)
        {
            // Declared inside the loop, so each listener counts down the variable of its own
            // round. Listeners of earlier rounds are not removed here and would otherwise shorten
            // the later waits.
            var left = batches;
            GameEventManager.On("change:gs:all", () => left--);
            host.Until(() => left <= 0 || GameStore.InState("after_hands"), "some batches", 60);
            server.Control.Drop();
        }
        // Each round ends with a drop, so the connection has to be back before the whole state can
        // be asked for.
        host.Until(() => OurWebSocket.Instance!.IsOpen, "a connection", 30);
        AssertSameAsServer(host);
    }

    [Fact]
    public void The_player_leads_a_trick_and_sees_it_taken()
    {
        using var host = SitDown();
        GameStore.UpdateGameState(new JObject { ["action"] = "start" });
        while (!GameStore.InState("in_hand") || !GameStore.IsMyTurn())
        {
            // The turn can come round during the bidding or in play. Only in the bidding does the
            // player speak; in in_hand the loop is left with the turn still unused.
            host.Until(GameStore.IsMyTurn, "the player's turn", 60);
            if (GameStore.InState("in_hand"))
                break;
            GameStore.UpdateGameState(Speak());
            // Usually the turn passes on. It can also stay with the player, when all four have
            // finished bidding and Speak has to send tarneeb next, so that counts as an answer
            // too.
            host.Until(
                () => !GameStore.IsMyTurn() || !GameStore.InState("hand_more") || GameStore.GetNumFinishedBidding() == 4,
                "an answer",
                30
            );
        }
        var me = GameStore.GetMyIndex();
        var led = GameStore.gameModule!.GetSaneTable()!["cards"]![(int)GameStore.Read("hs.round_index")!]!;
        // False sorts before true, so cards of the led suit come first. If nothing has been led,
        // or the hand has none of that suit, all keys are equal and the stable sort leaves the
        // first card of the hand in front.
        var card = GameStore.GetMyStack().OrderBy(card => led.HasValues && GamesHelper.CardSuit(card) != GamesHelper.CardSuit(led)).First();
        GameStore.gameModule.DropCard(
            new JObject
            {
                ["id"] = card["id"],
                ["val"] = card["val"],
                ["fromStack"] = $"stack_p_{me}",
                ["toStack"] = "sane_table",
            }
        );

        // At once, before the server knows.
        Assert.Equal(12, GameStore.GetMyStack().Count);
        Assert.Equal(card["val"], GameStore.gameModule.GetSaneTable()!["cards"]![me]!["val"]);
        Assert.False(GameStore.IsMyTurn());

        // The tricks of all sides are summed, so it doesn't matter who takes this one.
        host.Until(() => GameStore.Read("hs.num_eaten")!.Sum(tricks => (int)tricks) > 0, "the trick to be taken", 60);
        host.Until(GameStore.IsMyTurn, "the next turn", 60);
        // The one request is that of sitting down. The card that the client moved ahead of the
        // server therefore needed no whole state to put it right.
        Assert.Equal(1, Asked);
        AssertSameAsServer(host);
    }

    [Fact]
    public void A_batch_that_fails_costs_one_request_and_a_state_that_fails_too_leads_home()
    {
        using var host = SitDown();
        Resources.Register(new Template("UIPopups/UIGenericPopup", () => new SceneObject()));
        host.ExpectError("no object above");
        PushBroken();
        // One request came from sitting down, the second from the broken batch.
        host.Until(() => Asked == 2, "the state to be asked for", 30);
        host.Seconds(0.5);
        Push(5, "round");
        host.Until(() => (int)GameStore.Read("round")! == 5, "the next batch", 30);
        Assert.Equal(2, Asked);

        // However often, as long as the states are good.
        var states = 0;
        GameStore.OnSetGS.Add(_ => states++);
        for (var again = 1; again <= 2; again++)
        {
            host.ExpectError("no object above");
            PushBroken();
            host.Until(() => states == again, "another state", 30);
        }

        host.ExpectError("no object above");
        host.ExpectError("widget");
        // Makes the requested state fail as well as the batch, which is what leads to table_lost.
        GameEventManager.On("change:gs", static () => throw new InvalidOperationException("widget"));
        PushBroken();
        host.Until(() => PopupsScheduler.ContainsPopup("table_lost"), "the way home", 30);
        host.ExpectError("no object above");
        PushBroken();
        Push(6, "round");
        host.Until(() => (int)GameStore.Read("round")! == 6, "the next batch", 30);
        // One request for sitting down, one for the first broken batch, two in the loop and one
        // whose state failed too. The broken batch pushed after table_lost has asked for nothing.
        Assert.Equal(5, Asked);
    }

    [Fact]
    public void A_state_of_a_table_that_the_player_has_left_changes_nothing()
    {
        using var host = SitDown();
        // Kept now, because the store is empty once the player is home.
        var late = GameStore.gs.DeepClone();
        var (here, another) = (GameStore.GameID, (JObject)late.DeepClone());
        another["id"] = 4712;
        server.Control.Push(["updateEngine", 4712, another]);
        // Nothing is meant to happen, so there is no condition to wait for. The second gives a
        // state that was wrongly taken over time to show.
        host.Seconds(1);
        Assert.Equal(here, GameStore.GameID);
        OurSceneManager.GoToHome();
        host.Until(() => !OurSceneManager.loadingScene && GameStore.IsEmpty(), "home", 30);
        server.Control.Push(["updateEngine", 4711, late]);
        host.Seconds(1);
        Assert.True(GameStore.IsEmpty());
        Assert.Equal("Home", OurSceneManager.GetActiveScene());
    }

    [Fact]
    public void A_new_start_leaves_nothing_of_a_table_and_its_screen()
    {
        using var host = SitDown();
        OurSceneManager.ResetToSplash();
        host.Until(() => Scenes.Find("InGame(Clone)") == null, "the table to go");
        host.ComeHome();
        // Inactive scenes are counted too, so a hidden leftover would fail the test.
        Assert.Single(Scenes.FindAll<StartScene>(includeInactive: true));
        Assert.True(GameStore.IsEmpty());
    }

    /// <summary>Its path leads through an array.</summary>
    void PushBroken() => Push("x", "players_info", 0, "login");

    /// <summary>
    /// Sends a batch with a single change command for the current table. Push(5, "round") puts
    /// ["change",["round"],5] under cmds; further path arguments lead deeper, with numbers as
    /// places in an array.
    /// </summary>
    void Push(JToken value, params JToken[] path) =>
        server.Control.Push([
            "runEngineCommands",
            GameStore.GameID,
            new JObject { ["cmds"] = new JArray { new JArray("change", new JArray(path.Cast<object>().ToArray()), value) } },
        ]);

    /// <summary>
    /// Leaves the table in new_game, so the caller sends start when it is ready for it. The caller
    /// also owns the host and has to dispose of it.
    /// </summary>
    PlayingHost SitDown(string game = "Vavader")
    {
        var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        var options = new JObject { ["final_score"] = 1, ["play_timeout"] = 300 };
        OurWebSocket.Instance!.Send("engine", "play_now", [0, game, new JObject { ["game_options"] = options }]);
        host.Until(() => GameStore.InState("new_game"), "a table", 30);
        return host;
    }

    /// <summary>Passes when that is allowed.</summary>
    static JObject Speak() =>
        GameStore.GetNumFinishedBidding() == 4 ? new() { ["action"] = "tarneeb", ["tarneeb"] = 1 }
        : (int)GameStore.Read("hs.bid", 0) == 0 ? new() { ["action"] = "bid", ["bid"] = 7 }
        : new() { ["action"] = "bid" };

    /// <summary>
    /// Describes the store, lets ReloadGame replace its content with the server's state and
    /// describes it again, so a difference is something the client kept wrongly. Without the wait
    /// for OnSetGS the kept state would be compared with itself.
    /// </summary>
    static void AssertSameAsServer(TestHost host)
    {
        var kept = Described();
        var asked = false;
        GameStore.OnSetGS.Add(_ => asked = true);
        GameStore.ReloadGame(false);
        host.Until(() => asked, "the whole state", 30);
        Assert.Equal(Described(), kept);
    }

    /// <summary>In the order of the names, without the seconds left, which run on, and the box won, which comes a moment later.</summary>
    static string Described() =>
        new JObject(
            GameStore
                .gs.Properties()
                .Where(static entry => entry.Name is not ("timeouts" or "loot_box"))
                .OrderBy(static entry => entry.Name, StringComparer.Ordinal)
        ).ToString();

    /// <summary>How often the client wanted the whole state.</summary>
    int Asked { get; set; }
}
