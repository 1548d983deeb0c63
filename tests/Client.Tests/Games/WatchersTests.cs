/*
 * Seats a client at a table of a local server and pushes it altered states, to see the watchers
 * button and its popup follow watchers_info. The server is started before the test and disposed of
 * after it. Watch sends a state and Button reads the scene, so each step waits until the client
 * has caught up with the last push.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

public sealed class WatchersTests : IAsyncLifetime
{
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Usual);

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Fact]
    public void Who_watches_is_counted_and_named()
    {
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        host.Click("PlayNow");
        host.Click("Casual");
        host.Until(() => Scenes.Find("Vavader") != null, "the table", 30);
        Assert.Null(Button);

        Watch("""{"8":{"login":"Salma"},"9":{"login":"Omar"}}""");
        host.Until(() => Button != null, "the button");
        host.Click(Button!.Object);
        host.Until(
            () => PopupsScheduler.ContainsPopup("watchers_popup") && Scenes.FindAll<WatcherRow>().Count(row => row.Object.IsActive) == 2,
            "the popup"
        );
        Assert.Equal(["Salma", "Omar"], Scenes.FindAll<WatcherRow>().Where(row => row.Object.IsActive).Select(row => row.login.Text));
        PopupsScheduler.Dismiss();

        Watch("{}");
        host.Until(() => Button == null, "the button to go");
    }

    /// <summary>
    /// Null both before the button exists and while it is inactive, so one check serves for "not
    /// yet" and "gone again".
    /// </summary>
    static GameWatchersController? Button => Scenes.FindAll<GameWatchersController>().FirstOrDefault(button => button.Object.IsActive);

    void Watch(string watchers)
    {
        // A clone is changed, so that the store hears of the watchers only through the push.
        var state = (JObject)GameStore.gs.DeepClone();
        state["watchers_info"] = Json.Parse(watchers);
        server.Control.Push(["updateEngine", GameStore.GameID, state]);
    }
}
