using System.Reflection;
using Quorzel.LocalServer;
using Quorzel.Shell;

namespace Quorzel.Client.Tests;

/// <summary>The whole application, as a player starts it against a server. It is painted only for who asks for its <see cref="TestHost.Picture"/>.</summary>
sealed class PlayingHost : TestHost
{
    /// <param name="disk">Keeps what the next start finds.</param>
    /// <param name="web">The network, in place of the real one.</param>
    /// <param name="serverName">What the server is remembered by.</param>
    /// <param name="small">Half the width and height, which is painted faster.</param>
    /// <param name="feature">Holds one that the client itself lacks.</param>
    public PlayingHost(LocalServerHost server, MemoryDisk disk, IWeb? web = null, string serverName = "stand-in", bool small = false, string language = "", Assembly? feature = null)
        : base(Device(disk, web, small ? 2 : 1))
    {
        Window.IsSeen = false;
        ClientStart.Load(Engine, feature is null ? [] : [feature]);
        StorageHelper.WriteStorage(StorageHelper.FirstStepsSeen, "true");
        if (language != "")
            StorageHelper.WriteStorage(StorageHelper.LanguageKey, language);
        ClientStart.Connect(server.Address, server.TelemetryAddress);
        ClientStart.Begin(serverName);
    }

    public void ComeHome() => Until(() => Scenes.Find("Home(Clone)") != null, "home");

    /// <summary>From the end of a game to the next one with the same players.</summary>
    public void PlayAgain()
    {
        Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 30);
        Seconds(2);
        var ended = GameStore.GameID;
        Click("PlayAgain");
        Until(() => GameStore.GameID != ended && GameStore.InState("new_game"), "the next table", 30);
        Click("Start");
    }

    /// <summary>Everything in memory but the network.</summary>
    /// <summary>Tables that can lie both ways open as the window lies.</summary>
    public void LayWindowWide() => Window.Resize(new(Window.Size.Height, Window.Size.Width));

    static Platform Device(MemoryDisk disk, IWeb? web, int part) => Platform.InMemory(1080 / part, 2340 / part) with
    {
        Web = web ?? new HttpWeb(),
        Data = new DataFolder(disk, "/data"),
        Keys = new DataFolder(disk, "/keys"),
    };
}
