using System.Diagnostics;
using System.Globalization;

namespace Quorzel.Client.Tests.Storage;

/// <summary>A small program saves without end and is killed, again and again.</summary>
public class KillTests
{
    const int Lanes = 4;

    static readonly int killsInEach = Soak.Times(3, 75);

    [Fact]
    public async Task Nothing_stored_is_lost_when_the_process_is_killed()
    {
        var folder = Directory.CreateTempSubdirectory("killed-saver");
        try
        {
            var lanes = Enumerable
                .Range(0, Lanes)
                .Select(lane => Task.Run(() => KillAgainAndAgain(Path.Combine(folder.FullName, $"{lane}"), lane)));
            var stored = await Task.WhenAll(lanes);
            Assert.All(stored, number => Assert.True(number >= killsInEach));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <returns>The last number that was said to be stored.</returns>
    static int KillAgainAndAgain(string folder, int seed)
    {
        var random = new Random(seed);
        var said = 0;
        for (var kill = 0; kill < killsInEach; kill++)
        {
            var program = Path.Combine(AppContext.BaseDirectory, "killed-saver.dll");
            var mode = seed % 2 == 0 ? "disk" : "memory";
            using var saver = Process.Start(
                new ProcessStartInfo("dotnet", [program, folder, mode, $"{said}"]) { RedirectStandardOutput = true }
            )!;
            var line = saver.StandardOutput.ReadLine();
            saver.WaitForExit(random.Next(12));
            saver.Kill();
            for (; line != null; line = saver.StandardOutput.ReadLine())
                said = int.TryParse(line, CultureInfo.InvariantCulture, out var number) ? number : throw new InvalidDataException(line);
        }
        return said;
    }
}
