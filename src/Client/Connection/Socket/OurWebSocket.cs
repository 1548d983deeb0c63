using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The one lasting connection to the game server.</summary>
public sealed partial class OurWebSocket : Component
{
    static readonly PerRun<OurWebSocket?> instance = new(() => null);
    static readonly PerRun<bool> isFirstTime = new(() => true);
    static readonly PerRun<Signal> opened = new(() => new()), closed = new(() => new());

    /// <summary>None before the way to the home screen.</summary>
    [ReturnsAlive]
    public static OurWebSocket? Instance => instance.Value.OrNull();

    /// <summary>No socket was open yet since the start or the last logout.</summary>
    public static bool firstTime
    {
        get => isFirstTime.Value;
        set => isFirstTime.Value = value;
    }

    public static Signal OnSocketOpen => opened.Value;
    public static Signal OnSocketClose => closed.Value;

    /// <summary>The present connection.</summary>
    public ISocket? socket { get; private set; }

    public bool IsOpen => socket?.State == SocketState.Open;

    /// <summary>Calls made while the socket is not open wait until it is.</summary>
    public void Send(string service, string callName, JArray args) => NotYet.Say("The connection to the game server");

    public void OpenSocket(string muxURL) => NotYet.Say("The connection to the game server");

    public void CloseSocket() { }

    public void ResetWebSocket() { }

    protected override void WhenCreated()
    {
        instance.Value = this;
        Scenes.Keep(Object);
    }
}
