namespace Quorzel.LocalServer.Sockets;

sealed class ConnectedPlayers
{
    readonly List<PlayerConnection> connections = [];

    public Silence Silence { get; } = new();

    /// <summary>The open connections of one player, or of everybody.</summary>
    public IReadOnlyList<PlayerConnection> Of(long? playerId) =>
        [.. connections.Where(connection => playerId is null || connection.Player?.Id == playerId)];

    public void Add(PlayerConnection connection) => connections.Add(connection);

    public void Remove(PlayerConnection connection) => connections.Remove(connection);
}
