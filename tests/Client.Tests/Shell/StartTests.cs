using Quorzel.LocalServer;
using Quorzel.LocalServer.Log;

namespace Quorzel.Client.Tests.Shell;

public class StartTests
{
    readonly MemoryDisk disk = new();

    static Task<LocalServerHost> StartServer() => LocalServerHost.StartAsync(new() { Seed = 1, AnswerDelay = TimeSpan.Zero });

    static string[] Requests(LocalServerHost server) =>
        [.. server.Log.Entries.Where(entry => entry.Kind == TrafficKind.Request).Select(entry => entry.Name).Where(name => name.Contains("main/"))];

    [Fact]
    public async Task A_new_player_comes_home_and_is_known_the_next_time()
    {
        await using var server = await StartServer();
        using (var host = new PlayingHost(server, disk))
        {
            host.ComeHome();
            Assert.True(LoadUser.isNewUser);
            Assert.Equal(["Home"], OurSceneManager.routesArray);
        }
        Assert.Equal(["POST main/create_user", "POST main/load_user"], Requests(server));

        using (var host = new PlayingHost(server, disk))
        {
            host.ComeHome();
            Assert.False(LoadUser.isNewUser);
        }
        Assert.Equal("POST main/load_user", Requests(server)[^1]);
        Assert.Equal(3, Requests(server).Length);
    }
}
