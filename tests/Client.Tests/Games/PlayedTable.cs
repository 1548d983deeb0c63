using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Games;

/// <summary>For games played by mouse: the server's clock goes with the frames of whoever plays.</summary>
public abstract class PlayedTable : IAsyncLifetime
{
    private protected SteppedTime Time { get; } = new();

    private protected LocalServerHost Server { get; private set; } = null!;

    private protected virtual LocalServerOptions ServerOptions => FastServer.Options(Time);

    public async Task InitializeAsync() => Server = await LocalServerHost.StartAsync(ServerOptions);

    public async Task DisposeAsync() => await Server.DisposeAsync();
}
