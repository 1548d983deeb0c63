using System.Net;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tests;

/// <summary>What players make of their own account, and what others see of it.</summary>
public sealed class OwnAccountTests : IAsyncLifetime
{
    static readonly byte[] png = [0x89, (byte)'P', (byte)'N', (byte)'G', 1, 2, 3];

    LocalServerHost server = null!;
    TestClient client = null!;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(new() { AnswerDelay = TimeSpan.Zero });
        client = new TestClient(server.Address);
        await client.SignIn();
    }

    public async Task DisposeAsync()
    {
        client.Dispose();
        await server.DisposeAsync();
    }

    async Task<JToken> Me() => (await client.Post("main/load_user")).Body["user"]!;

    async Task<JToken> Seen(long id) => (await client.Post($"users/{id}", method: "GET")).Body["user"]!;

    async Task<HttpStatusCode> Rename(string name) =>
        (await client.Post("users", new() { ["user"] = new JObject { ["login"] = name } })).Status;

    async Task<string> Authorize() => (await client.Send("POST", "api/v3/users/authorize_login_change")).Text;

    static string Code(byte[] picture) => "data:image/jpeg;base64," + Convert.ToBase64String(picture);

    async Task<HttpStatusCode> Upload(string image) =>
        (await client.Post("users/switch_avatar", new() { ["avatar"] = "custom", ["image"] = image })).Status;

    [Theory]
    [InlineData("Layla", "true")]
    [InlineData("KARIM", "false")]
    [InlineData("x", "false")]
    public async Task Names_are_free_or_taken(string name, string answer) =>
        Assert.Equal(answer, (await client.Send("POST", "users/available", new() { ["user"] = new JObject { ["login"] = name } })).Text);

    [Fact]
    public async Task The_first_name_is_free_and_the_next_costs_tokens_once_a_day()
    {
        Assert.Equal("{}", await Authorize());
        Assert.Equal(HttpStatusCode.NoContent, await Rename("Layla"));
        Assert.Equal(
            ("Layla", 24_850, false),
            await Me() is var me ? ((string?)me["login"], (int)me["game_tokens"]!, (bool)me["free_login_change"]!) : default
        );

        Assert.Contains("not_verified", await Authorize());
        await client.Post("accounts/send_otp", new() { ["email"] = "a@b.c" });
        await client.Post("accounts/verify_otp", new() { ["otp"] = server.Control.Codes["a@b.c"] });
        await client.Post("accounts/confirm_connection");
        Assert.Contains("last_login_change", await Authorize());
        Assert.Equal(HttpStatusCode.UnprocessableEntity, await Rename("Leila"));
        Assert.Equal("Layla", (string?)(await Seen(1001))["login"]);
    }

    [Fact]
    public async Task A_picture_of_ones_own_is_seen_by_all_and_free_once()
    {
        Assert.Equal(HttpStatusCode.OK, await Upload(Code(png)));
        var address = ((string)(await Seen(1001))["avatar"]!)["custom:".Length..];
        using var http = new HttpClient();
        Assert.Equal(png, await http.GetByteArrayAsync(address));

        Assert.Equal(HttpStatusCode.OK, await Upload(Code(png)));
        var me = await Me();
        Assert.Equal(24_850 - (int)me["change_avatar_cost"]!, (int)me["game_tokens"]!);
        Assert.NotEqual("custom:" + address, (string?)me["avatar"]);

        Assert.Equal(HttpStatusCode.OK, (await client.Post("api/v3/main/switch_avatar", new() { ["avatar"] = "quorzel" })).Status);
        Assert.EndsWith("/avatars/1001.png", (string?)(await Me())["avatar"]);
    }

    [Theory]
    [InlineData("")]
    [InlineData("data:image/jpeg;base64,?")]
    [InlineData("data:image/jpeg;base64,AAAA")]
    public async Task What_is_no_picture_is_refused(string image)
    {
        Assert.Equal(HttpStatusCode.UnprocessableEntity, await Upload(image));
        Assert.Equal(HttpStatusCode.UnprocessableEntity, await Upload(Code([.. png, .. new byte[2_049_000]])));
    }

    [Fact]
    public async Task Everybody_has_a_page_and_arranges_his_own()
    {
        await client.Post("users/1001", new() { ["user"] = new JObject { ["bio"] = "Trix!" } }, "PUT");
        await client.Post(
            "users/update_profile_settings",
            new()
            {
                ["profile_settings"] = new JObject
                {
                    ["gifts"] = new JObject { ["order"] = 0, ["enabled"] = false },
                    ["show_bio"] = false,
                },
            },
            "PUT"
        );
        await client.Post("api/v3/main/set_country", new() { ["country"] = "SY" });
        var (mine, settings) = (await Seen(1001), (await Seen(1001))["profile_settings"]!);
        Assert.Equal(("Trix!", "سوريا", "sy"), ((string?)mine["bio"], (string?)mine["ar_country"], (string?)mine["country_code"]));
        Assert.Equal(
            (0, false, false, true),
            (
                (int)settings["gifts"]!["order"]!,
                (bool)settings["gifts"]!["enabled"]!,
                (bool)settings["show_bio"]!,
                (bool)settings["badges"]!["enabled"]!
            )
        );
        Assert.Null(mine["game_tokens"]);

        // A resident, a guest of the rankings, and nobody.
        Assert.Equal(
            ("سلمى", "royal", 14),
            await Seen(11) is var salma ? ((string?)salma["login"], (string?)salma["subscription_tier"], (int)salma["level"]!) : default
        );
        Assert.Equal("Guest205", (string?)(await Seen(205))["login"]);
        Assert.Equal(HttpStatusCode.NotFound, (await client.Post("users/999999", method: "GET")).Status);
        Assert.Equal(
            HttpStatusCode.UnprocessableEntity,
            (await client.Post("users/11", new() { ["user"] = new JObject { ["bio"] = "me" } }, "PUT")).Status
        );
    }

    [Fact]
    public async Task At_midnight_whoever_is_there_has_a_day_less_of_his_membership()
    {
        var time = new SteppedTime();
        await using var later = await LocalServerHost.StartAsync(new() { AnswerDelay = TimeSpan.Zero, Time = time });
        using var player = new TestClient(later.Address);
        await player.SignIn();
        await player.Connect();
        // An answer tells that the server knows of the player.
        await player.Call("web", "fetch_user_parties");
        await player.Receive("updatePartiesList");
        for (var days = 11; days > 9; days--)
        {
            time.Pass(TimeSpan.FromDays(1));
            JToken? left;
            while ((left = (await player.Receive("mergeUser"))[1]["zorva_left"]) is null) { }
            Assert.Equal(days, (int)left);
        }
    }

    [Fact]
    public async Task An_account_waits_for_its_deletion_and_is_then_gone()
    {
        var time = new SteppedTime();
        await using var later = await LocalServerHost.StartAsync(new() { AnswerDelay = TimeSpan.Zero, Time = time });
        using var player = new TestClient(later.Address);
        await player.SignIn();
        await player.Post("users/delete_account");
        async Task<JToken> Load() => (await player.Post("main/load_user")).Body["user"]!;
        Assert.Null((await Load())["pseudoid"]);
        time.Pass(TimeSpan.FromDays(30));
        Assert.NotNull((await Load())["pseudoid"]);
        var (status, next) = await player.Post("main/create_user", new() { ["device_id"] = "device-1" });
        // Whoever knew the first does not know this one.
        Assert.Equal((HttpStatusCode.Created, 1002), (status, (int)next["user"]!["id"]!));

        await client.Post("users/delete_account");
        Assert.NotNull((string?)(await Me())["deleted_at"]);
        await client.Post("users/cancel_account_deletion");
        Assert.Null((string?)(await Me())["deleted_at"]);
    }
}
