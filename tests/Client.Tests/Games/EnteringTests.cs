using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests.Tables;

namespace Quorzel.Client.Tests.Games;

/// <summary>From home to a table and back, as a player goes.</summary>
public sealed class EnteringTests : IAsyncLifetime
{
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(
        new() { Seed = 3, AnswerDelay = TimeSpan.Zero, OpponentPause = TimeSpan.Zero, Time = new FastTime(50) });

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Fact]
    public void A_player_goes_to_a_table_and_home_again()
    {
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        host.Click("PlayNow");
        host.Click("Casual");
        host.Until(() => Scenes.Find("Vavader") != null, "the table", 30);

        host.Click("Leave");
        host.Click("LeaveGame");
        host.ComeHome();
        host.Until(GameStore.IsEmpty, "the table to be cleared away");
        Assert.Equal(["Home"], OurSceneManager.routesArray);
    }
}
