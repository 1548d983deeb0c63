namespace Quorzel;

/// <summary>The way to the monitoring service itself has failed.</summary>
public sealed class WebSocketEvent(string eventName, WebSocketEvent.SocketState state) : AbstractEvent(eventName)
{
    public SocketState socket = state;

    public sealed class SocketState
    {
        public string? state;
        public string? reachability;
        public string? url;
        public string? msg;
    }
}
