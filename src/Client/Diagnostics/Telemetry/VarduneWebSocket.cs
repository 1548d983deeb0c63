using Utilities.Patterns;

namespace Quorzel;

/// <summary>Streams events to the monitoring service. They wait here until a connection is open.</summary>
public sealed partial class VarduneWebSocket : Singleton<VarduneWebSocket>
{
    const int QUEUE_SIZE = 100;

    static readonly PerRun<Queue<AbstractEvent>> queue = new(() => new());

    public static void Send(AbstractEvent @event) => Enqueue(@event);

    public static void Enqueue(AbstractEvent @event)
    {
        if (queue.Value.Count < QUEUE_SIZE)
            queue.Value.Enqueue(@event);
        else
            Log.WarnOnce("Vardune queue is full");
    }
}
