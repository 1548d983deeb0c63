using MessagePack;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Log;

namespace Quorzel.Client.Tests.Games;

public sealed class TouchRecordTests
{
    [Fact]
    public async Task Each_turn_tells_of_its_strokes_once()
    {
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Options() with
            {
                Settings = new() { ["enable_telemetry_data"] = true },
            }
        );
        using var host = new PlayingHost(server, new(), language: "English");
        host.ComeHome();
        var player = new VavaderPlayer(host);
        player.SitDown();
        host.Click("Start");
        List<TrafficEntry> Told() => [.. server.Log.Entries.Where(entry => entry.Name == "telemetry_data_collector")];
        player.Play(() => Told().Count > 1);

        var strokes = Told()
            .Select(entry => MessagePackSerializer.Deserialize<object[][]>(Convert.FromBase64String((string)entry.Content!["touches"]!)))
            .ToList();
        Assert.Equal("Vavader", (string?)Told()[0].Content!["game"]!["module"]);
        Assert.All(strokes, turn => Assert.NotEmpty(turn));
        Assert.All(strokes.SelectMany(turn => turn), stroke =>
            Assert.True(Convert.ToInt64(stroke[1]) <= Convert.ToInt64(stroke[2]) && ((object[])stroke[3]).Length >= 2)
        );
        Assert.Equal(strokes.Sum(turn => turn.Length), strokes.SelectMany(turn => turn).Select(stroke => stroke[1]).Distinct().Count());
    }
}
