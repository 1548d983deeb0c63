using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Games;

/// <summary>Whole games by mouse, from home to the summary.</summary>
public sealed class VavaderTableTests : IAsyncLifetime
{
    readonly SteppedTime time = new();
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(
        new() { Seed = 3, AnswerDelay = TimeSpan.Zero, OpponentPause = TimeSpan.Zero, Time = time });

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Fact]
    public void A_game_is_played_by_mouse_to_its_summary()
    {
        using var host = new PlayingHost(server, new MemoryDisk());
        time.RunWith(host);
        host.ComeHome();
        var player = new VavaderPlayer(host);
        player.SitDown();
        host.SavePng("/tmp/vavader/start.png");
        host.Click("Start");
        player.Play(() => GameStore.InState("in_hand"));
        host.SavePng("/tmp/vavader/inhand.png");
        player.Play();
        host.Seconds(3);
        host.SavePng("/tmp/vavader/end.png");
        Assert.Equal(1, server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json"));
    }
}
