using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Games;

/// <summary>Whole kingdoms by mouse, from home to the summary.</summary>
public sealed class TrixTableTests : IAsyncLifetime
{
    readonly SteppedTime time = new();
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(
        new() { Seed = 3, AnswerDelay = TimeSpan.Zero, OpponentPause = TimeSpan.Zero, Time = time });

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Theory]
    [InlineData("Trix", "Arabic")]
    [InlineData("TrixComplexPartner", "English")]
    [InlineData("Kasra", "English")]
    public void A_kingdom_is_played_by_mouse_to_its_summary_and_another_one_after_it(string game, string language)
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true, language: language);
        time.RunWith(host);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame(game);
        var player = new VavaderPlayer(host);
        player.SitDown();
        Assert.Equal(game, GameStore.GetGameModuleName());
        var first = GameStore.GameID;
        host.Click("Start");
        player.Play();
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 30);
        host.Seconds(2);

        host.Click("PlayAgain");
        host.Until(() => GameStore.GameID != first && GameStore.InState("new_game"), "the next table", 30);
        host.Click("Start");
        player.Play(() => GameStore.InState("in_hand") && GameStore.IsMyTurn());
        host.Seconds(1);
        Assert.Equal(2, server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json"));
    }
}
