using Quorzel.LocalServer;
using Quorzel.Shell;

namespace Quorzel.Client.Tests;

/// <summary>The whole application, as a player starts it against a server.</summary>
sealed class PlayingHost : TestHost
{
    /// <param name="disk">Keeps what the next start finds.</param>
    public PlayingHost(LocalServerHost server, MemoryDisk disk, string serverName = "stand-in") : base(Device(disk))
    {
        ClientStart.Load(Engine);
        ClientStart.Connect(server.Address, server.TelemetryAddress);
        ClientStart.Begin(serverName);
    }

    public void ComeHome() => Until(() => Scenes.Find("Home(Clone)") != null, "home");

    /// <summary>Everything in memory but the network.</summary>
    static Platform Device(MemoryDisk disk) => Platform.InMemory() with
    {
        Web = new HttpWeb(),
        Data = new DataFolder(disk, "/data"),
        Keys = new DataFolder(disk, "/keys"),
    };
}
