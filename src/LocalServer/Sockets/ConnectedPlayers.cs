using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Sockets;

sealed class ConnectedPlayers
{
    readonly List<PlayerConnection> connections = [];

    public Silence Silence { get; } = new();

    /// <summary>The open connections of one player, or of everybody.</summary>
    public IReadOnlyList<PlayerConnection> Of(long? playerId) =>
        [.. connections.Where(connection => playerId is null || connection.Player?.Id == playerId)];

    /// <summary>Sends a command to all clients of a player, or to everybody's.</summary>
    public void Tell(long? playerId, string command, params JToken?[] arguments) => Tell(playerId, _ => Json.List([command, .. arguments]));

    /// <param name="frame">Made for each client: addresses depend on how it reaches the server.</param>
    public void Tell(long? playerId, Func<Uri, JArray> frame)
    {
        foreach (var connection in Of(playerId))
            connection.Push(frame(connection.Server));
    }

    /// <summary>Tells the player's other devices what he has done on this one.</summary>
    /// <param name="session">Of this device.</param>
    public void TellOthers(Account player, string session, string command, params JToken?[] arguments)
    {
        foreach (var client in Others(player, session))
            client.Push(Json.List([command, .. arguments]));
    }

    public IEnumerable<PlayerConnection> Others(Account player, string session) => Of(player.Id).Where(client => client.Session != session);

    /// <summary>The server's own address, as one of these players reaches it, or else as anybody does.</summary>
    public Uri AddressFor(IEnumerable<Account> players) =>
        players
            .SelectMany(player => Of(player.Id))
            .Concat(connections)
            .Select(client => client.Server)
            .FirstOrDefault(new Uri("http://localhost/"));

    public void Add(PlayerConnection connection) => connections.Add(connection);

    public void Remove(PlayerConnection connection) => connections.Remove(connection);
}
