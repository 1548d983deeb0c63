/*
 * Starts the client while chosen requests fail, and checks that it either offers another try or
 * carries on without what is missing. FaultyWeb gives the prepared answer for a matching path
 * until its Fault is set to null; Answer builds that reply for each kind of fault. Starts that
 * share a MemoryDisk act as one device opened several times, so what one start keeps is there for
 * the next.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Log;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Connection;

public class StartWithoutAnswersTests
{
    public enum Fault
    {
        NoServer,
        NoAnswerInTime,
        ServerError,
        Unreadable,
    }

    /// <summary>
    /// Creating and loading the user are steps that a start cannot do without, so a fault in either
    /// must end at the Retry button with a message, and not on an endless splash screen.
    /// </summary>
    [Theory]
    [InlineData("main/create_user", Fault.NoServer)]
    [InlineData("main/load_user", Fault.NoServer)]
    [InlineData("main/load_user", Fault.NoAnswerInTime)]
    [InlineData("main/create_user", Fault.ServerError)]
    [InlineData("main/load_user", Fault.ServerError)]
    [InlineData("main/create_user", Fault.Unreadable)]
    [InlineData("main/load_user", Fault.Unreadable)]
    public async Task A_start_that_gets_no_answer_says_so_and_succeeds_when_it_is_tried_again(string path, Fault fault)
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        var web = new FaultyWeb { Path = path, Fault = Answer(fault) };
        using var host = new PlayingHost(server, new MemoryDisk(), web);
        host.Until(() => Scenes.Find("Retry") is { IsActive: true }, "the offer to try again", seconds: 30);
        Assert.NotEmpty(Scenes.Find("Message")!.Get<Label>()!.Text);

        // The fault goes before the click, so that the second attempt meets a working server.
        web.Fault = null;
        host.Click("Retry");
        host.ComeHome();
    }

    [Theory]
    [InlineData(Fault.NoAnswerInTime)]
    [InlineData(Fault.ServerError)]
    [InlineData(Fault.Unreadable)]
    public async Task A_start_goes_on_without_the_emotes_and_asks_for_them_the_next_time(Fault fault)
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        // Shared by all three starts: the first must leave no broken emote on it, and the second
        // must leave a good one for the third.
        var disk = new MemoryDisk();
        var web = new FaultyWeb { Path = "items/", Fault = Answer(fault) };
        using (var host = new PlayingHost(server, disk, web))
        {
            host.ComeHome();
            Assert.False(StorageHelper.TryGetCachedItem("Happy", out _));
            Assert.True(PopupsScheduler.IsListEmpty());
        }
        web.Fault = null;
        for (var start = 0; start < 2; start++)
        {
            using var host = new PlayingHost(server, disk, web);
            host.ComeHome();
            Assert.True(StorageHelper.TryGetCachedItem("Happy", out _));
        }
        // One request in three starts: the second start fetched the emote and the third used the
        // kept copy. The failed attempt of the first does not appear in the server's log.
        Assert.Single(server.Log.Entries, entry =>
            entry.Kind == TrafficKind.Request && entry.Name.Contains("items") && entry.ToString().Contains("Happy")
        );
    }

    [Fact]
    public async Task Kept_constants_without_a_socket_address_are_asked_for_anew()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        var disk = new MemoryDisk();
        using (var host = new PlayingHost(server, disk, small: true))
        {
            host.ComeHome();
            var consts = JObject.Parse(StorageHelper.LoadServerConstsFromES3());
            // Spoils the stored copy only, while the first host is still alive to reach its
            // storage. The next start finds constants that parse well but offer no usable address,
            // and can connect only if it asks the server again.
            consts["app_consts"]!["ws_urls"] = new JArray("nowhere");
            StorageHelper.SaveServerConsts(consts.ToString());
        }
        using var again = new PlayingHost(server, disk, small: true);
        again.ComeHome();
        again.Until(() => OurWebSocket.Instance is { IsOpen: true }, "a connection");
    }

    /// <summary>
    /// An unreadable answer has status 200 and JSON that breaks off, so it passes a check of the
    /// status and fails only when it is parsed.
    /// </summary>
    static WebAnswer Answer(Fault fault) =>
        fault switch
        {
            Fault.NoServer => WebAnswer.Failed(WebFailure.NoConnection, "No route to host"),
            Fault.NoAnswerInTime => WebAnswer.Failed(WebFailure.TimedOut, "No answer within 15 s"),
            Fault.ServerError => ScriptedWeb.Text("<html>Something broke", 500),
            _ => ScriptedWeb.Text("{\"user\": {", 200),
        };
}
