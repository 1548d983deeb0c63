using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Games;

/// <summary>Whole games by mouse, from home to the summary.</summary>
public sealed class VavaderTableTests : IAsyncLifetime
{
    readonly SteppedTime time = new();
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(
        new() { Seed = 3, AnswerDelay = TimeSpan.Zero, OpponentPause = TimeSpan.Zero, Patience = TimeSpan.FromHours(1), Time = time });

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Theory]
    [InlineData("Vavader", "Arabic")]
    [InlineData("Vavader", "English")]
    [InlineData("TarneebEgyptian", "Arabic")]
    [InlineData("KoutBo4", "English")]
    [InlineData("KoutBo6", "Arabic")]
    public void A_game_is_played_by_mouse_to_its_summary_and_another_one_after_it(string game, string language)
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true, language: language);
        time.RunWith(host);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame(game);
        var player = new VavaderPlayer(host);
        player.SitDown();
        var first = GameStore.GameID;
        host.Click("Start");
        player.Play();
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary");
        host.Seconds(2);

        host.Click("PlayAgain");
        host.Until(() => GameStore.GameID != first && GameStore.InState("new_game"), "the next table", 30);
        host.Click("Start");
        player.Play(() => GameStore.InState("in_hand") && GameStore.IsMyTurn());
        host.Seconds(1);
        Assert.Equal(2, server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json"));
    }

    [Fact]
    public void A_bid_that_the_server_never_heard_is_asked_for_again()
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        time.RunWith(host);
        host.ComeHome();
        var player = new VavaderPlayer(host);
        player.SitDown();
        host.Click("Start");
        host.Until(() => Scenes.Find("BidPopUp") is not null, "the question", 30);
        server.Control.Silent = true;
        host.Click("PassButton");
        Assert.Null(Scenes.Find("BidPopUp"));
        server.Control.Drop();
        // What the silence has held back goes with the socket.
        host.Until(() => OurWebSocket.Instance is not { IsOpen: true }, "the broken socket");
        server.Control.Silent = false;
        host.Until(() => Scenes.Find("BidPopUp") is not null, "the question again", 60);
        player.Play(() => GameStore.InState("in_hand"));
    }
}
