using Utilities.Patterns;

namespace Quorzel;

/// <summary>Streams events to the monitoring service. They wait here while the connection is down.</summary>
public sealed partial class VarduneWebSocket : Singleton<VarduneWebSocket>
{
    const int QUEUE_SIZE = 100;

    static readonly PerRun<Queue<AbstractEvent>> queue = new(() => new());
    static readonly PerRun<Uri?> address = new(() => null);

    /// <summary>None where nothing is monitored.</summary>
    public static Uri? VARDUNE_URL
    {
        get => address.Value;
        set
        {
            address.Value = value;
            Instance?.ConnectAgain();
        }
    }

    public static void Send(AbstractEvent @event)
    {
        if (Instance is { webSocket.State: SocketState.Open } open)
            open.webSocket.Send(Log.Concealed(@event.ToJSON()));
        else
            Enqueue(@event);
    }

    public static void Enqueue(AbstractEvent @event)
    {
        if (queue.Value.Count < QUEUE_SIZE)
            queue.Value.Enqueue(@event);
        else
            Log.WarnOnce("Vardune queue is full");
    }
}
