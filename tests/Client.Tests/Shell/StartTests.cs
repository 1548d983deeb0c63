/*
 * Runs the client from the splash to home and checks what it asks of the server, what it stores
 * and what it shows when something fails. Tests with a PlayingHost talk to a real local server,
 * whose Control can fail requests, push frames or drop the socket; the others script the answers
 * of the web. Two hosts opened one after the other on the same disk stand for two starts on one
 * device.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Log;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Shell;

public class StartTests
{
    sealed class Broken : AsyncTask
    {
        /// <summary>
        /// Throws before there is a task to return, so the error meets the caller at the call
        /// itself and not at an await.
        /// </summary>
        public Task Run() => throw new InvalidOperationException("no luck");
    }

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so the disk starts empty and is
    /// shared only by the hosts within one test.
    /// </summary>
    readonly MemoryDisk disk = new();

    static Task<LocalServerHost> StartServer() => LocalServerHost.StartAsync(FastServer.Usual);

    /// <summary>
    /// Keeps the order of the log and leaves out names without "main/", such as users/reset_device,
    /// so that the tests can compare whole lists.
    /// </summary>
    static string[] Requests(LocalServerHost server) =>
        [
            .. server
                .Log.Entries.Where(entry => entry.Kind == TrafficKind.Request)
                .Select(entry => entry.Name)
                .Where(name => name.Contains("main/")),
        ];

    [Fact]
    public async Task A_new_player_comes_home_and_is_known_the_next_time()
    {
        await using var server = await StartServer();
        // The block ends the first host before another opens the same disk, while the server runs
        // on and still knows the player.
        using (var host = new PlayingHost(server, disk))
        {
            host.ComeHome();
            Assert.True(LoadUser.isNewUser);
            Assert.Equal(["Home"], OurSceneManager.routesArray);
        }
        Assert.Equal(["POST main/create_user", "POST main/load_user"], Requests(server));

        using (var host = new PlayingHost(server, disk))
        {
            host.ComeHome();
            Assert.False(LoadUser.isNewUser);
        }
        Assert.Equal("POST main/load_user", Requests(server)[^1]);
        // Two requests from the first start and one from the second: a known player is loaded
        // without being created.
        Assert.Equal(3, Requests(server).Length);
    }

    [Fact]
    public async Task Where_nothing_can_be_written_a_player_comes_home_and_reads_so()
    {
        await using var server = await StartServer();
        // Only writing and moving fail; null lets other work through, so reading still succeeds.
        disk.Fault = (work, _) => work is DiskWork.Write or DiskWork.Move ? new UnauthorizedAccessException("no right") : null;
        using var host = new PlayingHost(server, disk);
        host.ComeHome();
        host.Until(() => PopupsScheduler.GetPopupFromList("generic_message_lb")?.Message?.Contains("/data") == true, "the message");
    }

    [Fact]
    public async Task A_tester_can_begin_again_as_somebody_else()
    {
        await using var server = await StartServer();
        using var host = new PlayingHost(server, disk);
        host.ComeHome();
        var first = SignedIn.User!.id;
        StorageHelper.ES3_Save("seen", true);

        // The first reset is refused, and what is stored must outlive it. The second click gets
        // through with no further preparation, as this failure is spent by then.
        server.Control.Fail("users/reset_device", 500, "");
        ResetUser.ResetUserClick();
        // Nothing signals that a refused reset is over, so the test gives it a second in which it
        // could do harm.
        host.Seconds(1);
        Assert.True(StorageHelper.KeyExists("seen"));

        ResetUser.ResetUserClick();
        // The pattern also copes with a moment in which nobody is signed in.
        host.Until(() => SignedIn.User is { } user && user.id != first, "another player");
        host.ComeHome();
        Assert.False(StorageHelper.KeyExists("seen"));
    }

    [Fact]
    public async Task Whoever_the_server_answers_for_sees_nothing_of_the_player_before()
    {
        await using var server = await StartServer();
        using var host = new PlayingHost(server, disk);
        host.ComeHome();
        // Leaves a trace of the first player in each place that is checked below: storage, the
        // chat's state and the queue of popups with its snoozed copy.
        StorageHelper.WriteStorage(StorageHelper.CardStyle, "2");
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateLastTypedMessage("k_5", "secret"));
        PopupsScheduler.Enqueue(
            new("won_by_somebody")
            {
                SnoozeOptions = new() { Cached = true, ScenesToSnooze = ["Home", "Splash"] },
            }
        );
        // Fail with status 200 serves as a scripted success: the session of the first player is
        // answered with user 7, who brings no settings.
        server.Control.Fail("main/load_user", 200, """{"user": {"id": 7, "login": "Huda"}}""");
        OurSceneManager.ResetToSplash();
        host.Until(() => SignedIn.User is { id: 7 }, "another player");
        Assert.False(PopupsScheduler.QueueContainsPopup("won_by_somebody"));
        Assert.Empty(StorageHelper.ES3_Load(StorageHelper.SnoozablePopups, new JArray()));
        Assert.Empty(UniduxWrapper.State.GetState<ChatState>().lastTypedMessages);
        var settings = UniduxWrapper.State.GetState<SettingsState>();
        // The stored style "2" must give way to Classic, while the constants of the server, with
        // their socket addresses, must still be there.
        Assert.Equal(
            (Quorzel.Models.LocalConsts.CardStyle.Classic, true),
            (settings.cardStyle, settings.consts?.app_consts?.ws_urls is { Count: > 0 })
        );
    }

    /// <summary>
    /// The rows with status 200 show that success takes more than the status: a body that is no
    /// JSON, or has no user in it, counts as a failure too.
    /// </summary>
    [Theory]
    [InlineData(500, "")]
    [InlineData(502, "<html>Bad gateway</html>")]
    [InlineData(200, "no JSON")]
    [InlineData(200, "{}")]
    [InlineData(401, "{\"error\": \"closed\"}")]
    public async Task A_failure_is_told_and_the_way_on_works(int status, string body)
    {
        await using var server = await StartServer();
        server.Control.Fail("main/load_user", status, body);
        using var host = new PlayingHost(server, disk);
        host.Until(() => Scenes.Find("ErrorPanel") != null, "the error");
        Assert.NotEqual("", Scenes.Find("ErrorPanel/Message")?.Get<Label>()?.Text);
        host.Click("ErrorPanel");
        host.ComeHome();
    }

    [Fact]
    public void A_lost_request_is_tried_again_once_by_itself()
    {
        using var host = new TestHost();
        var web = (ScriptedWeb)host.Engine.Platform.Web;
        web.Answer = _ => WebAnswer.Failed(WebFailure.TimedOut, "No answer within 15 s");
        ClientStart.Load(host.Engine);
        ClientStart.Begin("nowhere");
        host.Until(() => Scenes.Find("ErrorPanel") != null, "the error");
        // The first request and one repetition; the error is shown only after the second has timed
        // out as well.
        Assert.Equal(2, web.Asked.Count);
    }

    [Fact]
    public void A_server_that_does_not_know_its_own_session_is_not_asked_for_ever()
    {
        using var host = new TestHost();
        var web = (ScriptedWeb)host.Engine.Platform.Web;
        // Creating answers with user 1, but loading answers with a user who has no id. A client
        // that took this for an unknown session would create and load in turn without end; two
        // requests show that it stops after one round.
        web.Answer = request =>
            ScriptedWeb.Text(
                request.Address.AbsolutePath.EndsWith("load_user", StringComparison.Ordinal)
                    ? """{"user":{"pseudoid":"x"}}"""
                    : """{"user":{"id":1}}"""
            );
        ClientStart.Load(host.Engine);
        ClientStart.Begin("nowhere");
        host.Until(() => Scenes.Find("ErrorPanel") != null, "the error");
        Assert.Equal(2, web.Asked.Count);
    }

    [Fact]
    public void An_account_that_waits_for_its_deletion_can_be_kept()
    {
        using var host = new TestHost();
        // Carries its own quotation marks, so that putting null in its place yields a JSON null
        // and not the text "null".
        var date = "\"2026-01-01T10:00:00Z\"";
        ((ScriptedWeb)host.Engine.Platform.Web).Answer = request =>
        {
            // The handler captures the variable, so the answer to the cancellation and those after
            // it no longer carry a date.
            if (request.Address.AbsolutePath.EndsWith("cancel_account_deletion", StringComparison.Ordinal))
                date = "null";
            return ScriptedWeb.Text("""{"user":{"id":1,"deleted_at":DATE},"user_settings":{}}""".Replace("DATE", date));
        };
        ClientStart.Load(host.Engine);
        ClientStart.Begin("nowhere");
        host.Until(() => Scenes.Find("Recover") != null, "the offer to keep it");
        host.Click("Recover");
        host.Click("PrimaryButton");
        host.Until(() => Scenes.Find("Home(Clone)") != null, "home");
    }

    [Fact]
    public async Task What_fails_to_start_holds_up_nothing_else()
    {
        await using var server = await StartServer();
        using var host = new PlayingHost(server, disk);
        // Queued for the time before the player is loaded, where a failure that got out would keep
        // the client from reaching home.
        SDKInitializer.Enqueue(new Broken(), SDKInitializer.LoadingTime.BeforeLoadUser);
        host.ExpectError("no luck");
        host.ComeHome();
    }

    [Fact]
    public async Task An_unknown_session_makes_the_device_introduce_itself_again()
    {
        // The first server ends with this block, but the disk keeps the session it gave out.
        await using (var first = await StartServer())
        {
            using var host = new PlayingHost(first, disk);
            host.ComeHome();
        }
        await using var second = await StartServer();
        using (var host = new PlayingHost(second, disk))
            host.ComeHome();
        // The stored session is tried first; once it is refused the client creates a player and
        // loads again with the new session.
        Assert.Equal(["POST main/load_user", "POST main/create_user", "POST main/load_user"], Requests(second));
    }

    [Fact]
    public async Task Another_language_begins_the_application_again()
    {
        await using var server = await StartServer();
        using var host = new PlayingHost(server, disk);
        host.ComeHome();
        I18n.ChangeLanguage("English");
        // Seeing the splash first proves the restart; otherwise ComeHome could be content with the
        // home that was already there.
        host.Until(() => OurSceneManager.GetActiveScene() == "Splash", "the splash");
        host.ComeHome();
        Assert.Equal("Home", Scenes.Find("/Splash/NavigationBar/Bar/Home/Label")?.Get<Label>()?.Text);
    }

    [Fact]
    public async Task Another_server_sees_nothing_of_the_first()
    {
        await using var server = await StartServer();
        using (var host = new PlayingHost(server, disk))
            host.ComeHome();
        using (var host = new PlayingHost(server, disk, serverName: "another"))
        {
            // Goes no further than a few frames, since coming home would store a session for this
            // server and the check for an empty one would fail.
            host.Frames();
            Assert.Equal("", StorageHelper.ReadStorage(StorageHelper.SessionKey));
            Assert.Null(StorageHelper.ES3_Load<string?>(StorageHelper.ConstsKey, null, EasySaveFile.ServerConstsFilePath));
        }
    }

    [Fact]
    public async Task The_way_from_a_cold_start_to_the_next_one()
    {
        await using var server = await StartServer();
        using (var host = new PlayingHost(server, disk))
        {
            host.ComeHome();
            host.Until(() => OurWebSocket.Instance is { IsOpen: true }, "the socket");

            // The pushed error opens a popup, and Escape must close that popup before the key is
            // used below to leave a screen.
            server.Control.Push(["error", 0, "UserError", "Incorrect password"]);
            host.Until(() => PopupsScheduler.ContainsPopup("ingame_error_popup"), "the popup");
            host.PressKey(Key.Escape);
            Assert.True(PopupsScheduler.IsListEmpty());

            server.Control.Drop();
            // The loss has to be seen first, or the wait for an open socket would be met by the
            // old one.
            host.Until(() => OurWebSocket.Instance is { IsOpen: false }, "the loss");
            host.Until(() => OurWebSocket.Instance is { IsOpen: true }, "another socket");
            Assert.False(PopupsScheduler.ContainsPopup("mux_reconnect"));

            host.ClickInHeader("SettingsHeaderButton");
            // The name of the scene alone is not enough: a key pressed while the change is still
            // under way would test something else.
            host.Until(() => OurSceneManager.GetActiveScene() == "Settings" && !OurSceneManager.loadingScene, "the settings");
            host.PressKey(Key.Escape);
            host.Until(() => OurSceneManager.GetActiveScene() == "Home" && !OurSceneManager.loadingScene, "the way back");
        }
        // Starts once more from what the first run left on the disk.
        using (var host = new PlayingHost(server, disk))
            host.ComeHome();
    }

    [Fact]
    public async Task Coming_back_to_the_window_asks_for_news_but_not_each_time()
    {
        await using var server = await StartServer();
        using var host = new PlayingHost(server, disk);
        host.ComeHome();
        // Three returns in quick succession may cause one request between them.
        for (var i = 0; i < 3; i++)
        {
            host.Window.Raise(new WindowEvent.FocusLost());
            host.Window.Raise(new WindowEvent.FocusGained());
            host.Frames();
        }
        host.Until(() => Requests(server).Contains("GET main/reload_user_data"), "the request");
        // Leaves time for a surplus request to arrive, which Single would then find.
        host.Seconds(1);
        Assert.Single(Requests(server), "GET main/reload_user_data");
    }
}
