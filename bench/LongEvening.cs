/*
 * Plays 350 games one after the other against a local server and reports how much more memory is
 * in use than after the first ten. Play takes one game from the request to the closed table, and
 * Measure lets the program idle before it reads the memory. Play knows a new table only by finding
 * one in the scene, so each call must see its own table gone before the next begins.
 */
using System.Diagnostics;
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests;
using Quorzel.LocalServer;

namespace Quorzel.Bench;

/// <summary>The whole program with its server: racks of pool and games of all kinds, one after the other, and what stays of them in memory. Takes many minutes.</summary>
static class LongEvening
{
    const int First = 10,
        Racks = 40,
        Others = 300;

    /// <summary>Some games go on for hours.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(8);

    public static IEnumerable<string> Run()
    {
        using var server = new Running();
        // Disposed in reverse order, so the host goes before the server it uses.
        using var host = new PlayingHost(server.Host, new MemoryDisk(), language: "English");
        host.ComeHome();
        server.Host.Control.PlaysForPlayers = true;
        // The ordinal order makes each run play the same games in the same sequence.
        string[] modules = [.. GameStore.GetGamesKeys().Where(static name => name != "Pool").Order(StringComparer.Ordinal)];

        for (var game = 0; game < First; game++)
            Play(host, game == 0 ? "Pool" : modules[game * 5 % modules.Length]);
        var (before, managedBefore) = Measure(host);
        yield return $"After {First} games: {before:0} MB, {managedBefore:0} of them managed";

        for (var game = 1; game <= Racks + Others; game++)
        {
            // Spreads the 40 racks evenly over 340 games: Pool comes whenever game * 40 / 340
            // reaches the next whole number. That is first at game 9 (360 / 340 is 1, while 320 /
            // 340 is 0), then at 17, and for the fortieth time at 340.
            Play(host, game * Racks / (Racks + Others) > (game - 1) * Racks / (Racks + Others) ? "Pool" : modules[game % modules.Length]);
            // The pattern matches whatever comes and only names the two figures. Measure runs here
            // just for each fiftieth game.
            if (game % 50 == 0 && Measure(host) is var (now, managed))
                yield return $"After {game} more: {now:0} MB, {managed:0} of them managed";
        }
        yield return Costs.Line($"{Racks} racks and {Others} other games leave", Measure(host).Whole - before, "MB", 100);
    }

    static void Play(PlayingHost host, string module)
    {
        RegularGamesActions.QuickGame(module, null);
        host.Until(static () => Scenes.FindFirst<InGameData>() is not null, $"the table of {module}", 60);
        GameStore.UpdateGameState(new JObject { ["action"] = "start" });
        // Patience is real time, not a number of frames. A game that is not over by then is left
        // below.
        for (var began = Stopwatch.StartNew(); !GameStore.InState("after_hands") && began.Elapsed < Patience; )
            host.Frames();
        if (!GameStore.InState("after_hands"))
            GameStore.UpdateGameState(new JObject { ["action"] = "leave" });
        host.Seconds(5);
        GamesHelper.CloseTable();
        // It slides away while home is there already, and would pass for the next one.
        host.Until(static () => Scenes.FindFirst<InGameData>() is null, $"the end of the table of {module}");
    }

    /// <summary>Once the program has tidied up by itself.</summary>
    static (double Whole, double Managed) Measure(PlayingHost host)
    {
        for (var time = 0; time < 4; time++)
        {
            host.Seconds(35);
#pragma warning disable RS0030 // The collector works beside the frames, which go faster here than time.
            Thread.Sleep(TimeSpan.FromSeconds(1));
#pragma warning restore RS0030
        }
        using var program = Process.GetCurrentProcess();
        // No collection is forced, so garbage that still waits for the collector counts as managed
        // memory.
        return (program.WorkingSet64 / 1e6, GC.GetTotalMemory(forceFullCollection: false) / 1e6);
    }

    sealed class Running : IDisposable
    {
        /// <summary>
        /// Blocks until the server runs, so that an iterator can hold it with a plain using. A
        /// failed start throws its own exception, not an AggregateException.
        /// </summary>
        public LocalServerHost Host { get; } =
            LocalServerHost.StartAsync(FastServer.Options() with { IsWatched = false }).GetAwaiter().GetResult();

        public void Dispose() => Host.DisposeAsync().AsTask().GetAwaiter().GetResult();
    }
}
