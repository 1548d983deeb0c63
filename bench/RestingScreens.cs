using Quorzel.Client.Tests;
using Quorzel.LocalServer;

namespace Quorzel.Bench;

/// <summary>The whole program with its server: each screen is opened as by a link, and then only looked at.</summary>
static class RestingScreens
{
    /// <summary>In seconds. What comes from the server has come, and what greets has greeted.</summary>
    const double Settling = 8;

    const int Frames = 600;

    /// <summary>What a frame may cost. More than a millisecond only where much of the screen sways.</summary>
    static readonly (string Link, double Limit)[] screens =
    [
        ("home", 1),
        ("games", 1),
        ("competitions", 1),
        ("divisions", 1),
        ("clubs", 1),
        ("clubs/5", 1),
        ("store", 1),
        ("subscriptions_popup", 6),
        ("notifications", 1),
        ("settings", 1),
        ("friends", 1),
        ("parties", 1),
        ("game_events", 1),
        ("profile", 1),
        ("profile/badges", 1.5),
        ("profile/my_items", 1),
        ("profile/collectables_wall", 1),
        ("social_gifting_send_gifts", 1),
        ("social_gifting_leaderboards", 1),
        ("gifts_road", 1),
        ("referral_progression", 1),
        ("mission_progression", 1),
        ("collectable_items", 4),
        ("pool_collectable_items", 2),
        ("xps_popup", 1),
        ("zirovav", 1),
        ("quorzel_radio", 1),
    ];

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
            host.Seconds(Settling);
            foreach (var (link, limit) in screens)
            {
                AppInit.routes!.ExecCallback(link, []);
                host.Seconds(Settling);
                var start = ThreadTime.Milliseconds;
                host.Frames(Frames);
                yield return Costs.Line($"At rest: {link}", (ThreadTime.Milliseconds - start) / Frames, "ms a frame", limit);
                Routes.Uncover();
                OurSceneManager.GoToHome();
                host.Seconds(3);
            }
        }
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
    }
}
