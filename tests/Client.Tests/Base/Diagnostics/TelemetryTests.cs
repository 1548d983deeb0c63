/*
 * Checks the telemetry socket: events wait until it opens and are then sent in order, and a lost
 * connection is replaced. The constructor loads the client into a fresh host for each test case. A
 * test sets VARDUNE_URL, places a VarduneWebSocket in the scene and runs frames, which opens a
 * scripted socket; the test then accepts or refuses it by hand.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Diagnostics;

public class TelemetryTests : IDisposable
{
    readonly TestHost host = new();

    public TelemetryTests() => ClientStart.Load(host.Engine);

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The newest socket, looked up on each use, so after a reconnect it is no longer the one a
    /// test saw before.
    /// </summary>
    ScriptedSocket Socket => ((ScriptedWeb)host.Engine.Platform.Web).Sockets[^1];

    [Fact]
    public void What_waited_is_sent_oldest_first_when_the_way_opens()
    {
        // Twenty more than are kept: numbers 0 to 99 arrive and 100 to 119 are dropped, so a full
        // queue turns away the newest.
        for (var i = 0; i < 120; i++)
            QuorzelHandlers.VarduneLog("event", new JObject { ["number"] = i });
        VarduneWebSocket.VARDUNE_URL = new("wss://monitor.example");
        Scenes.Place(new SceneObject("Telemetry") { Components = { new VarduneWebSocket() } });
        host.Frames();
        Assert.Empty(Socket.Sent);
        Socket.Accept();

        var sent = Socket.Sent.ConvertAll(text => JObject.Parse(text));
        Assert.Equal(Enumerable.Range(0, 100), sent.Select(item => (int)item["payload"]!["number"]!));
        // The sequence counts from 1 without gaps, while one session identifier covers the whole
        // batch.
        Assert.Equal(Enumerable.Range(1, 100), sent.Select(item => (int)item["session_info"]!["seq"]!));
        Assert.Single(sent.Select(item => (string?)item["session_info"]!["uuid"]).Distinct());
    }

    [Fact]
    public void A_lost_way_is_opened_again()
    {
        VarduneWebSocket.VARDUNE_URL = new("wss://monitor.example");
        Scenes.Place(new SceneObject("Telemetry") { Components = { new VarduneWebSocket() } });
        host.Frames();
        var first = Socket;
        first.Refuse("Nobody is there");
        // By this time a second socket must have been opened without any call from the test.
        host.Seconds(10.1);
        Assert.NotSame(first, Socket);
        Socket.Accept();
        // The failure of the first socket is itself reported, as the single message on the second.
        Assert.Contains("vardune_websocket_error", Assert.Single(Socket.Sent));
    }

    [Theory]
    [InlineData("wss://staging.example/events", true)]
    [InlineData("wss://monitor.example/events", false)]
    public void Only_a_server_for_new_versions_is_shown_the_credentials(string address, bool isShown)
    {
        QuorzelHandlers.Gateway = new([new("wss://staging.example")], "id", "password", "credential");
        VarduneWebSocket.VARDUNE_URL = new(address);
        Scenes.Place(new SceneObject("Telemetry") { Components = { new VarduneWebSocket() } });
        host.Frames();
        // The gateway lists staging.example, so that address gets both headers even though it has
        // a path as well; monitor.example is not listed and gets none.
        Assert.Equal(
            isShown ? ["id", "password"] : [],
            Socket.Request.Headers.Where(header => header.Key.StartsWith("CF-", StringComparison.Ordinal)).Select(header => header.Value)
        );
    }

    [Theory]
    [InlineData("OpenStore", "open_store")]
    [InlineData("splash_error", "splash_error")]
    public void Names_are_in_snake_case(string given, string sent) => Assert.Equal(sent, new JObjectEvent(given, null)._event);
}
