using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Log;

namespace Quorzel.LocalServer.Tests;

public sealed class SocketTests : IAsyncLifetime
{
    LocalServerHost server = null!;
    TestClient client = null!;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(new() { AnswerDelay = TimeSpan.Zero });
        client = new TestClient(server.Address);
        await client.SignIn();
        await client.Connect();
    }

    public async Task DisposeAsync()
    {
        client.Dispose();
        await server.DisposeAsync();
    }

    [Theory]
    [InlineData("symposium", "init_symposium", "coplayers", "unseenNotifsCount", "mutedChannels")]
    [InlineData("symposium", "get_one_to_one_channels_last_messages", "oneToOneChannelsLastMessages")]
    [InlineData("web", "fetch_user_parties", "updatePartiesList")]
    [InlineData("web", "fetch_suggested_competitions_list", "mergeUser")]
    public async Task Calls_are_answered_by_pushes(string service, string call, params string[] pushes)
    {
        await client.Call(service, call);
        // Features that welcome a player may say more.
        var awaited = pushes.ToHashSet();
        while (awaited.Count > 0)
            awaited.Remove((string)(await client.Receive())[0]!);
    }

    [Fact]
    public async Task Nothing_is_told_to_a_connection_without_a_valid_session()
    {
        using var stranger = new TestClient(server.Address);
        await stranger.Connect("made-up");
        await stranger.Call("symposium", "init_symposium");
        await server.Log.WaitFor(entry => entry is { PlayerId: 0, Name: "symposium/init_symposium" });
        Assert.DoesNotContain(server.Log.Entries, entry => entry.Kind == TrafficKind.FrameOut);
    }

    [Fact]
    public async Task Odd_frames_do_no_harm()
    {
        foreach (var frame in new[] { "", "{", "{}", "[]", "[1,2,3]", "[null,null,[]]", "[\"self\",\"authenticate\",[]]" })
            await client.SendFrame(frame);
        await client.Connect();
        await client.Call("web", "fetch_user_parties");
        Assert.Equal("updatePartiesList", (string?)(await client.Receive())[0]);
    }

    [Fact]
    public async Task Two_players_are_served_side_by_side()
    {
        using var other = new TestClient(server.Address);
        var id = (long)(await other.SignIn("device-2"))["user"]!["id"]!;
        await other.Connect();
        await other.Call("web", "fetch_user_parties");
        await other.Receive();

        server.Control.Push(new JArray("show_toast", "for the other"), id);
        server.Control.Push(new JArray("show_toast", "for all"));
        Assert.Equal("for the other", (string?)(await other.Receive())[1]);
        Assert.Equal("for all", (string?)(await client.Receive())[1]);
    }

    [Fact]
    public async Task Telemetry_is_logged()
    {
        using var telemetry = new System.Net.WebSockets.ClientWebSocket();
        await telemetry.ConnectAsync(server.TelemetryAddress, default);
        await telemetry.SendAsync("""{"_event":"splash_error"}"""u8.ToArray(), default, true, default);
        await server.Log.WaitFor(entry => entry is { Kind: TrafficKind.Telemetry, Name: "splash_error" }).WaitAsync(TestClient.Patience);
    }
}
