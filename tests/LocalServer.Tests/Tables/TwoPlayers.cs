/*
 * Gives each test a running server and two players signed in on connections of their own. xUnit
 * awaits InitializeAsync before the test and DisposeAsync after it, so the properties set there
 * are only usable in between. Server and clients share one clock, which a client moves on while it
 * waits for a frame.
 */
using Quorzel.LocalServer.Log;

namespace Quorzel.LocalServer.Tests.Tables;

/// <summary>A server on which time flies and opponents never think, and two players of it.</summary>
public abstract class TwoPlayers : IAsyncLifetime
{
    private protected virtual SteppedTime Time { get; } = new() { Speed = 100 };

    private protected LocalServerHost Server { get; private set; } = null!;

    private protected TestClient Connection { get; private set; } = null!;

    private protected TestClient OtherConnection { get; private set; } = null!;

    private protected TableClient Player { get; private set; } = null!;

    private protected TableClient Other { get; private set; } = null!;

    /// <summary>
    /// Built anew at each reading, but always with the same Time, since that property keeps its one
    /// instance.
    /// </summary>
    private protected virtual LocalServerOptions Options =>
        new()
        {
            AnswerDelay = TimeSpan.Zero,
            OpponentPause = TimeSpan.Zero,
            DealsAfter = null,
            Foresight = BareGame.Foresight,
            Time = Time,
            Seed = 7,
        };

    public async Task InitializeAsync()
    {
        Server = await LocalServerHost.StartAsync(Options);
        Connection = new TestClient(Server.Address, Time);
        OtherConnection = new TestClient(Server.Address, Time);
        Player = await TableClient.SignIn(Connection, "one");
        Other = await TableClient.SignIn(OtherConnection, "two");
    }

    public async Task DisposeAsync()
    {
        Connection.Dispose();
        OtherConnection.Dispose();
        await Server.DisposeAsync();
        // The log is read only after the server has been disposed of, so a failure logged while
        // closing fails the test too.
        Assert.DoesNotContain(Server.Log.Entries, entry => entry.Kind == TrafficKind.Failure);
    }
}
