using Quorzel.LocalServer.Log;

namespace Quorzel.LocalServer.Sockets;

/// <summary>Which handlers serve which call. Several features may add the same one: each does its part.</summary>
sealed class CallTable
{
    readonly Dictionary<(string Service, string Name), List<Entry>> entries = [];

    /// <summary>Adds a call that only a signed-in player may make.</summary>
    /// <param name="when">Takes the calls for which this holds, by their arguments; handlers without it take the others.</param>
    public void Add(string service, string name, Action<SocketCall> handler, Predicate<SocketCall>? when = null) =>
        Add((service, name), new(handler, when, IsOpen: false));

    /// <summary>Adds a call that anybody may make.</summary>
    public void AddOpen(string service, string name, Action<SocketCall> handler) =>
        Add((service, name), new(handler, When: null, IsOpen: true));

    /// <summary>Serves a call; one without a handler is only logged.</summary>
    public void Answer(SocketCall call)
    {
        var player = call.Connection.Player;
        call.State.Log.Add(
            new(TrafficKind.FrameIn, player?.Id ?? 0, $"{call.Service}/{call.Name}", 0, Secrets.HideInCall(call.Name, call.Arguments))
        );
        var able = entries.GetValueOrDefault((call.Service, call.Name), []).FindAll(entry => entry.IsOpen || player is not null);
        var chosen = able.FindAll(entry => entry.When?.Invoke(call) == true);
        foreach (var entry in chosen.Count > 0 ? chosen : able.FindAll(entry => entry.When is null))
            entry.Handler(call);
    }

    void Add((string, string) call, Entry entry)
    {
        if (!entries.TryGetValue(call, out var known))
            entries[call] = known = [];
        known.Add(entry);
    }

    sealed record Entry(Action<SocketCall> Handler, Predicate<SocketCall>? When, bool IsOpen);
}
