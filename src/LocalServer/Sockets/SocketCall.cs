using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Sockets;

/// <summary>What a client asks over its socket: a service, a call of it, and the arguments by position.</summary>
sealed record SocketCall(ServerState State, PlayerConnection Connection, string Service, string Name, JArray Arguments)
{
    public JToken? Argument(int index) => index < Arguments.Count ? Arguments[index] : null;

    public void Reply(string command, params JToken?[] arguments) => Connection.Push(Json.List([command, .. arguments]));
}
