using Quorzel.LocalServer.Log;

namespace Quorzel.LocalServer.Sockets;

/// <summary>Which handler serves which call. Each family of calls adds its own.</summary>
sealed class CallTable
{
    readonly Dictionary<(string Service, string Name), Action<SocketCall>> handlers = [];
    readonly HashSet<(string Service, string Name)> open = [];

    /// <summary>Adds a call that only a signed-in player may make.</summary>
    public void Add(string service, string name, Action<SocketCall> handler) => handlers.Add((service, name), handler);

    /// <summary>Adds a call that anybody may make.</summary>
    public void AddOpen(string service, string name, Action<SocketCall> handler)
    {
        Add(service, name, handler);
        open.Add((service, name));
    }

    /// <summary>Serves a call; one without a handler is only logged.</summary>
    public void Answer(SocketCall call)
    {
        var player = call.Connection.Player;
        call.State.Log.Add(new(TrafficKind.FrameIn, player?.Id ?? 0, $"{call.Service}/{call.Name}", 0,
            Secrets.HideInCall(call.Name, call.Arguments)));
        var key = (call.Service, call.Name);
        if (handlers.TryGetValue(key, out var handler) && (player is not null || open.Contains(key))) handler(call);
    }
}
