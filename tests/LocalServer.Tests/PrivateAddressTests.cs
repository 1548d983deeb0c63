using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;

namespace Quorzel.LocalServer.Tests;

public sealed class PrivateAddressTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    LocalServerOptions Options =>
        new()
        {
            AnswerDelay = TimeSpan.Zero,
            IsPrivate = true,
            DataFolder = folder,
        };

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task Only_who_knows_the_address_gets_in()
    {
        await using var server = await LocalServerHost.StartAsync(Options);
        using var client = new TestClient(server.Address);
        var picture = (string?)(await client.Post("ar/api/v4/main/create_user", new() { ["device_id"] = "a" })).Body["user"]!["avatar"];
        using var http = new HttpClient();
        Assert.Equal(HttpStatusCode.OK, (await http.GetAsync(picture!["custom:".Length..])).StatusCode);
        await client.Connect();
        await client.Call("symposium", "init_symposium");
        await client.Receive("coplayers");

        var port = new Uri(server.Address, "/");
        foreach (
            var path in new[]
            {
                "ar/api/v4/main/create_user",
                server.Address.AbsolutePath.Trim('/')[..^1] + "/ar/api/v4/main/create_user",
                "control/codes",
            }
        )
            await Assert.ThrowsAsync<HttpRequestException>(() => http.PostAsync(new Uri(port, path), new StringContent("{}")));
        using var socket = new ClientWebSocket();
        await Assert.ThrowsAsync<WebSocketException>(() =>
            socket.ConnectAsync(new UriBuilder(new Uri(port, "mux/1")) { Scheme = "ws" }.Uri, default)
        );
    }

    [Fact]
    public async Task It_is_the_same_at_the_next_start_unless_somebody_has_taken_the_port()
    {
        Uri first;
        await using (var server = await LocalServerHost.StartAsync(Options))
            first = server.Address;
        await using (var server = await LocalServerHost.StartAsync(Options))
            Assert.Equal(first, server.Address);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(folder, "address.json")));

        using var stranger = new TcpListener(IPAddress.Loopback, first.Port);
        stranger.Start();
        await using var moved = await LocalServerHost.StartAsync(Options);
        Assert.NotEqual(first.Port, moved.Address.Port);
        Assert.Equal(first.AbsolutePath, moved.Address.AbsolutePath);
    }
}
