/*
 * Checks what the client's HTTP requests carry and how their answers are handled, using a
 * ScriptedWeb that records each request in Asked. Start prepares a host with a session, a server
 * address and gateway credentials for the staging server, and can let the first answer be a
 * redirect. Tests ask through QuorzelHandlers, run some frames so that redirects and callbacks can
 * happen, and inspect the last request. Cookies, redirects, clock correction, form encoding and
 * callback timing are covered.
 */
using System.Text;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Connection;

public class RequestTests
{
    const string Ours = "https://www.quorzel.com",
        Staging = "https://preprod.example",
        Foreign = "https://files.example/a";

    const string Usual = "_quorzel_session=secret",
        OfStaging = "_staging_quorzel_session=secret";

    static readonly string[] gatewayHeaders = ["CF-Access-Client-Id", "CF-Access-Client-Secret", "Authorization"];

    /// <summary>
    /// The cookie depends on the address finally asked: a redirect to a foreign host loses it, and
    /// so does plain http on the server's own host. The last row shows that a test server gets the
    /// staging cookie but no gateway headers, as its address is not in the gateway's list.
    /// </summary>
    [Theory]
    [InlineData(Ours, "users/1", null, Usual, false)]
    [InlineData(Ours, "users/1", Ours + "/elsewhere", Usual, false)]
    [InlineData(Ours, "users/1", Foreign, null, false)]
    [InlineData(Ours, Foreign, null, null, false)]
    [InlineData(Ours, Ours + "/recordings/1.js", null, Usual, false)]
    [InlineData(Ours, "http://www.quorzel.com/recordings/1.js", null, null, false)]
    [InlineData(Staging, "users/1", null, OfStaging, true)]
    [InlineData(Staging, "users/1", Foreign, null, false)]
    [InlineData("https://test.example", "users/1", null, OfStaging, false)]
    public void The_session_and_the_credentials_of_staging_servers_are_shown_to_nobody_else(
        string server,
        string asked,
        string? redirect,
        string? cookie,
        bool gateway
    )
    {
        using var host = Start(server, redirect);
        if (asked.StartsWith("http", StringComparison.Ordinal))
            QuorzelHandlers.HTTPRequestHandler(nonQuorzel: true, asked, null);
        else
            QuorzelHandlers.HTTPRequestHandler(asked, null);
        host.Frames(4);

        // The last request is the one after the redirect, where a header carried over by mistake
        // would show.
        var last = Web(host).Asked[^1];
        Assert.Equal(redirect ?? last.Address.AbsoluteUri, last.Address.AbsoluteUri);
        // Without a Cookie header, SingleOrDefault gives a default entry whose Value is null,
        // which matches the rows that expect none. Two such headers would throw.
        Assert.Equal(cookie, last.Headers.SingleOrDefault(header => header.Key == "Cookie").Value);
        Assert.Equal(gateway ? gatewayHeaders : [], last.Headers.Select(header => header.Key).Intersect(gatewayHeaders));
        if (last.Address.AbsoluteUri == Foreign)
            Assert.DoesNotContain(DeviceHelper.GetUDID(), last.Headers.Single(header => header.Key == "User-Agent").Value);
    }

    /// <summary>
    /// A 302 turns the post into a GET without a body, while a 307 repeats both method and body.
    /// </summary>
    [Theory]
    [InlineData(302, "GET", null)]
    [InlineData(307, "POST", "{\"a\":1}")]
    public void A_redirect_is_followed_as_browsers_do(int status, string method, string? body)
    {
        using var host = Start(Ours, Ours + "/elsewhere", status);
        string? answer = null;
        QuorzelHandlers.HTTPRequestHandler("users/1", "post", new JObject { ["a"] = 1 }, (_, response) => answer = response?.Text);
        host.Frames(4);

        var last = Web(host).Asked[^1];
        Assert.Equal((method, body, "done"), (last.Method, last.Body is null ? null : Encoding.UTF8.GetString(last.Body), answer));
    }

    /// <summary>
    /// A Date header from the game's own server shifts Time.UtcNow by its distance from the
    /// device's clock, forwards or backwards. With an Age header the answer may come from a cache,
    /// so its 300 s are ignored, and the date of another server is ignored too. Vary merely fills
    /// the second header in the other rows.
    /// </summary>
    [Theory]
    [InlineData(Ours, 29, 29)]
    [InlineData(Ours, -3600, -3600)]
    // The device may well be right.
    [InlineData(Ours, 0, 0)]
    // An old answer, and somebody else's.
    [InlineData(Ours, -300, 0, "Age")]
    [InlineData(Staging, 29, 0)]
    public void The_time_is_the_servers_even_if_the_devices_clock_is_wrong(string asked, int late, int corrected, string more = "Vary")
    {
        using var host = Start(Ours, null);
        // This format has whole seconds only, hence the tolerance of one second below.
        var date = host.Clock.UtcNow.AddSeconds(late).ToString("r");
        Web(host).Answer = _ => ScriptedWeb.Text("") with { Headers = [new("date", date), new(more, "9")] };
        QuorzelHandlers.HTTPRequestHandler(nonQuorzel: true, asked + "/users/1", null);
        host.Frames(4);
        Assert.Equal(corrected, (Time.UtcNow - host.Clock.UtcNow).TotalSeconds, tolerance: 1);
    }

    [Fact]
    public void Fields_travel_as_a_form()
    {
        using var host = Start(Ours, null);
        QuorzelHandlers.HTTPRequestHandler(
            "search",
            new Dictionary<string, object>
            {
                ["name"] = "هدى & co",
                ["filter"] = new Dictionary<string, string> { ["level"] = "3", ["game"] = "Ludo" },
            },
            null
        );
        // No frame is run first: the request leaves within the call, and only its answer has to
        // wait.
        var sent = Assert.Single(Web(host).Asked);
        // Nested fields become filter[level] with the brackets escaped, a space becomes %20 and
        // not a plus sign, and the & inside a value is escaped so that it does not start a new
        // field.
        Assert.Equal("name=%D9%87%D8%AF%D9%89%20%26%20co&filter%5Blevel%5D=3&filter%5Bgame%5D=Ludo", Encoding.UTF8.GetString(sent.Body!));
    }

    /// <summary>
    /// Each answer points to /again, so only a limit on redirects ends the chain. The caller then
    /// receives the last redirect itself, with its status 302.
    /// </summary>
    [Fact]
    public void Redirects_in_a_circle_come_to_an_end()
    {
        using var host = new ClientHost();
        Web(host).Answer = _ => Redirect("/again", 302);
        var status = 0;
        QuorzelHandlers.HTTPRequestHandler("users/1", (_, response) => status = response!.StatusCode);
        host.Until(() => status == 302);
    }

    [Fact]
    public void An_answer_that_is_there_at_once_never_comes_inside_the_call_that_asks()
    {
        using var host = new ClientHost(Platform.InMemory(1080, 1620) with { Web = new QuickWeb() });
        var hasCome = false;
        QuorzelHandlers.HTTPRequestHandler("users/1", (_, _) => hasCome = true);
        Assert.False(hasCome);
        host.Until(() => hasCome);
    }

    /// <summary>
    /// Its task is already complete when Send returns, the case in which a plain await would
    /// continue at once, inside the caller.
    /// </summary>
    sealed class QuickWeb : IWeb
    {
        public Task<WebAnswer> Send(WebRequest request, CancellationToken stop = default) => Task.FromResult(ScriptedWeb.Text("{}"));

        public Task<WebStream> Open(WebRequest request, CancellationToken stop = default) => throw new NotSupportedException();

        public ISocket Connect(SocketRequest request) => throw new NotSupportedException();
    }

    static ClientHost Start(string server, string? redirect, int status = 302)
    {
        var host = new ClientHost();
        StorageHelper.WriteStorage(StorageHelper.SessionKey, "secret");
        QuorzelHandlers.WEB_URL = server;
        QuorzelHandlers.Gateway = new([new(Staging)], "id", "password", "credential");
        // A request is in Asked by the time it is answered, so a count of 1 means the first. Later
        // ones get "done", which ends the chain after one redirect.
        Web(host).Answer = request =>
            redirect is not null && Web(host).Asked.Count == 1 ? Redirect(redirect, status) : ScriptedWeb.Text("done");
        return host;
    }

    static WebAnswer Redirect(string to, int status) => new(status, [], [new("location", to)]);

    static ScriptedWeb Web(ClientHost host) => (ScriptedWeb)host.Engine.Platform.Web;
}
