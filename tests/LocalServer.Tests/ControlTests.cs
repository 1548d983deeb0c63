using System.Net;
using System.Net.WebSockets;
using Microsoft.Extensions.Time.Testing;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tests;

public sealed class ControlTests : IAsyncLifetime
{
    const string LoadUser = "/ar/api/v4/main/load_user";

    readonly FakeTimeProvider time = new();
    LocalServerHost server = null!;
    TestClient client = null!;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(new() { AnswerDelay = TimeSpan.Zero, Time = time });
        client = new TestClient(server.Address);
        await client.SignIn();
    }

    public async Task DisposeAsync()
    {
        client.Dispose();
        await server.DisposeAsync();
    }

    [Fact]
    public async Task The_next_answers_fail_as_planned_and_those_after_them_do_not()
    {
        await Control(
            "next",
            new()
            {
                ["path"] = "main/load_user",
                ["status"] = 503,
                ["body"] = new JObject { ["should_update"] = true },
                ["times"] = 2,
            }
        );
        for (var i = 0; i < 2; i++)
        {
            var (status, body) = await client.Post(LoadUser);
            Assert.Equal((HttpStatusCode.ServiceUnavailable, true), (status, (bool?)body["should_update"]));
        }
        Assert.Equal(HttpStatusCode.OK, (await client.Post(LoadUser)).Status);
    }

    [Fact]
    public async Task A_late_answer_comes_when_its_time_has_come_and_one_planned_never_to_come_does_not()
    {
        server.Control.Delay("main/load_user", TimeSpan.FromSeconds(3));
        server.Control.NeverAnswer("main/create_user");
        var late = client.Post(LoadUser);
        var never = client.Post("/ar/api/v4/main/create_user");
        await server.Log.WaitFor(entry => entry is { Name: "POST main/create_user", Status: 0 });

        Assert.False(late.IsCompleted);
        while (!late.IsCompleted)
        {
            time.Advance(TimeSpan.FromSeconds(3));
            await Task.Yield();
        }
        Assert.Equal(HttpStatusCode.OK, (await late).Status);
        Assert.False(never.IsCompleted);

        await server.DisposeAsync();
        await Assert.ThrowsAsync<HttpRequestException>(() => never);
    }

    [Fact]
    public async Task A_dropped_socket_can_be_kept_from_coming_back()
    {
        await client.Connect();
        await client.Call("web", "fetch_user_parties");
        await client.Receive();
        await Control("drop");
        await Assert.ThrowsAsync<WebSocketException>(client.Receive);

        server.Control.Fail("mux", 503);
        await Assert.ThrowsAsync<WebSocketException>(() => client.Connect(address: "mux/2"));
        await client.Connect();
    }

    [Fact]
    public async Task A_silent_server_answers_no_ping_until_it_speaks_again()
    {
        await Assert.ThrowsAnyAsync<Exception>(async () =>
        {
            await client.Connect(pongWithin: TimeSpan.FromMilliseconds(400));
            server.Control.Silent = true;
            await client.Receive();
        });

        server.Control.Reset();
        await client.Connect();
        await client.Call("web", "fetch_user_parties");
        Assert.Equal("updatePartiesList", (string?)(await client.Receive())[0]);
    }

    [Fact]
    public async Task Web_pages_cannot_control_the_server()
    {
        using var http = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(server.Address, "control/drop"));
        request.Headers.Add("Origin", "https://elsewhere.example");
        Assert.Equal(HttpStatusCode.NotFound, (await http.SendAsync(request)).StatusCode);
    }

    async Task Control(string what, JObject? body = null) =>
        Assert.Equal(HttpStatusCode.OK, (await client.Post("control/" + what, body)).Status);
}
