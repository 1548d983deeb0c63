using System.Diagnostics;

namespace Quorzel.Bench;

/// <summary>The published program in a real window: what ten screens leave in memory once the player is home again. Takes some minutes.</summary>
static class TouringScreens
{
    static readonly TimeSpan look = TimeSpan.FromSeconds(4),
        rest = TimeSpan.FromSeconds(80);

    static readonly string[] screens =
    [
        "store",
        "games",
        "competitions",
        "divisions",
        "clubs",
        "clubs/5",
        "collectable_items",
        "settings",
        "game_events",
        "zirovav",
    ];

    public static IEnumerable<string> Run() =>
        StartingUp.IsPossible
            ? MeasureAsync().GetAwaiter().GetResult()
            : ["What a tour leaves is measured where src/Desktop is published and there is a display"];

    static async Task<string[]> MeasureAsync()
    {
        var data = Directory.CreateTempSubdirectory("quorzel-bench").FullName;
        // What greets a new player holds every link back.
        await Run(data, () => Task.CompletedTask);
        // What a screen tells at the first visit would cover the next ones.
        await Run(data, () => Tour(data));
        using var running = Process.Start(StartingUp.Program, ["--data", data]);
        await Task.Delay(rest, TimeProvider.System);
        var before = Memory(running);
        await Tour(data);
        // The first leads to the competitions, if they have been looked at.
        await Open("home", data);
        await Open("home", data);
        await Task.Delay(rest, TimeProvider.System);
        var after = Memory(running);
        await StartingUp.End(running);
        Directory.Delete(data, recursive: true);
        return
        [
            Costs.Line("Memory at home", before, "MB", 250),
            Costs.Line("After ten screens, by that before them", after / before, "times", 1.5),
        ];
    }

    static async Task Run(string data, Func<Task> use)
    {
        using var running = Process.Start(StartingUp.Program, ["--data", data]);
        await Task.Delay(look * 2, TimeProvider.System);
        await use();
        await StartingUp.End(running);
    }

    static async Task Tour(string data)
    {
        foreach (var screen in screens)
            await Open(screen, data);
    }

    /// <summary>Another start hands the link over to the window that is open.</summary>
    static async Task Open(string screen, string data)
    {
        using (var link = Process.Start(StartingUp.Program, ["--data", data, "quorzel://" + screen]))
            await link.WaitForExitAsync();
        await Task.Delay(look, TimeProvider.System);
    }

    static double Memory(Process running)
    {
        running.Refresh();
        return running.WorkingSet64 / 1e6;
    }
}
