using System.Net;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tests;

public sealed class AccountTests : IAsyncLifetime
{
    static readonly LocalServerOptions Quick = new() { AnswerDelay = TimeSpan.Zero };

    LocalServerHost server = null!;
    TestClient client = null!;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(Quick);
        client = new TestClient(server.Address);
    }

    public async Task DisposeAsync()
    {
        client.Dispose();
        await server.DisposeAsync();
    }

    [Fact]
    public async Task A_device_is_created_once_and_known_from_then_on()
    {
        var (first, created) = await client.Post("/ar/api/v4/main/create_user", new() { ["device_id"] = "a" });
        var (second, found) = await client.Post("/en/api/v4/main/create_user", new() { ["device_id"] = "a" });
        var (_, other) = await client.Post("/ar/api/v4/main/create_user", new() { ["device_id"] = "b" });

        Assert.Equal((HttpStatusCode.Created, HttpStatusCode.OK), (first, second));
        Assert.Equal(IdIn(created), IdIn(found));
        Assert.NotEqual(IdIn(created), IdIn(other));
        Assert.Equal((null, "en"), ((string?)created["locale"], (string?)found["locale"]));
    }

    [Fact]
    public async Task Constants_come_again_only_when_they_differ()
    {
        var constants = (await client.SignIn())["server_consts"]!;
        Assert.Equal(2, constants["app_consts"]!["ws_urls"]!.Count());

        async Task<JToken> LoadWith(JToken? digest) =>
            (await client.Post("/ar/api/v4/main/load_user", new() { ["app_consts_md5"] = digest })).Body["server_consts"]!;

        Assert.Null((await LoadWith(constants["app_consts_md5"]))["app_consts"]);
        Assert.NotNull((await LoadWith("another"))["app_consts"]);
    }

    [Fact]
    public async Task Without_room_on_the_disk_players_can_still_play_and_read_once_that_nothing_is_kept()
    {
        var file = Path.GetTempFileName();
        await using var full = await LocalServerHost.StartAsync(Quick with { DataFolder = Path.Combine(file, "below") });
        using var player = new TestClient(full.Address);
        Assert.NotNull((await player.SignIn())["user"]!["login"]);
        await player.Connect();
        for (var i = 0; i < 3; i++)
            await player.Call("location", "set_location", "home");
        await player.Receive("genericMessage");
        await player.Call("symposium", "init_symposium");
        Assert.NotEqual("genericMessage", (string?)(await player.Receive())[0]);
        File.Delete(file);
    }

    [Fact]
    public async Task Two_servers_never_keep_their_players_in_one_folder()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        await using (await LocalServerHost.StartAsync(Quick with { DataFolder = folder }))
            await Assert.ThrowsAsync<FolderTakenException>(() => LocalServerHost.StartAsync(Quick with { DataFolder = folder }));
        await using (await LocalServerHost.StartAsync(Quick with { DataFolder = folder })) { }
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("")]
    [InlineData("made-up")]
    public async Task An_unknown_session_is_told_to_start_over(string session)
    {
        client.Session = session;
        var (status, body) = await client.Post("/ar/api/v4/main/load_user");
        Assert.Equal(HttpStatusCode.OK, status);
        Assert.NotNull(body["user"]!["pseudoid"]);
        Assert.Equal(HttpStatusCode.Unauthorized, (await client.Post("/ar/api/v4/main/reload_user_data", method: "GET")).Status);
    }

    [Fact]
    public async Task Accounts_and_sessions_outlive_the_server_and_are_kept_without_secrets()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            long id;
            string session;
            await using (var first = await LocalServerHost.StartAsync(Quick with { DataFolder = folder }))
            {
                using var before = new TestClient(first.Address);
                id = IdIn(await before.SignIn("my-device"));
                session = before.Session;
            }

            var kept = string.Concat(Directory.GetFiles(folder).Select(File.ReadAllText));
            Assert.Contains($"{id}", kept);
            Assert.DoesNotContain(session, kept);
            Assert.DoesNotContain("my-device", kept);

            await using var second = await LocalServerHost.StartAsync(Quick with { DataFolder = folder });
            using var after = new TestClient(second.Address) { Session = session };
            Assert.Equal(id, IdIn((await after.Post("/ar/api/v4/main/load_user")).Body));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public async Task A_session_vouches_for_the_new_number_of_its_device_and_the_old_one_opens_nothing()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            // As accounts were kept when each had one device.
            var (device, session) = (Digest("guessable"), Digest("my-session"));
            File.WriteAllText(
                Path.Combine(folder, "accounts.json"),
                $$"""[{ "Id": 1007, "Login": "Layla", "Device": "{{device}}", "Sessions": ["{{session}}"] }]"""
            );
            await using var host = await LocalServerHost.StartAsync(Quick with { DataFolder = folder });
            using var player = new TestClient(host.Address) { Session = "my-session" };
            Assert.Equal(1007, IdIn((await player.Post("main/load_user", new() { ["device_id"] = "random" })).Body));
            Assert.Equal(1007, IdIn((await player.Post("main/create_user", new() { ["device_id"] = "random" })).Body));
            Assert.NotEqual(1007, IdIn((await player.Post("main/create_user", new() { ["device_id"] = "guessable" })).Body));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }

        static string Digest(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
    }

    [Fact]
    public async Task An_unreadable_accounts_file_is_set_aside()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            File.WriteAllText(Path.Combine(folder, "accounts.json"), "[{ \"Id\": ");
            await using var host = await LocalServerHost.StartAsync(Quick with { DataFolder = folder });
            using var player = new TestClient(host.Address);
            Assert.NotNull((await player.SignIn())["user"]!["login"]);
            Assert.Equal("[{ \"Id\": ", File.ReadAllText(Path.Combine(folder, "accounts.json.unreadable")));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public async Task The_log_tells_everything_but_sessions()
    {
        await client.SignIn("my-device");
        await client.Connect();
        await client.Call("symposium", "init_symposium");
        await client.Receive("coplayers");

        var log = string.Join('\n', server.Log.Entries);
        Assert.Contains("POST main/load_user", log);
        Assert.Contains("self/authenticate", log);
        Assert.Contains("coplayers", log);
        Assert.DoesNotContain(client.Session, log);
        Assert.DoesNotContain("my-device", log);
    }

    static long IdIn(JObject answer) => (long)answer["user"]!["id"]!;
}
