/*
 * Times the desktop program by starting it as a separate process against a local server and
 * watching that server's traffic log. Run first checks that the program and a display exist, then
 * blocks on MeasureAsync, which lets one start go uncounted and takes the medians of the following
 * ones. Every start shares one temporary data folder and one server, so the later ones find the
 * account and caches of the first. Start launches the program, waits for the log to show home,
 * reads the process's figures and closes it through End.
 */
using System.Diagnostics;
using Quorzel.LocalServer;

namespace Quorzel.Bench;

/// <summary>The published program in a real window: how long it takes to reach home, what it computes for that, and its memory.</summary>
static class StartingUp
{
    /// <summary>
    /// Odd, so that there is a middle one: index 7 / 2 = 3 is the fourth of seven in order.
    /// </summary>
    const int Starts = 7;

    public static readonly string Program = Path.GetFullPath(
        Path.Combine(AppContext.BaseDirectory, "../../../../src/Desktop/bin/Release/ready/quorzel")
    );

    public static bool IsPossible => File.Exists(Program) && !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"));

    public static IEnumerable<string> Run()
    {
        if (!IsPossible)
            return ["The start is measured where src/Desktop is published and there is a display"];
        return MeasureAsync().GetAwaiter().GetResult();
    }

    static async Task<string[]> MeasureAsync()
    {
        var data = Directory.CreateTempSubdirectory("quorzel-bench");
        await using var server = await LocalServerHost.StartAsync();
        // The first start makes the account and fills the caches.
        await Start(server, data.FullName);
        var starts = new List<(double Seconds, double Computed, double Memory)>();
        for (var i = 0; i < Starts; i++)
            starts.Add(await Start(server, data.FullName));
        data.Delete(recursive: true);
        // Each figure is put in order by itself, so the three medians may come from different
        // starts.
        return
        [
            Costs.Line("Second start to home", starts.Select(start => start.Seconds).Order().ElementAt(Starts / 2), "s", 0.8),
            Costs.Line(
                "Second start, computed by all threads",
                starts.Select(start => start.Computed).Order().ElementAt(Starts / 2),
                "s",
                2
            ),
            Costs.Line("Memory at home", starts.Select(start => start.Memory).Order().ElementAt(Starts / 2), "MB", 200),
        ];
    }

    /// <summary>Settings are kept, as when a player closes the window.</summary>
    public static async Task End(Process running)
    {
        // SIGTERM lets the program shut down by itself, where Process.Kill would end it at once
        // with nothing saved.
        using (var end = Process.Start("kill", ["-TERM", $"{running.Id}"]))
            await end.WaitForExitAsync();
        await running.WaitForExitAsync();
    }

    static async Task<(double Seconds, double Computed, double Memory)> Start(LocalServerHost server, string data)
    {
        var isHome = new TaskCompletionSource();
        // Listening begins before the process does, so that no entry can be missed.
        server.Log.Added += Look;
        var start = Stopwatch.GetTimestamp();
        using var running = Process.Start(Program, ["--data", data, "--server", server.Address.AbsoluteUri]);
        // A start that does not reach home within 30 seconds ends the bench with a
        // TimeoutException.
        await isHome.Task.WaitAsync(TimeSpan.FromSeconds(30));
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        // Process keeps the values it has read, so they are dropped here, and read while the
        // program still runs.
        running.Refresh();
        var result = (seconds, running.TotalProcessorTime.TotalSeconds, running.WorkingSet64 / 1e6);
        server.Log.Added -= Look;
        await End(running);
        return result;

        void Look(LocalServer.Log.TrafficEntry entry)
        {
            // Home counts as reached when the program reports it as its location. The entry may
            // come more than once, which TrySetResult bears and SetResult would not.
            if (entry.Name == "location/set_location" && entry.Content?.ToString().Contains("Home", StringComparison.Ordinal) == true)
                isHome.TrySetResult();
        }
    }
}
