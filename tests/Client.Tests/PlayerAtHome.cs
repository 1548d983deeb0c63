/*
 * Starts a server and a client that connects to it before each test, and takes both down
 * afterwards, the client first.
 */
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests;

/// <summary>Somebody who is at home, in English, on a server that answers at once.</summary>
public abstract class PlayerAtHome : IAsyncLifetime
{
    private protected LocalServerHost Server { get; private set; } = null!;

    private protected PlayingHost Host { get; private set; } = null!;

    /// <summary>
    /// The server needs a SteppedTime, or the constructor of PlayingHost throws.
    /// </summary>
    private protected virtual LocalServerOptions Options => FastServer.Usual;

    public async Task InitializeAsync()
    {
        Server = await LocalServerHost.StartAsync(Options);
        Host = new PlayingHost(Server, new(), language: "English");
        Host.ComeHome();
        // Home on display does not prove that the server has handled the sign-in, so its log is
        // asked too.
        Host.Until(() => Server.Log.Entries.Any(entry => entry.Name == "self/authenticate"), "the server to know who is there");
    }

    public async Task DisposeAsync()
    {
        Host.Dispose();
        await Server.DisposeAsync();
    }
}
