using Quorzel.Client.Tests;
using Quorzel.LocalServer;

namespace Quorzel.Bench;

/// <summary>The whole program with its server: how long the picture stands still when a screen is opened for the first time.</summary>
static class FirstLooks
{
    /// <summary>Much is compiled on the way here. Players get it ready, and wait for 30 ms at most.</summary>
    const double Limit = 120;

    static readonly string[] links = ["divisions", "competitions", "mission_progression", "games"];

    public static IEnumerable<string> Run()
    {
        var server = LocalServerHost
            .StartAsync(FastServer.Usual with { Time = new SteppedTime { IsHeld = true } })
            .GetAwaiter()
            .GetResult();
        using (var host = new PlayingHost(server, new MemoryDisk(), language: "English"))
        {
            host.ComeHome();
            host.Window.IsSeen = true;
            host.Seconds(5);
            foreach (var link in links)
            {
                AppInit.routes!.ExecCallback(link, []);
                yield return Costs.Line($"Opened first: {link}", Longest(host), "ms", Limit);
                if (link != links[^1])
                {
                    Routes.Uncover();
                    OurSceneManager.GoToHome();
                    host.Seconds(2);
                }
            }
            Scenes.FindFirst<GamesStoreRenderer>()!.Object.GetInChildren<TextField>()!.Text = "a";
            yield return Costs.Line("The first letter of a search", Longest(host), "ms", Limit);
        }
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
    }

    static double Longest(PlayingHost host)
    {
        var longest = 0.0;
        for (var frame = 0; frame < 300; frame++)
        {
            var start = ThreadTime.Milliseconds;
            host.Frames();
            longest = Math.Max(longest, ThreadTime.Milliseconds - start);
        }
        return longest;
    }
}
