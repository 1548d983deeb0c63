using System.Reflection;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shell;

namespace Quorzel.Client.Tests;

/// <summary>The whole application, as a player starts it against a server. It is painted only for who asks for its <see cref="TestHost.Picture"/>.</summary>
sealed class PlayingHost : TestHost
{
    readonly LocalServerHost server;

    /// <param name="disk">Keeps what the next start finds.</param>
    /// <param name="web">The network, in place of the real one.</param>
    /// <param name="serverName">What the server is remembered by.</param>
    /// <param name="small">Half the width and height, which is painted faster.</param>
    /// <param name="feature">Holds one that the client itself lacks.</param>
    public PlayingHost(
        LocalServerHost server,
        MemoryDisk disk,
        IWeb? web = null,
        string serverName = "stand-in",
        bool small = false,
        string language = "",
        Assembly? feature = null
    )
        : base(Device(disk, web, small ? 2 : 1))
    {
        this.server = server;
        var time =
            server.Time as SteppedTime
            ?? throw new ArgumentException("Frames don't keep to real time: start the server with a SteppedTime", nameof(server));
        Clock.UtcNow = time.GetUtcNow().UtcDateTime;
        Window.IsSeen = false;
        ClientStart.Load(Engine, feature is null ? [] : [feature]);
        StorageHelper.WriteStorage(StorageHelper.FirstStepsSeen, "true");
        StorageHelper.WriteStorage(StorageHelper.WhatsNew, DeviceHelper.APP_VERSION);
        StorageHelper.ES3_Save(StorageHelper.ShowCollectablesHomeOnboarding, false);
        if (language != "")
            StorageHelper.WriteStorage(StorageHelper.LanguageKey, language);
        ClientStart.Connect(server.Address, server.TelemetryAddress);
        ClientStart.Begin(serverName);
        if (!time.IsHeld)
            time.RunWith(this);
        Scenes.Keep(Scenes.Place(new SceneObject("Pace") { Components = { new Pace { Web = Engine.Platform.Web as PacedWeb } } }));
    }

    protected override string Situation
    {
        get
        {
            var refused = server
                .Log.Entries.Where(entry => entry.Status >= 400)
                .Select(entry => $"{entry.Name} {entry.Status}")
                .TakeLast(3)
                .ToList();
            return $"\nOn display: {OurSceneManager.GetActiveScene()} {PopupsScheduler.TopPopupId}{(refused.Count > 0 ? "\nRefused last: " : "")}{string.Join(", ", refused)}";
        }
    }

    public void ComeHome() => Until(() => Scenes.Find("Home(Clone)") != null, "home");

    /// <summary>Presses a button of the header, which may stand in the menu beside the player.</summary>
    public void ClickInHeader(string button)
    {
        if (Scenes.Find(button) == null)
            Click("Others/Open");
        Seconds(0.5);
        Click(button);
    }

    /// <summary>Presses a part of that popup, once it has come; without a name, its first button.</summary>
    public void ClickIn(string popup, string? part = null)
    {
        SceneObject? Find() =>
            PopupsScheduler.GetPopupFromList(popup)?.SceneObject is not { } shown ? null
            : part is null ? shown.GetInChildren<UIButton>()?.Object
            : shown.FindDeepChild(part);
        Until(() => Find() is { IsActive: true }, $"{part ?? "the button"} of {popup}");
        // It may still be on its way in.
        Seconds(0.6);
        Click(Find()!);
    }

    /// <summary>From the end of a game to the next one with the same players.</summary>
    public void PlayAgain()
    {
        Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 30);
        Seconds(2);
        var ended = GameStore.GameID;
        // A press of the game before may have opened a profile.
        PopupsScheduler.DismissAll();
        Click("PlayAgain");
        Until(() => GameStore.GameID != ended && GameStore.InState("new_game"), "the next table", 30);
        Click("Start");
    }

    /// <summary>Tables that can lie both ways lie as the window does.</summary>
    public void LayWindowWide() => Window.Resize(new(Window.Size.Height, Window.Size.Width));

    /// <summary>Everything in memory but the network.</summary>
    static Platform Device(MemoryDisk disk, IWeb? web, int part) =>
        Platform.InMemory(1080 / part, 2340 / part) with
        {
            Web = web ?? new PacedWeb(),
            Data = new DataFolder(disk, "/data"),
            Keys = new DataFolder(disk, "/keys"),
        };

    /// <summary>Frames pass much faster than on a screen, but not while the network works.</summary>
    sealed class Pace : Component
    {
        public required PacedWeb? Web { get; init; }

        protected override void Step()
        {
            Web?.Pace();
#pragma warning disable RS0030 // The network takes real time to answer.
            if (OurWebSocket.Instance?.socket is { State: SocketState.Connecting } || VoiceChat.IsAsking)
                Thread.Sleep(TimeSpan.FromSeconds(FrameTime));
#pragma warning restore RS0030
        }
    }
}
