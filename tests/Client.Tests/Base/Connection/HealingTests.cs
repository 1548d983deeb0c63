/*
 * Runs a client against a local server over real sockets, breaks the connection in a chosen way
 * and checks that traffic flows again in both directions. Start launches the server, Lose cuts the
 * line and waits until the client has noticed, Live runs the client until a condition holds, and
 * Calls reads the server's log. After the break, one call goes up and one frame comes down, and
 * the log shows whether anything was lost or repeated.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Log;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Connection;

/// <summary>The whole client over a real network, at its true pace.</summary>
public class HealingTests
{
    public enum Trouble
    {
        None,
        Drop,
        DropTwice,
        DropOnTheWayBack,
        Restart,
        Silence,
    }

    const int FrameMilliseconds = 16;

    readonly SteppedTime time = new();

    [Theory]
    [InlineData(Trouble.None)]
    [InlineData(Trouble.Drop)]
    [InlineData(Trouble.DropTwice)]
    [InlineData(Trouble.DropOnTheWayBack)]
    [InlineData(Trouble.Restart)]
    [InlineData(Trouble.Silence)]
    public async Task A_connection_heals_with_nothing_lost_or_done_twice(Trouble trouble)
    {
        var folder = Directory.CreateTempSubdirectory("quorzel");
        var server = await Start(folder, port: 0);
        try
        {
            using var host = new PlayingHost(server, new MemoryDisk());
            host.ComeHome();
            var constants = UniduxWrapper.State.GetState<SettingsState>().consts!.app_consts!;
            // A server that is only slow must not count as silent.
            (constants.ws_retry, constants.ws_ping_frequency, constants.ws_close_after_no_msg) = (
                0.5f,
                200,
                trouble == Trouble.Silence ? 1 : 60
            );
            OurWebSocket.Instance!.ResetWebSocket();
            // The break waits until the calls made once per account have arrived, or the count at
            // the end could come from the healed connection.
            Live(host, () => OurWebSocket.Instance.IsOpen && Calls(server, "web/after_load_user_actions").Length > 0);

            switch (trouble)
            {
                case Trouble.Drop:
                    Lose(host, server);
                    break;
                case Trouble.DropTwice:
                    Lose(host, server);
                    // Without this wait the second Lose could find the connection still closed,
                    // and its condition would hold with nothing dropped.
                    Live(host, () => OurWebSocket.Instance.IsOpen);
                    Lose(host, server);
                    break;
                case Trouble.DropOnTheWayBack:
                    server.Control.Fail("mux", 503);
                    Lose(host, server);
                    break;
                case Trouble.Restart:
                    // The client lives on meanwhile: an await would wait for its frames.
                    var stopping = server.DisposeAsync().AsTask();
                    Live(host, () => stopping.IsCompleted && !OurWebSocket.Instance.IsOpen);
                    // Same folder and same port: the client keeps trying the address it knows, and
                    // port 0 would give the new server another one.
                    var starting = Start(folder, server.Address.Port);
                    Live(host, () => starting.IsCompleted);
                    server = await starting;
                    break;
                case Trouble.Silence:
                    server.Control.Silent = true;
                    Live(host, () => !OurWebSocket.Instance.IsOpen);
                    // The limit of one second has done its work; left in place, it could close the
                    // healed connection too.
                    constants.ws_close_after_no_msg = 60;
                    server.Control.Silent = false;
                    break;
            }
            OurWebSocket.Instance.Send("test", "made_meanwhile", [1]);
            Live(host, () => Calls(server, "test/made_meanwhile").Length > 0);
            server.Control.Push(["mergeUser", new JObject { ["game_tokens"] = 777 }], SignedIn.User!.id);
            Live(host, () => SignedIn.User!.game_tokens == 777);

            Assert.Equal(SignedIn.User.id, Assert.Single(Calls(server, "test/made_meanwhile")).PlayerId);
            // After a restart, the log belongs to the new server. Zero there means that the client
            // did not repeat its once-per-account calls on reconnecting.
            Assert.Equal(trouble == Trouble.Restart ? 0 : 1, Calls(server, "web/after_load_user_actions").Length);
            Assert.False(PopupsScheduler.ContainsPopup("mux_reconnect"));
        }
        finally
        {
            await server.DisposeAsync();
            folder.Delete(recursive: true);
        }
    }

    Task<LocalServerHost> Start(DirectoryInfo folder, int port) =>
        LocalServerHost.StartAsync(
            new()
            {
                Seed = 1,
                AnswerDelay = TimeSpan.Zero,
                DataFolder = folder.FullName,
                Port = port,
                Time = time,
            }
        );

    static void Lose(PlayingHost host, LocalServerHost server)
    {
        server.Control.Drop();
        Live(host, () => !OurWebSocket.Instance!.IsOpen);
    }

    static TrafficEntry[] Calls(LocalServerHost server, string name) =>
        [.. server.Log.Entries.Where(entry => entry.Kind == TrafficKind.FrameIn && entry.Name == name)];

    /// <summary>
    /// The inner condition is never true, so SpinUntil waits 16 ms and returns false. Each failed
    /// check thus costs about one frame of real time, which the sockets and the server need to make
    /// progress.
    /// </summary>
    static void Live(PlayingHost host, Func<bool> until) =>
        host.Until(() => until() || SpinWait.SpinUntil(() => false, FrameMilliseconds), "what heals it", 60);
}
