/*
 * Runs the client against a local server that is started afresh for each test. A PlayingHost
 * clicks its way home, and VavaderPlayer then sits down, answers popups and plays cards until a
 * condition holds. The tests look at the server's log to see what the client sent, and use its
 * control to push commands, hold back answers or cut the connection. Each host is disposed when
 * its test method ends, before the server is stopped.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Games;

/// <summary>Whole games by mouse, from home to the summary.</summary>
public sealed class VavaderTableTests : IAsyncLifetime
{
    readonly SteppedTime time = new();
    /// <summary>
    /// Set by InitializeAsync, which xUnit awaits before the test runs, so tests can use it without
    /// a null check.
    /// </summary>
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Options(time));

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Theory]
    [InlineData("Vavader", "Arabic")]
    [InlineData("Vavader", "English")]
    [InlineData("TarneebEgyptian", "Arabic")]
    [InlineData("KoutBo4", "English")]
    [InlineData("KoutBo6", "Arabic")]
    [InlineData("Omani61", "English")]
    public void A_game_is_played_by_mouse_to_its_summary_and_another_one_after_it(string game, string language)
    {
        // An empty MemoryDisk for each host keeps anything stored by one case from reaching the
        // next.
        using var host = new PlayingHost(server, new MemoryDisk(), small: true, language: language);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame(game);
        var player = new VavaderPlayer(host);
        player.SitDown();
        host.Click("Start");
        player.Play();

        host.PlayAgain();
        // The second game is followed only to the player's first turn, which is enough to show
        // that it has begun.
        player.Play(() => GameStore.InState("in_hand") && GameStore.IsMyTurn());
        // Gives a surplus request time to reach the log before the count.
        host.Seconds(1);
        // One fetch of the whole state for each of the two games; a further reload along the way
        // would raise the count and fail the test.
        Assert.Equal(2, server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json"));
    }

    [Fact]
    public void Whoever_was_absent_is_back_with_any_press()
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("Vavader");
        var player = new VavaderPlayer(host);
        player.SitDown();
        host.Click("Start");
        player.Play(() => GameStore.InState("in_hand") && GameStore.IsMyTurn());
        // Marks the first of the four seats as idle, as if the server had noticed the absence
        // itself.
        server.Control.Push([
            "runEngineCommands",
            GameStore.GameID,
            new JObject
            {
                ["cmds"] = new JArray { new JArray("change", new JArray("players_idle"), new JArray(true, false, false, false)) },
            },
        ]);
        host.Until(() => Scenes.Find("IdlePopUp") is { IsActive: true }, "the notice");
        // The button has nothing to do with the notice; pressing it must still report the player
        // as back.
        host.Click("ScoreTableButton");
        host.Until(
            () =>
                server.Log.Entries.Any(entry =>
                    entry.Name == "engine/update_game_state" && entry.Content.ToText().Contains("unset_idle", StringComparison.Ordinal)
                ),
            "the player's return"
        );
    }

    [Theory]
    [InlineData("TarneebEgyptian")]
    [InlineData("KoutBo4")]
    [InlineData("KoutBo6")]
    [InlineData("Omani61")]
    public void A_reloaded_state_leaves_every_question_and_every_card_where_it_was(string game)
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame(game);
        var player = new VavaderPlayer(host);
        player.SitDown();
        host.Click("Start");
        for (var question = 0; question < 6; question++)
        {
            host.Until(() => VavaderPlayer.IsAsked, "something to do", 120);
            // Lets cards and popups come to rest, since positions are compared to two decimals and
            // a snapshot in mid-flight would not match later.
            host.Seconds(2);
            // The state object is kept to be compared by reference: the reload has arrived once
            // GameStore.gs is a different object.
            var (told, before) = (GameStore.gs, Seen());
            GameStore.ReloadGame(false);
            host.Until(() => GameStore.gs != told, "the whole state", 30);
            host.UntilSame(() => before, Seen, "the same questions and cards");
            // Answers the question or plays the card, so that the next pass of the loop meets a
            // new situation.
            player.Act();
        }
    }

    /// <summary>The popup on display, and where each card lies that can be seen.</summary>
    static string Seen() =>
        string.Join(
            '\n',
            [
                Scenes.FindFirst<PopUpsManager>()!.Object.Children.SingleOrDefault(popup => popup.ActiveSelf)?.Name ?? "",
                .. CardsController
                    .ins!.allCards.Where(card => card.Transform.LocalScale.X > 0.01f)
                    .Select(card => $"{card.Value} {card.Transform.Position:F2}"),
            ]
        );

    [Fact]
    public void A_bid_that_the_server_never_heard_is_asked_for_again()
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        host.ComeHome();
        var player = new VavaderPlayer(host);
        player.SitDown();
        host.Click("Start");
        host.Until(() => Scenes.Find("BidPopUp") is not null, "the question", 30);
        // Silenced before the click, so that the pass gets no answer.
        server.Control.Silent = true;
        host.Click("PassButton");
        // The popup closes at the click without waiting for the server, so only the state fetched
        // later can bring the question back.
        Assert.Null(Scenes.Find("BidPopUp"));
        server.Control.Drop();
        // What the silence has held back goes with the socket.
        host.Until(() => OurWebSocket.Instance is not { IsOpen: true }, "the broken socket");
        // Lifted only after the socket is seen to be broken; earlier, the held-back traffic could
        // still get through and the bid would not be lost.
        server.Control.Silent = false;
        host.Until(() => Scenes.Find("BidPopUp") is not null, "the question again", 60);
        // Reaching the play of the hand shows that the repeated question can be answered like the
        // first.
        player.Play(() => GameStore.InState("in_hand"));
    }
}
