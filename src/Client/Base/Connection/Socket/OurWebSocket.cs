using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The one lasting connection to the game server. It mends itself: callers never hear of a drop.</summary>
public sealed partial class OurWebSocket : Component
{
    static readonly PerRun<OurWebSocket?> instance = new(() => null);
    static readonly PerRun<CallQueue> waiting = new(() => new());
    static readonly PerRun<bool> isFirstTime = new(() => true);
    static readonly PerRun<Signal> opened = new(() => new()),
        closed = new(() => new()),
        resumed = new(() => new()),
        beat = new(() => new()),
        lost = new(() => new());

    /// <summary>None before the way to the home screen.</summary>
    [ReturnsAlive]
    public static OurWebSocket? Instance => instance.Value.OrNull();

    /// <summary>No socket was open yet since the start or the last logout, which sets it.</summary>
    public static bool firstTime
    {
        get => isFirstTime.Value;
        set
        {
            isFirstTime.Value = value;
            if (!value)
                return;
            waiting.Value.Clear();
            Instance?.arrived.Clear();
        }
    }

    /// <summary>The server knows the player again. What is on screen asks now, before everything else does at <see cref="OnSocketOpen"/>.</summary>
    public static Signal Resumed => resumed.Value;

    /// <summary>Every few seconds, while the connection stands.</summary>
    public static Signal Beat => beat.Value;

    /// <summary>It takes long to mend, and the player should know. Raised again and again.</summary>
    public static Signal Lost => lost.Value;

    public static Signal OnSocketOpen => opened.Value;
    public static Signal OnSocketClose => closed.Value;

    /// <summary>The present connection.</summary>
    public ISocket? socket { get; private set; }

    public bool IsOpen => socket?.State == SocketState.Open;

    /// <summary>Calls made while the socket is not open wait until it is.</summary>
    public void Send(string service, string callName, JArray args)
    {
        var call = Call(service, callName, args);
        if (IsOpen)
            socket!.Send(call);
        else
            waiting.Value.Add(call, once: callName is "mark_seen" or "send_message");
    }

    /// <summary>Sends what the player waits for. Until <see cref="EndAsking"/>, each new connection begins with it.</summary>
    public void Ask(string service, string callName, JArray args)
    {
        Send(service, callName, args);
        waiting.Value.Await(Call(service, callName, args));
    }

    /// <summary>The answer has come. True if the server may have heard the question twice.</summary>
    public static bool EndAsking() => waiting.Value.EndAwait();

    protected override void WhenCreated()
    {
        instance.Value = this;
        Scenes.Keep(Object);
        OpenSocket(GetMuxURL());
    }

    protected override void WhenPaused(bool paused)
    {
        if (!paused)
            foreground = Time.Unscaled;
    }

    protected override void WhenDestroyed() => CloseSocket();

    static string Call(string service, string callName, JArray args) => Json.Write(new JArray(service, callName, args, "m2"));
}
