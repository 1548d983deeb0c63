using System.Net;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tests;

public sealed class SignInTests : IAsyncLifetime
{
    const string Address = "salma@example.com",
        Number = "+962791234567";

    LocalServerHost server = null!;
    TestClient first = null!,
        second = null!;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(new() { AnswerDelay = TimeSpan.Zero });
        (first, second) = (new(server.Address), new(server.Address));
        await first.SignIn("first");
        await second.SignIn("second");
    }

    public async Task DisposeAsync()
    {
        first.Dispose();
        second.Dispose();
        await server.DisposeAsync();
    }

    static async Task<string?> ProveEmail(TestClient client, LocalServerHost server)
    {
        await client.Post("accounts/send_otp", new() { ["email"] = Address });
        return (string?)(await client.Post("accounts/verify_otp", new() { ["otp"] = server.Control.Codes[Address] })).Body["action"];
    }

    static async Task<long> IdOf(TestClient client) => (long)(await client.Post("main/load_user")).Body["user"]!["id"]!;

    [Fact]
    public async Task A_proof_leads_to_its_account_from_another_device_which_stays_there()
    {
        Assert.Equal("connect_account", await ProveEmail(first, server));
        Assert.Equal(HttpStatusCode.OK, (await first.Post("accounts/confirm_connection")).Status);
        Assert.Equal("redirect_to_account", await ProveEmail(second, server));
        Assert.Equal(await IdOf(first), (long)(await second.Post("accounts/confirm_switch")).Body["id"]!);

        // A lost session leads back to the same account, and the player sees both devices.
        await second.Post("main/create_user", new() { ["device_id"] = "second", ["device_model"] = "Loom" });
        Assert.Equal(await IdOf(first), await IdOf(second));
        var devices = (await first.Post("users/devices", method: "GET")).Body["devices"]!;
        Assert.Equal(2, devices.Select(device => (string?)device["device_id"]).Distinct().Count());
        Assert.DoesNotContain(devices, device => (string?)device["device_id"] is "first" or "second");
        Assert.Single(devices, static device => (bool)device["current"]!);
    }

    [Theory]
    [InlineData("DELETE", "users/devices/")]
    [InlineData("POST", "users/delete_account")]
    public async Task Another_device_hears_at_once_that_its_account_is_over(string method, string path)
    {
        await ProveEmail(first, server);
        await first.Post("accounts/confirm_connection");
        await ProveEmail(second, server);
        await second.Post("accounts/confirm_switch");
        await second.Connect();
        await second.Call("symposium", "init_symposium");
        await second.Receive("unseenNotifsCount");

        var devices = (await first.Post("users/devices", method: "GET")).Body["devices"]!;
        var other = method == "DELETE" ? (string?)devices.Single(static device => !(bool)device["current"]!)["device_id"] : "";
        Assert.Equal(HttpStatusCode.OK, (await first.Post(path + other, method: method)).Status);
        await second.Receive("accountEnded");
        if (method != "DELETE")
            return;
        Assert.Equal(HttpStatusCode.Unauthorized, (await second.Post("users/delete_account")).Status);
        var here = await IdOf(first);
        Assert.NotEqual(here, (long)(await second.SignIn("second"))["user"]!["id"]!);
    }

    [Fact]
    public async Task What_is_read_or_left_on_one_device_is_so_on_the_other()
    {
        using var other = new TestClient(server.Address) { Session = first.Session };
        await other.Post("main/create_user", new() { ["device_id"] = "first" });
        await first.Connect();
        await other.Connect();
        // The server knows by then who that is.
        await other.Call("engine", "current_game");
        await other.Receive("currentGame");
        var channel = $"b_{await IdOf(first)}";
        await first.Call("symposium", "mark_seen", channel);
        Assert.Equal(channel, (string?)(await other.Receive("channelSeen"))[1]);
        await first.Call("symposium", "toggle_mute_channel", channel, true);
        Assert.Equal(channel, (string?)(await other.Receive("mutedChannels"))[1]![0]!["channel_id"]);
        await first.Call("symposium", "mark_seen", new JObject { ["category"] = "alerts", ["muted"] = false });
        Assert.Equal(0, (int)(await other.Receive("unseenNotifsCount"))[1]!["alerts"]!);
        await first.Call("symposium", "mark_seen", new JObject { ["category"] = "friend_requests", ["ids"] = new JArray() });
        var seen = (long)(await other.Receive("seenRequests"))[1]!;
        await other.Call("symposium", "init_symposium");
        Assert.Equal(seen, (long)(await other.Receive("seenRequests"))[1]!);
    }

    [Fact]
    public async Task A_code_works_once_and_bears_five_mistakes()
    {
        Assert.Equal("connect_account", await ProveEmail(first, server));
        async Task<(HttpStatusCode, bool)> Try(string code)
        {
            var (status, body) = await first.Post("accounts/verify_otp", new() { ["otp"] = code });
            return (status, (int?)body["otp_expiry"] == 0);
        }
        Assert.Equal((HttpStatusCode.UnprocessableEntity, false), await Try(server.Control.Codes[Address]));

        await first.Post("accounts/send_otp", new() { ["email"] = Address });
        for (var i = 1; i <= 5; i++)
            Assert.Equal((HttpStatusCode.UnprocessableEntity, i == 5), await Try("no"));
        Assert.Equal((HttpStatusCode.UnprocessableEntity, true), await Try(server.Control.Codes[Address]));
    }

    [Fact]
    public async Task Nothing_changes_hands_without_a_proof()
    {
        foreach (var path in new[] { "confirm_connection", "confirm_switch" })
            Assert.Equal(HttpStatusCode.UnprocessableEntity, (await first.Post("accounts/" + path)).Status);
        Assert.Equal(
            HttpStatusCode.UnprocessableEntity,
            (await first.Post("accounts/facebook_callback", new() { ["token"] = "made up" })).Status
        );
    }

    [Fact]
    public async Task A_providers_token_works_once_and_gives_a_choice_to_who_has_another_proof()
    {
        var people = (await first.Post("stand_in/people", new() { ["provider"] = "facebook" }, "GET")).Body["people"]!;
        async Task<string?> Prove(int person) =>
            (string?)(await first.Post("accounts/facebook_callback", new() { ["token"] = people[person]!["token"] })).Body["action"];
        Assert.Equal("connect_account", await Prove(0));
        await first.Post("accounts/confirm_connection");
        Assert.Null(await Prove(0));
        Assert.Equal("choose_action", await Prove(1));
        var before = await IdOf(first);
        await first.Post("accounts/confirm_switch");
        Assert.NotEqual(before, await IdOf(first));
    }

    [Fact]
    public async Task A_number_is_linked_shown_masked_and_removed_by_codes()
    {
        Assert.Equal(
            "+962•••••••67",
            (string?)
                (
                    await first.Post("accounts/send_mobile_otp", new() { ["mobile_action"] = "connect_mobile", ["mobile_number"] = Number })
                ).Body["mobile_number"]
        );
        await first.Post("accounts/verify_mobile_otp", new() { ["otp"] = server.Control.Codes[Number] });
        await first.Post("accounts/confirm_connection");
        var user = (await first.Post("main/load_user")).Body["user"]!;
        Assert.Equal(
            ("+962•••••••67", "mobile"),
            ((string?)user["masked_mobile_number"], ((JObject)user["connected_auths"]!).Properties().Single().Name)
        );

        await first.Post("accounts/send_mobile_otp", new() { ["mobile_action"] = "disconnect_mobile", ["mobile_number"] = null });
        Assert.Equal(
            HttpStatusCode.OK,
            (await first.Post("accounts/disconnect_mobile_verification", new() { ["otp"] = server.Control.Codes[Number] }, "DELETE")).Status
        );
        Assert.Empty((await first.Post("main/load_user")).Body["user"]!["connected_auths"]!);
    }

    [Fact]
    public async Task The_last_password_sent_to_an_address_opens_its_account()
    {
        Assert.Equal(
            HttpStatusCode.Forbidden,
            (await second.Post("api/v3/users/request_one_time_password", new() { ["email"] = Address })).Status
        );
        await ProveEmail(first, server);
        await first.Post("accounts/confirm_connection");
        await second.Post("api/v3/users/request_one_time_password", new() { ["email"] = Address });
        async Task<string?> Enter(string password) =>
            (string?)(await second.Post("accounts/verify_password", new() { ["email"] = Address, ["password"] = password })).Body["action"];
        Assert.Null(await Enter("no"));
        Assert.Equal("redirect_to_account", await Enter(server.Control.Codes[Address]));
    }

    [Fact]
    public async Task The_code_comes_as_a_message_and_no_log_tells_it()
    {
        await first.Connect();
        await first.Call("symposium", "init_symposium");
        await ProveEmail(first, server);
        var code = server.Control.Codes[Address];
        Assert.Contains(code, (string?)(await first.Receive("genericMessage"))[1]["en"]);
        await first.Post("accounts/confirm_connection");
        await first.Receive("mergeUser");
        var log = string.Join('\n', server.Log.Entries);
        Assert.DoesNotContain(code, log);
        Assert.DoesNotContain(Address, log);
    }
}
